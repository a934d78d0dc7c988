#pragma once
#include "engine/core/Life.h"
#include "engine/web/Web.h"

namespace engine {

// The game's own server, reached through Web. Its address is a setting of the game: this one is the stand-in inside the
// program, a real one is used as it is.
class GameServer : public Trackable {
public:
    static constexpr const char* Local = "local://server/";
    virtual ~GameServer() = default;
    virtual WebAnswer Answer(const WebRequest& request) = 0;
};

}  // namespace engine
