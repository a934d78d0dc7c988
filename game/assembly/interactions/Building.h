#pragma once
#include "engine/container/Requests.h"
#include "game/actions/activities/AActivity.h"
#include "game/actions/aim/BeforeHim.h"

namespace app {
struct InteractWithBuilding;
}
namespace building {
class BuildingInteractionSettings;
struct IUiBuildingComponent;
}  // namespace building
namespace engine {
class SceneObject;
}
namespace chains {
struct FingerClicked;
}
namespace markers {
struct BuildingVisibleNow;
}

namespace actions {

class Caster;
struct SpecialRefreshInteractionActivities;

struct BuildingNeeds {
    using FromContainer = void;
    building::BuildingInteractionSettings& _settings;
    Caster& _caster;
    BeforeHim _before;
    markers::BuildingVisibleNow& _buildingVisibleNow;
    app::InteractWithBuilding& _interactWithBuilding;
    chains::FingerClicked& _fingerClicked;
    SpecialRefreshInteractionActivities& _specialRefresh;
};

// Uses the station, turret or portal that he looks at, each from as far as its kind allows.
class Building : public engine::Extends<AActivity, IInteractionActivity>, protected BuildingNeeds {
public:
    explicit Building(BuildingNeeds needs) : BuildingNeeds(needs) {}
    std::string Icon() const override { return _icon; }
    int Priority() const override { return 150; }
    std::string ActionTextForAim() const override { return _actionText; }
    std::string GetUid() const override;
    bool Check() final { return Show(Look()); }
    bool Mean(engine::SceneObject& thing) override { return Show(Take(thing, 0)); }
    bool Act(items::Cell* cell) final;
    building::IUiBuildingComponent* Current() const { return _current.Get(); }

protected:
    virtual engine::SceneObject* Look();                                   // none unless it can be used from here
    engine::SceneObject* Take(engine::SceneObject& seen, float distance);  // none if it is too far away

private:
    bool Show(engine::SceneObject* piece);  // that he uses here, if any
    bool _isVisible = false;
    engine::Ref<building::IUiBuildingComponent> _current;
    engine::Ref<engine::SceneObject> _currentHit;
    std::string _icon, _actionText;
};

}  // namespace actions
