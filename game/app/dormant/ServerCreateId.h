#pragma once
#include "game/app/server/ServerBaseCommand.h"

#include <cstdint>

namespace app {

// Who the player is to the game server. The password goes back with all that he sends, and is neither logged nor kept.
struct UserData {
    std::int64_t Id = 0;
    std::string Password;
};

class ServerCreateId final : public engine::Extends<ServerBaseCommand> {
public:
    using Result = engine::Callback<const UserData*, const std::string& /*name*/, TopTableIOResult>;  // none: no user
    using Extends::Extends;
    void Run(const std::string& name, Result onCreate);

private:
    void OnAnswer(const std::string& text);
    Result _onCreate;
};

}  // namespace app
