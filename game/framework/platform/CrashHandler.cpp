#include "game/framework/platform/CrashHandler.h"

#include "engine/container/Service.h"

namespace framework {

CrashHandler::CrashHandler(engine::Device& device) : _handler(device, "sdk.CrashReportHandler") {
    engine::Logged().Listen(this, &CrashHandler::HandleLog);
}

void CrashHandler::HandleLog(const engine::LogMessage& message) {
    if (message.Kind != engine::LogKind::Exception || !_cacheHandledExceptions.insert(message.Stack).second) return;
    _crashes.push_back({"Exception:" + message.Text, message.Stack});
}

void CrashHandler::Tick() {
    if (_crashes.empty()) return;
    const Crash crash = std::move(_crashes.front());
    _crashes.pop_front();
    _handler.Invoke("sendCrash", {crash.Message, crash.StackTrace});
}

}  // namespace framework

SERVICE(framework::CrashHandler)
