/*
 * Connects people in the scene with their dialogs. Add registers a view and listens to it; from
 * then on changes in the available dialogs refresh its flags, and an interaction starts its first
 * dialog. Interact remembers who talks, and the dialog's state signal then drives that person's
 * poses until the end.
 */
#include "game/npc/spawning/NpcController.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "game/npc/dialogs/DialogStateChanged.h"
#include "game/npc/dialogs/DialogSystem.h"
#include "game/npc/dialogs/DialogsStates.h"
#include "game/npc/spawning/NpcIkAnimatorComponent.h"
#include "game/npc/spawning/NpcMarkerQuestHelper.h"
#include "game/npc/spawning/NpcView.h"
#include "game/player/figure/PlayerForDialog.h"

#include <algorithm>

namespace npc {

NpcController::NpcController(NpcControllerNeeds needs) : NpcControllerNeeds(needs) {
    _dialogStates.OnAvailableDialogsChanged().Listen(this, [this](const std::string& npc) {
        const auto first = std::ranges::find(_npcViews, npc, [](auto& view) { return view->Npc(); });
        if (first != _npcViews.end()) UpdateNpc(**first);
    });
    _quests.OnEndDialog().Listen(this, [this] {
        // The end of a dialog can change what other people's dialogs mean for quests, so all views
        // are refreshed and not just the speaker's.
        for (const auto& view : _npcViews) UpdateNpc(*view);
    });
    _dialogStateChanged.Listen(this, &NpcController::OnDialogState);
}

bool NpcController::Add(NpcView& npc) {
    // Compares the view itself. A repeated Add returns here, before it could listen to the same
    // signals twice.
    if (std::ranges::count(_npcViews, &npc)) return false;
    UpdateNpc(npc);
    npc.OnInteract().Listen(this, &NpcController::Interact);
    npc.Object().Destroyed().Listen(this, [this, gone = &npc] { Remove(*gone); });
    // Puts the tool of peacetime into the hand; a view may have no animator.
    if (npc.Animator()) npc.Animator()->SetCombat(false);
    _npcViews.push_back(&npc);
    return true;
}
void NpcController::Remove(NpcView& npc) { std::erase(_npcViews, engine::Ref<NpcView>(&npc)); }

void NpcController::UpdateNpc(NpcView& npc) {
    const auto& dialogs = _dialogStates.GetAvailableDialogs(npc.Npc());
    npc.HasDialogs = !dialogs.empty();
    // The quest mark comes from the first dialog, the same one that Interact starts. Without
    // dialogs it isn't touched, so read it together with HasDialogs.
    if (npc.HasDialogs) npc.SetNpcWithQuest(_quests.NpcWithQuest(*dialogs.front()));
}

void NpcController::Interact(NpcView& npc) {
    const auto& dialogs = _dialogStates.GetAvailableDialogs(npc.Npc());
    if (dialogs.empty() || !_dialogSystem.CanBegin()) return;
    // Must be set before StartDialog, so that OnDialogState finds the body when the dialog reports
    // its beginning.
    _currentNpc = &npc;
    // Resetting matters as much as setting: otherwise the special camera of the last person would
    // stay for this one.
    if (npc.SpecialCameraAnimator().empty())
        _playerForDialog.ResetCameraAnimatorController();
    else
        _playerForDialog.SetCameraAnimatorController(npc.SpecialCameraAnimator());
    _dialogSystem.StartDialog(*dialogs.front(), npc.PlayerPoint());
}

void NpcController::OnDialogState(EDialogState state) {
    // Taken before End clears _currentNpc, so StopDialog still reaches the body. It is null when
    // the dialog wasn't begun by Interact or the person has no animator.
    NpcIkAnimatorComponent* body = _currentNpc ? _currentNpc->Animator() : nullptr;
    if (state == EDialogState::End) _currentNpc = nullptr;
    if (!body) return;
    // Drawn for every state, but only Begin and TalkEnd use it.
    const int pose = _random.Int(0, body->PosesAmount());
    switch (state) {
        case EDialogState::Begin:
            return body->StartDialog(pose);
        case EDialogState::TalkStart:
            return body->Talk();
        case EDialogState::TalkEnd:
            return body->SwitchPose(pose);
        case EDialogState::End:
            return body->StopDialog();
    }
}

}  // namespace npc

SERVICE(npc::NpcController)
