#pragma once
#include "game/actions/activities/AActivity.h"

namespace npc {
struct INpcController;
class NpcView;
}  // namespace npc

namespace actions {

class Caster;

// Talks to the person whom the player looks at.
class DialogActivity final : public engine::Extends<AActivity, IInteractionActivity> {
public:
    DialogActivity(Caster& caster, npc::INpcController* npcController)
        : _caster(caster), _npcController(npcController) {}
    std::string Icon() const override { return "UIicon_action_12_dialog"; }
    int Priority() const override { return 400; }
    std::string ActionTextForAim() const override { return "Act.Dialog"; }
    std::string GetUid() const override { return "DialogActivity"; }
    bool Check() override;
    bool Act(items::Cell* cell) override;

private:
    Caster& _caster;
    npc::INpcController* _npcController;
    engine::Ref<npc::NpcView> _current;  // whom he has seen last
};

}  // namespace actions
