#pragma once
#include "game/actions/activities/AActivity.h"

namespace actions {
class Caster;
struct SpecialRefreshInteractionActivities;
}  // namespace actions

namespace markers {

struct IClick;

// Taps the sign that the player looks at. People to talk to have an activity of their own.
class SignActivity final : public engine::Extends<actions::AActivity, actions::IInteractionActivity> {
public:
    SignActivity(actions::Caster& caster, actions::SpecialRefreshInteractionActivities& specialRefresh)
        : _caster(caster), _specialRefresh(specialRefresh) {}
    std::string Icon() const override;
    int Priority() const override { return 140; }
    std::string ActionTextForAim() const override;
    std::string GetUid() const override { return "Sign"; }
    bool Check() override;
    bool Mean(engine::SceneObject& thing) override;
    bool Act(items::Cell* cell) override;

private:
    actions::Caster& _caster;
    actions::SpecialRefreshInteractionActivities& _specialRefresh;
    engine::Ref<IClick> _sign;
};

}  // namespace markers
