#include "game/npc/dialogs/DialogsPool.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "game/npc/dialogs/DialogsData.h"

#include <algorithm>

namespace npc {
namespace {

void Complain(const std::string& phrase, const std::string& what) {
    engine::LogError("[DialogsPool] " + phrase + ": " + what);
}

}  // namespace

DialogsPool::DialogsPool(DialogsData& data) {
    for (const DialogNpcPhrasesValue& person : data.NpcPhrasesValues())
        for (const DialogPhraseValue& row : person._phrases) Add(person._npc, row);
    for (const DialogNpcPhrasesValue& person : data.NpcPhrasesValues())
        for (const DialogPhraseValue& row : person._phrases) Link(data, person._npc, row);
}

void DialogsPool::Add(const std::string& npc, const DialogPhraseValue& row) {
    if (GetDialog(npc, row._uid)) return Complain(row._uid, "there are two of them");
    if (row._localizationKeys.empty()) return Complain(row._uid, "it has no lines");
    _phrases.push_back(std::make_unique<DialogPhraseModel>(DialogPhraseModel{.Npc = npc,
                                                                             .Uid = row._uid,
                                                                             .Priority = row._priority,
                                                                             .GetAccessKeys = row._getAccessKeys,
                                                                             .RemoveAccessKeys = row._removeAccessKeys,
                                                                             .LocalizationKeys = row._localizationKeys,
                                                                             .IconName = row._icon}));
}

void DialogsPool::Link(const DialogsData& data, const std::string& npc, const DialogPhraseValue& row) {
    DialogPhraseModel* phrase = GetDialog(npc, row._uid);
    if (!phrase || !phrase->Options.empty()) return;
    for (const DialogPhraseValue::Option& each : row._options) {
        const auto* option = engine::FindBy(data.OptionValues(), &DialogOptionValue::_uid, each._uid);
        const DialogPhraseModel* next = each._nextDialogUid.empty() ? nullptr : GetDialog(npc, each._nextDialogUid);
        if (!option || (!next && option->_type == EOptionType::Phrase)) {
            Complain(row._uid, "its answer " + each._uid + (option ? " leads nowhere" : " is unknown"));
            continue;
        }
        phrase->Options.push_back({.Uid = each._uid,
                                   .Type = option->_type,
                                   .IconName = option->_icon,
                                   .LocalizationKey = option->_localizationKey,
                                   .StatisticsEvent = npc + "." + row._uid + "." + each._uid,
                                   .Quest = each._quest,
                                   .NextDialog = next});
    }
    const auto& [items, undone, fallbackUid] = row._requirement;
    const DialogPhraseModel* fallback = GetDialog(npc, fallbackUid);
    if (!fallback) return;
    if (!_requirements.emplace(row._uid, DialogRequirementModel{items, undone, fallback}).second)
        Complain(row._uid, "two people demand something for a phrase of this name");
}

DialogPhraseModel* DialogsPool::GetDialog(const std::string& npc, const std::string& uid) const {
    const auto found =
        std::ranges::find_if(_phrases, [&](const auto& each) { return each->Uid == uid && each->Npc == npc; });
    return found == _phrases.end() ? nullptr : found->get();
}
const DialogRequirementModel* DialogsPool::GetRequirement(const std::string& phraseUid) const {
    const auto found = _requirements.find(phraseUid);
    return found == _requirements.end() ? nullptr : &found->second;
}

}  // namespace npc

TABLE(npc::DialogsData, "DialogsData")
SERVICE(npc::DialogsPool)
