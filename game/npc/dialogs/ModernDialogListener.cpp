#include "game/npc/dialogs/ModernDialogListener.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/npc/dialogs/ModernDialogData.h"
#include "game/npc/dialogs/ModernDialogSmallWindowManager.h"
#include "game/npc/dialogs/ModernDialogWindowValue.h"
#include "game/quests/core/StatisticsEventsSourceForDialogs.h"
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

ModernDialogListener::ModernDialogListener(quests::IEventsSourceForDialogs& events, ModernDialogData& data,
                                           ModernDialogSmallWindowManager& banner, ui::WindowsOpenSequencer& sequencer)
    : _data(data), _banner(banner), _sequencer(sequencer) {
    events.ListenOnEvents({this, [this](const std::string& key, int) {
                               if (const ModernDialogValue* words = _data.Get(key)) Start(*words);
                               const std::string_view questEnds = "end.quest.";
                               if (key.starts_with(questEnds)) _banner.Withdraw(key.substr(questEnds.size()));
                           }});
}

void ModernDialogListener::Start(const ModernDialogValue& words) {
    using When = ui::WindowsOpenSequencer::When;
    for (const ModernDialogPhrase& phrase : words.Phrases) {
        const ModernDialogWindowValue line{.Uid = words.Uid,
                                           .Character = _data.GetCharacter(phrase.Character),
                                           .Text = phrase.Text,
                                           .IsLast = &phrase == &words.Phrases.back()};
        if (!line.Character)
            engine::LogError("\"ModernDialogData\" has no character \"" + phrase.Character + "\"");
        else if (words.Phrases.size() == 1)
            _banner.Open(line);
        else
            _sequencer.AddInQueue<ModernDialogWindowManager, ModernDialogWindowValue>(
                line, &phrase == &words.Phrases.front() ? When::Quiet : When::Now);
    }
}

}  // namespace npc

TABLE(npc::ModernDialogData, "ModernDialogData")
SERVICE(npc::ModernDialogListener)
