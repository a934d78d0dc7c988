#pragma once
#include "engine/container/Container.h"
#include "game/npc/spawning/INpcController.h"

#include <string>
#include <vector>

namespace engine {
class Random;
}
namespace player {
struct IPlayerForDialogController;
}

namespace npc {

class DialogSystem;
class DialogsStates;
class NpcMarkerQuestHelper;
enum class EDialogState;
struct DialogStateChanged;

struct NpcControllerNeeds {
    using FromContainer = void;
    DialogsStates& _dialogStates;
    DialogSystem& _dialogSystem;
    NpcMarkerQuestHelper& _quests;
    DialogStateChanged& _dialogStateChanged;
    player::IPlayerForDialogController& _playerForDialog;
    engine::Random& _random;
};

// Knows the people who are there: whether they have something to say, and how they stand while they say it.
class NpcController final : public engine::Implements<INpcController>, NpcControllerNeeds {
public:
    explicit NpcController(NpcControllerNeeds needs);
    bool Add(NpcView& npc) override;
    void Remove(NpcView& npc) override;
    void Interact(NpcView& npc) override;

private:
    void UpdateNpc(NpcView& npc);
    void OnDialogState(EDialogState state);
    std::vector<engine::Ref<NpcView>> _npcViews;
    engine::Ref<NpcView> _currentNpc;  // who talks
};

}  // namespace npc
