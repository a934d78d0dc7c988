/*
 * Keeps the signs over people's heads up to date. Signals about dialogs, quests and language lead
 * to SetUpMarkerIcon or SetUpMarkerText for the markers concerned, and Tick turns the shown ones
 * to the player. The people to whom quests lead are kept by name, apart from the markers, so the
 * two may arrive in either order. One marker at most is followed by the pointer.
 */
#include "game/npc/spawning/NpcMarkerController.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/body/Movement.h"
#include "game/framework/localization/Localization.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/npc/dialogs/DialogsStates.h"
#include "game/npc/spawning/NpcMarkerQuestHelper.h"
#include "game/npc/spawning/NpcMarkerView.h"

#include <algorithm>

namespace npc {

NpcMarkerController::NpcMarkerController(NpcMarkerControllerNeeds needs)
    : NpcMarkerControllerNeeds(needs), _player(&_movement.GetTransform()) {
    _dialogStates.OnAvailableDialogsChanged().Listen(this, &NpcMarkerController::OnAvailableDialogsChanged);
    _quests.OnEndDialog().Listen(this, [this] {
        for (const auto& marker : _markers) SetUpMarkerIcon(*marker);
    });
    _localization.Listen({this, [this] {
                              for (const auto& marker : _markers) SetUpMarkerText(*marker);
                          }});
    _dialogStateChanged.Listen(this, [this](EDialogState state) {
        _isTalk = state != EDialogState::End;
        // Signs are hidden from the first state of a talk up to End. This goes through
        // TemporarilyShow and not Show, so the icon's own visibility isn't overwritten.
        for (const auto& marker : _markers) marker->TemporarilyShow(!_isTalk);
    });
}

void NpcMarkerController::SetPlayer(engine::Transform* player) { _player = player; }

void NpcMarkerController::Add(NpcMarkerView& marker) {
    if (std::ranges::count(_markers, &marker)) return;
    _markers.push_back(&marker);
    marker.Object().Destroyed().Listen(this, [this, gone = &marker] { Remove(*gone); });
    // A marker added in the middle of a talk must start hidden, since it missed the signal.
    marker.TemporarilyShow(!_isTalk);
    SetUpMarkerText(marker);
    SetUpMarkerIcon(marker);
}
void NpcMarkerController::Remove(NpcMarkerView& marker) {
    // Comes first so that the pointer lets go of a marker that is about to leave the list.
    SetFollowed(marker, false);
    std::erase(_markers, engine::Ref<NpcMarkerView>(&marker));
}
NpcMarkerView* NpcMarkerController::TryGetMarker(const std::string& npc) const {
    const auto found = std::ranges::find(_markers, npc, [](auto& marker) { return marker->Npc(); });
    return found == _markers.end() ? nullptr : found->Get();
}

// --- What they show ---

void NpcMarkerController::ShowQuestMarker(const std::string& npc, bool isActive) {
    if (isActive)
        _activatedIcons.insert(npc);
    else
        _activatedIcons.erase(npc);
    // The name is stored even if he has no marker yet; Add will then show the quest sign through
    // SetUpMarkerIcon.
    OnAvailableDialogsChanged(npc);
}
void NpcMarkerController::OnAvailableDialogsChanged(const std::string& npc) {
    if (NpcMarkerView* marker = TryGetMarker(npc)) SetUpMarkerIcon(*marker);
}

void NpcMarkerController::SetUpMarkerIcon(NpcMarkerView& marker) {
    const bool isQuest = _activatedIcons.contains(marker.Npc());
    const auto& dialogs = _dialogStates.GetAvailableDialogs(marker.Npc());
    // A quest wins over dialogs; without one, the first available dialog gives the icon. An empty
    // icon hides the sign and leaves the last picture in place.
    const std::string icon = isQuest ? QUEST_ICON : dialogs.empty() ? "" : _quests.GetIcon(*dialogs.front());
    marker.Show(!icon.empty());
    if (!icon.empty()) marker.SetIcon(icon);
    marker.ShowQuestIcon(isQuest);
    SetFollowed(marker, isQuest);
}
void NpcMarkerController::SetFollowed(NpcMarkerView& marker, bool on) {
    // Returns when nothing changes. This also protects the pointer: turning off marker B while A
    // is followed compares false with false, so A keeps it.
    if (on == (_followed == &marker)) return;
    // Turning on B while A is followed replaces A without a stop signal; turning A off later then
    // does nothing.
    _followed = on ? &marker : nullptr;
    if (on)
        _pointerFollow.Fire(marker.Object(), false);
    else
        _pointerStopFollow.Fire();
}
void NpcMarkerController::SetUpMarkerText(NpcMarkerView& marker) {
    // An empty id gives an empty text and is never looked up.
    const auto text = [&](const std::string& id) { return id.empty() ? "" : _localization.Get(id); };
    marker.SetText(text(marker.NameLocalization()), text(marker.DescriptionLocalization()));
}

void NpcMarkerController::Tick() {
    // SetPlayer may have been given null; the signs then keep their last direction.
    if (!_player) return;
    for (const auto& marker : _markers) {
        if (!marker->IsShown()) continue;
        marker->Look(_player->Position());
        // The sight is asked only for markers with text, and about the marker's parent, not the
        // sign itself.
        marker->SetBefore(marker->HasText() && _sight.Sees(*marker->Object().Parent()));
    }
}

}  // namespace npc

SERVICE(npc::NpcMarkerController)
