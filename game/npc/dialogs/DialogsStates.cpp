#include "game/npc/dialogs/DialogsStates.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/time/Clock.h"
#include "game/npc/dialogs/DialogsPool.h"

#include <algorithm>
#include <tuple>

namespace npc {

DialogsStates::DialogsStates(DialogsPool& pool, Record saved, engine::Clock& clock)
    : _saved(std::move(saved)), _clock(clock) {
    for (const NpcPhrasesSaveValue& person : _saved->_values)
        for (const PhraseSaveValue& each : person._phrases) {
            DialogPhraseModel* phrase = each._isAvailable ? pool.GetDialog(person._eNpc, each._uid) : nullptr;
            if (!phrase) continue;
            phrase->AccessTick = each._accessTick;
            Put(*phrase);
        }
}

const DialogsStates::Phrases& DialogsStates::GetAvailableDialogs(const std::string& npc) const {
    static const Phrases none;
    const auto found = _availableDialogs.find(npc);
    return found == _availableDialogs.end() ? none : found->second;
}

// Puts the phrase in order: by priority, then by when it became available.
void DialogsStates::Put(DialogPhraseModel& phrase) {
    Phrases& all = _availableDialogs[phrase.Npc];
    const auto rank = [](const DialogPhraseModel* each) { return std::tuple(each->Priority, each->AccessTick); };
    all.insert(std::ranges::upper_bound(all, rank(&phrase), {}, rank), &phrase);
}

void DialogsStates::AddAvailable(const std::string& npc, const Phrases& phrases) {
    auto& saved = engine::FindOrAdd(_saved->_values, &NpcPhrasesSaveValue::_eNpc, npc)._phrases;
    for (DialogPhraseModel* phrase : phrases) {
        if (std::ranges::count(GetAvailableDialogs(npc), phrase)) continue;
        phrase->AccessTick = _clock.LocalTicks();
        Put(*phrase);
        PhraseSaveValue& kept = engine::FindOrAdd(saved, &PhraseSaveValue::_uid, phrase->Uid);
        if (!kept._accessTick) kept._accessTick = phrase->AccessTick;
        kept._isAvailable = true;
    }
    _saved.Save();
    _availableDialogsChanged.Fire(npc);
}

void DialogsStates::RemoveAvailable(const std::string& npc, const Phrases& phrases) {
    auto* saved = engine::FindBy(_saved->_values, &NpcPhrasesSaveValue::_eNpc, npc);
    for (const DialogPhraseModel* phrase : phrases) {
        if (!saved || !std::erase(_availableDialogs[npc], phrase)) continue;
        if (auto* kept = engine::FindBy(saved->_phrases, &PhraseSaveValue::_uid, phrase->Uid))
            kept->_isAvailable = false;
    }
    _saved.Save();
    _availableDialogsChanged.Fire(npc);
}

}  // namespace npc

SERVICE(npc::DialogsStates)
