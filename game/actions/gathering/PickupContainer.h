#pragma once
#include "game/actions/activities/AActivity.h"

namespace app {
struct OnPickupDropContainer;
}
namespace loot {
class DropContainerComponent;
}

namespace actions {

class Caster;
class PickupContainerSettings;

// Opens the container that he looks at.
class PickupContainer final : public engine::Extends<AActivity, IInteractionActivity> {
public:
    using Settings = PickupContainerSettings;
    PickupContainer(const Settings& settings, Caster& caster, app::OnPickupDropContainer& onPickup)
        : _settings(settings), _caster(caster), _onPickup(onPickup) {}
    std::string Icon() const override { return "UIicon_action_01"; }
    int Priority() const override { return 200; }
    std::string ActionTextForAim() const override { return "Act.Station"; }  // "Open"
    std::string GetUid() const override { return "PickupContainer"; }
    bool Check() override;
    bool Mean(engine::SceneObject& thing) override;
    bool Act(items::Cell* cell) override;

private:
    const Settings& _settings;
    Caster& _caster;
    app::OnPickupDropContainer& _onPickup;
    engine::Ref<loot::DropContainerComponent> _current;
};

}  // namespace actions
