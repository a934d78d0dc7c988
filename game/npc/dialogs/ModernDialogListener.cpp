#include "game/npc/dialogs/ModernDialogListener.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/npc/dialogs/ModernDialogData.h"
#include "game/npc/dialogs/ModernDialogSmallWindowManager.h"
#include "game/npc/dialogs/ModernDialogWindowValue.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/quests/core/StatisticsEventsSourceForDialogs.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

namespace npc {

class ModernDialogWindowManager;

const ModernDialogValue* ModernDialogData::Get(const std::string& key) const {
    const auto* own = engine::FindBy(_data, &ModernDialogValue::StartKey, key);
    return own ? own : engine::FindBy(_data, &ModernDialogValue::StartKeyShort, key);
}
const ModernDialogCharacter* ModernDialogData::GetCharacter(const std::string& uid) const {
    return engine::FindBy(_chars, &ModernDialogCharacter::Uid, uid);
}

ModernDialogListener::ModernDialogListener(ModernDialogListenerNeeds needs) : ModernDialogListenerNeeds(needs) {
    _events.ListenOnEvents({this, [this](const std::string& key, int) { OnEvent(key); }});
}
void ModernDialogListener::OnEvent(const std::string& key) {
    if (const ModernDialogValue* words = _data.Get(key)) Start(*words);
    const std::string_view questEnds = "end.quest.";
    if (key.starts_with(questEnds)) _banner.Withdraw(key.substr(questEnds.size()));
}

void ModernDialogListener::Start(const ModernDialogValue& words) {
    using When = ui::WindowsOpenSequencer::When;
    for (const ModernDialogPhrase& phrase : words.Phrases) {
        const ModernDialogWindowValue line{.Uid = words.Uid,
                                           .Character = _data.GetCharacter(phrase.Character),
                                           .Text = phrase.Text,
                                           .IsRequest = words.IsRequest,
                                           .IsLast = &phrase == &words.Phrases.back()};
        if (!line.Character)
            engine::LogError("\"ModernDialogData\" has no character \"" + phrase.Character + "\"");
        else if (words.Phrases.size() == 1)
            _banner.Open(line);
        else
            _sequencer.Add([this, line] { Say(line); }, &phrase == &words.Phrases.front() ? When::Quiet : When::Now);
    }
}
void ModernDialogListener::Say(const ModernDialogWindowValue& line) {
    if (!line.IsRequest || !quests::QuestsChecker::IsQuestCompleted(line.Uid))
        _windows.Window<ModernDialogWindowManager, ModernDialogWindowValue>().Fire(line);
    else if (line.IsLast)
        _statisticsAdd.Fire(ModernDialogData::GetShowEndEvent(line.Uid), 1);
}

}  // namespace npc

TABLE(npc::ModernDialogData, "ModernDialogData")
SERVICE(npc::ModernDialogListener)
