#pragma once
#include "engine/container/Container.h"
#include "game/npc/dialogs/DialogStateChanged.h"
#include "game/npc/spawning/INpcMarkerController.h"

#include <set>
#include <vector>

namespace actions {
class Caster;
class Movement;
}  // namespace actions
namespace framework {
class LocalizationManager;
}
namespace markers {
struct RoundPointerFollow;
struct RoundPointerStopFollow;
}  // namespace markers

namespace npc {

class DialogsStates;
class NpcMarkerQuestHelper;

struct NpcMarkerControllerNeeds {
    using FromContainer = void;
    DialogsStates& _dialogStates;
    NpcMarkerQuestHelper& _quests;
    framework::LocalizationManager& _localization;
    DialogStateChanged& _dialogStateChanged;
    actions::Movement& _movement;
    actions::Caster& _sight;
    markers::RoundPointerFollow& _pointerFollow;
    markers::RoundPointerStopFollow& _pointerStopFollow;
};

// Keeps the signs over people's heads true: what their first talk is about, or that a quest leads to them. The pointer
// follows whom a quest leads to.
class NpcMarkerController final : public engine::Implements<INpcMarkerController, engine::ITickable>,
                                  NpcMarkerControllerNeeds {
public:
    static constexpr const char* QUEST_ICON = "quest_romb";

    explicit NpcMarkerController(NpcMarkerControllerNeeds needs);
    void SetPlayer(engine::Transform* player) override;
    void Add(NpcMarkerView& marker) override;
    void Remove(NpcMarkerView& marker) override;
    void ShowQuestMarker(const std::string& npc, bool isActive) override;
    NpcMarkerView* TryGetMarker(const std::string& npc) const override;
    void Tick() override;

private:
    void OnAvailableDialogsChanged(const std::string& npc);
    void SetUpMarkerIcon(NpcMarkerView& marker);
    void SetUpMarkerText(NpcMarkerView& marker);
    void SetFollowed(NpcMarkerView& marker, bool on);

    std::vector<engine::Ref<NpcMarkerView>> _markers;
    std::set<std::string> _activatedIcons;  // people to whom a quest leads
    engine::Ref<engine::Transform> _player;
    engine::Ref<NpcMarkerView> _followed;
    bool _isTalk = false;
};

}  // namespace npc
