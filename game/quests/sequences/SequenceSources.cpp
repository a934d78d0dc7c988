#include "game/quests/sequences/SequenceSources.h"

#include "engine/container/Service.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/quests/core/QuestSignals.h"

namespace quests {

std::vector<SequenceToPrizeLinkValue> SequenceToPrizeSequenceToPrizeLinkFromExtraSettings::Get() const {
    return _settings.SequenceQuestPrizes;
}

ModernQuestsIncrementerSequenceToPrize::ModernQuestsIncrementerSequenceToPrize(ModernQuestComplete& complete) {
    complete.Listen(this, [this](const FullInfoQuest& quest) {
        if (quest.DbValue->KindByReward != ModernQuestKindByReward::NoInterface)
            _onInc(engine::ToText(quest.DbValue->Kind), 1);
    });
}

}  // namespace quests

SERVICE(quests::SequenceToPrizeSequenceToPrizeLinkFromExtraSettings)
SERVICE(quests::ModernQuestsIncrementerSequenceToPrize)
