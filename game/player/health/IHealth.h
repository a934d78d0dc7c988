#pragma once
#include <string>

namespace app {
enum class RespawnType;
}

namespace player {

struct IHealth {
    virtual ~IHealth() = default;
    virtual float GetCurrent() const = 0;
    virtual float GetMax() const = 0;
    virtual void Respawn(app::RespawnType type, int level) = 0;
    virtual void RefreshMax() = 0;
    virtual void Change(int amount, const std::string& kind) = 0;  // below 0 it hurts; kind tells what did it
};

}  // namespace player
