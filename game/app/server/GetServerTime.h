#pragma once
#include "game/app/server/ServerBaseCommand.h"

#include <cstdint>

namespace engine {
class Clock;
}
namespace framework {
struct ITimestampParser;
}

namespace app {

// The game server's clock, in ticks. A good answer is carried on for a minute before the server is asked again.
class GetServerTime final : public engine::Extends<ServerBaseCommand> {
public:
    using Result = engine::Callback<std::int64_t, TopTableIOResult>;
    GetServerTime(engine::Web& web, engine::Reachability& reachability, ExtraSettings& extraSettings,
                  framework::ITimestampParser& parser, engine::Clock& clock);
    void GetTime(Result result);  // only who called last gets the answer

private:
    void OnAnswer(const std::string& text, TopTableIOResult code);
    framework::ITimestampParser& _parser;
    engine::Clock& _clock;
    Result _result;
    std::int64_t _lastRequestLocalTime = 0, _lastServerTime = 0;
};

}  // namespace app
