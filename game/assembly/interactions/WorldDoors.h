#pragma once
#include "game/actions/activities/AActivity.h"

namespace world {
class WorldDoorComponent;
struct WorldDoorClick;
}  // namespace world

namespace actions {

class Caster;

class WorldDoors final : public engine::Extends<AActivity, IInteractionActivity> {
public:
    static constexpr float DISTANCE = 3;
    WorldDoors(Caster& caster, world::WorldDoorClick& worldDoorClick)
        : _caster(caster), _worldDoorClick(worldDoorClick) {}
    std::string Icon() const override { return "UIicon_action_01"; }
    int Priority() const override { return 155; }
    std::string ActionTextForAim() const override { return "Act.Use"; }
    std::string GetUid() const override { return "WorldDoors"; }
    bool Check() override;
    bool Act(items::Cell* cell) override;

private:
    Caster& _caster;
    world::WorldDoorClick& _worldDoorClick;
    engine::Ref<world::WorldDoorComponent> _current;
};

}  // namespace actions
