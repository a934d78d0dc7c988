#pragma once
#include "engine/container/Requests.h"
#include "game/actions/activities/AActivity.h"
#include "game/actions/aim/BeforeHim.h"

#include <string>

namespace actions {
class ArmsDrawer;
class Caster;
struct SpecialRefreshInteractionActivities;
}  // namespace actions
namespace loot {
class TreasureMainWindowStarter;
}

namespace worldmap {

class BaseBuildingEnterPlacesManager;
class BaseBuildingsEnterPlacesChecker;
enum class BaseBuildingEnterPlaceState;
struct IBaseBuildingsManager;

struct EnterPlaceActivityNeeds {
    using FromContainer = void;
    engine::Physics& _physics;
    actions::Movement& _player;
    actions::Caster& _caster;
    actions::BeforeHim _before;
    BaseBuildingEnterPlacesManager& _places;
    BaseBuildingsEnterPlacesChecker& _checker;
    IBaseBuildingsManager& _buildings;
    actions::SpecialRefreshInteractionActivities& _specialRefresh;
    engine::Lazy<actions::ArmsDrawer> _arms;
    engine::Lazy<loot::TreasureMainWindowStarter> _sanctuary;
};

// Uses the building that the player looks at from a few steps, or else the one in whose place he stands, unless he
// turns his back to it.
class EnterPlaceActivity final : public engine::Extends<actions::AActivity, actions::IInteractionActivity>,
                                 EnterPlaceActivityNeeds {
public:
    static constexpr float Reach = 4;  // metres, to what he looks at or taps
    explicit EnterPlaceActivity(EnterPlaceActivityNeeds needs) : EnterPlaceActivityNeeds(std::move(needs)) {}
    std::string GetUid() const override { return "EnterPlaceActivity"; }
    std::string Icon() const override { return "UIicon_action_01"; }
    int Priority() const override { return 130; }  // whatever else he looks at comes first
    std::string ActionTextForAim() const override;
    bool Check() override;
    bool Act(items::Cell* cell) override;
    bool OpenBuilding(const std::string& uid);  // false: he can't yet

private:
    bool IsBehind(const std::string& uid) const;
    std::string _building;                  // that he could use last,
    BaseBuildingEnterPlaceState _offers{};  // and what for
};

}  // namespace worldmap
