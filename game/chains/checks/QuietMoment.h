#pragma once
#include "engine/container/Container.h"

namespace actions {
class ActivityController;
struct NoiseHappened;
}  // namespace actions
namespace app {
struct Damage;
struct DamageWithPosition;
struct Risen;
}  // namespace app
namespace engine {
class Clock;
}
namespace framework {
class JoysPlayerSettings;
}
namespace npc {
class ModernDialogSmallWindowManager;
}
namespace player {
class LevelUp;
}
namespace ui {
class WindowsController;
}

namespace chains {

class PlayerFightChecker;
class PlayerStateValidator;

struct QuietMomentNeeds {
    using FromContainer = void;
    app::Damage& _damage;
    app::DamageWithPosition& _struck;
    app::Risen& _risen;
    actions::NoiseHappened& _noise;
    const PlayerFightChecker& _fight;
    const PlayerStateValidator& _player;
    const npc::ModernDialogSmallWindowManager& _story;
    framework::JoysPlayerSettings& _joys;
    const actions::ActivityController& _activities;
    const ui::WindowsController& _windows;
    const player::LevelUp* _levelUp;
    const engine::Clock& _clock;
};

// Whether something that nobody has asked for may open before him now: he isn't busy, neither walks nor jumps
// nor looks around, his hands are still, nobody speaks to him, no level is celebrated, no window has just closed, and
// he has caught his breath after a fight, a blow or his death.
class QuietMoment final : public engine::Implements<engine::ITickable>, QuietMomentNeeds {
public:
    explicit QuietMoment(QuietMomentNeeds needs);
    bool IsNow(double since = 0) const;  // and was so for as many seconds
    void Wait(double seconds);           // so long he has something else to see
    void Tick() override;

private:
    bool IsAddressed() const;
    double _until = 0;  // game time: while one frame takes seconds he sees nothing
};

}  // namespace chains
