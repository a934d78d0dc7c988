#pragma once
#include "engine/container/Container.h"
#include "engine/core/OrderedMap.h"
#include "game/framework/platform/NativeBridge.h"

#include <deque>

namespace framework {

// Reports each exception once in a run, at most one in a frame. Those of other threads reach it through the log.
class CrashHandler final : public engine::Implements<engine::ITickable> {
public:
    explicit CrashHandler(engine::Device& device);
    void Tick() override;

private:
    void HandleLog(const engine::LogMessage& message);
    struct Crash {
        std::string Message, StackTrace;
    };
    std::deque<Crash> _crashes;
    engine::OrderedSet<std::string> _cacheHandledExceptions;
    AndroidStaticBridge _handler;
};

}  // namespace framework
