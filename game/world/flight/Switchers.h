#pragma once
#include "engine/container/Requests.h"
#include "game/actions/activities/AActivity.h"

namespace app {
struct StatisticsAdd;
}
namespace world {
class AbstractSwitcher;
enum class TypeSwitchers;
struct FlightInterfaceEnable;
struct ISwitcherCondition;
struct TurnSwitcher;
}  // namespace world

namespace actions {

class Caster;
struct SpecialRefreshInteractionActivities;

struct SwitchersNeeds {
    using FromContainer = void;
    world::TurnSwitcher& _turnSwitcher;
    world::FlightInterfaceEnable& _flightInterfaceEnable;
    engine::All<world::ISwitcherCondition> _conditions;
    app::StatisticsAdd& _statisticsAdd;
    Caster& _caster;
    SpecialRefreshInteractionActivities& _specialRefresh;
};

// Uses the lever that the player looks at. If a station stands close before it, he means the station.
class Switchers final : public engine::Extends<AActivity, IInteractionActivity>, SwitchersNeeds {
public:
    static constexpr float DISTANCE = 3;

    explicit Switchers(SwitchersNeeds needs);
    std::string GetUid() const override { return "Switchers"; }
    std::string Icon() const override { return "UIicon_action_01"; }
    int Priority() const override { return 155; }
    std::string ActionTextForAim() const override;
    bool Check() override;  // looks at every second call
    bool Act(items::Cell*) override;

    bool ActWithCurrent(world::AbstractSwitcher&);  // the one that was tapped

private:
    bool CheckNow();                                            // a lever is under the crosshair
    bool IsBroken(const world::AbstractSwitcher& lever) const;  // the card over a broken wheel tells what it needs
    bool ConditionDone(world::TypeSwitchers type, bool withAlert = false) const;
    void Select(world::AbstractSwitcher& seen);
    void Deselect();
    void Report(const world::AbstractSwitcher& lever, const char* what) const;

    engine::Ref<world::AbstractSwitcher> _current;  // the latest
    bool _isAtHelm = false, _looksNext = true, _found = false, _isAway = false;
};

}  // namespace actions
