#pragma once
#include "engine/container/Container.h"

#include <string>

namespace player {

// Holds the player's saved record.
class PlayerManager final : public engine::Implements<> {
public:
    // The game's version when it differs from the one that saved last, else "No".
    const std::string& IsGameUpdate() const { return _isGameUpdate; }
    void SetIsGameUpdate(std::string version) { _isGameUpdate = std::move(version); }
    const std::string& OldVersion() const { return _oldVersion; }
    void SetOldVersion(std::string version) { _oldVersion = std::move(version); }
    bool IsNewPlayer() const { return true; }

private:
    std::string _isGameUpdate, _oldVersion;
};

}  // namespace player
