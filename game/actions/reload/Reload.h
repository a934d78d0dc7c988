#pragma once
#include "game/actions/activities/AActivity.h"

namespace actions {

struct SkipActiveZone;

// Takes over the action button while a magazine is being filled: a press at the right moment ends the reload.
class Reload final : public engine::Extends<AActivity, IActivityNonThing> {
public:
    explicit Reload(SkipActiveZone& skipActiveZone) : _skipActiveZone(skipActiveZone) {}
    std::string Icon() const override { return "UIicon_reload_01"; }
    int Priority() const override { return 1000; }
    std::string ActionTextForAim() const override { return "Reload.Text"; }
    bool Check() override { return _isReloading; }
    bool Act(items::Cell* cell) override;

    void SetIsReloading(bool reloads) { _isReloading = reloads; }
    const engine::Value<bool>& IsReloading() const { return _isReloading; }

private:
    SkipActiveZone& _skipActiveZone;
    engine::Value<bool> _isReloading;
};

}  // namespace actions
