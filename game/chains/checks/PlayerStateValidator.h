#pragma once
#include "engine/container/Container.h"

#include <string>

namespace actions {
class Build;
}
namespace app {
class PlayerManager;
}
namespace items {
class PlayerBackpacksManager;
enum class ThingGroup;
}  // namespace items
namespace world {
struct MapLocationDestroyed;
}

namespace chains {

class PlayerFightChecker;
class ShowFingersManager;
struct TimelineEnd;
struct TimelineStart;

struct PlayerStateValidatorNeeds {
    using FromContainer = void;
    TimelineStart& _timelineStart;
    TimelineEnd& _timelineEnd;
    world::MapLocationDestroyed& _locationDestroyed;
    actions::Build& _build;
    items::PlayerBackpacksManager& _backpacks;
    ShowFingersManager& _fingers;
    PlayerFightChecker& _fight;
    const app::PlayerManager& _player;
};

// Whether the player has a mind for something new, and what he carries.
class PlayerStateValidator final : public engine::Implements<>, PlayerStateValidatorNeeds {
public:
    explicit PlayerStateValidator(PlayerStateValidatorNeeds needs);
    bool IsBusy() const;  // he is dead, fights, builds, watches a cutscene or can only follow a finger
    bool HasItem(const std::string& uid) const;
    bool HasItem(items::ThingGroup group) const;
    bool HasTool(const std::string& uid) const;  // also in his hands, or one that stands on the raft

private:
    bool _isTimelinePlaying = false;
};

}  // namespace chains
