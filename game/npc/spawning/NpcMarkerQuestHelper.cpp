#include "game/npc/spawning/NpcMarkerQuestHelper.h"

#include "engine/container/Service.h"
#include "game/npc/dialogs/DialogPhraseModel.h"
#include "game/npc/dialogs/DialogsData.h"

#include <algorithm>

namespace npc {
namespace {

// Whether this phrase, or one that its answers lead to, is such. Talks may go in circles.
template <class F>
bool Leads(const DialogPhraseModel& phrase, const F& isSuch, std::vector<const DialogPhraseModel*>& entered) {
    if (std::ranges::count(entered, &phrase)) return false;
    entered.push_back(&phrase);
    return isSuch(phrase) || std::ranges::any_of(phrase.Options, [&](const DialogOptionModel& option) {
               return option.NextDialog && Leads(*option.NextDialog, isSuch, entered);
           });
}
template <class F>
bool Leads(const DialogPhraseModel& phrase, const F& isSuch) {
    std::vector<const DialogPhraseModel*> entered;
    return Leads(phrase, isSuch, entered);
}
bool WithQuest(const DialogPhraseModel& phrase) {
    return Leads(phrase, [](const DialogPhraseModel& each) {
        return std::ranges::any_of(each.Options, [](auto& option) { return !option.Quest.empty(); });
    });
}
bool AlreadyOpen(const DialogPhraseModel& phrase, const std::vector<NpcMarkerQuestHelper::Value>& opened) {
    return Leads(phrase, [&](const DialogPhraseModel& each) {
        return std::ranges::count(opened, NpcMarkerQuestHelper::Value{each.Npc, each.Uid}) > 0;
    });
}

}  // namespace

const std::string& NpcMarkerQuestHelper::GetIcon(const DialogPhraseModel& dialog) const {
    if (!WithQuest(dialog)) return dialog.IconName;
    return AlreadyOpen(dialog, *_opened) ? _data.InActiveQuestIcon : _data.ActiveQuestIcon;
}
bool NpcMarkerQuestHelper::NpcWithQuest(const DialogPhraseModel& dialog) const {
    return WithQuest(dialog) && !AlreadyOpen(dialog, *_opened);
}
void NpcMarkerQuestHelper::EndDialog(const DialogPhraseModel& dialog) {
    const Value value{dialog.Npc, dialog.Uid};
    if (!std::ranges::count(*_opened, value)) _opened->push_back(value);
    _opened.Save();
    _onEndDialog.Fire();
}

}  // namespace npc

SERVICE(npc::NpcMarkerQuestHelper)
