/*
 * Gives the prize sequences their links from the settings and reports new cards to them under
 * "Perks".
 */
#include "game/offers/perks/PerksSequence.h"

#include "engine/container/Service.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/offers/perks/PerksManager.h"

namespace offers {

std::vector<quests::SequenceToPrizeLinkValue> PerksSequenceToPrizeFromExtraSettings::Get() const {
    return _settings.SequencePerkPrizes;
}

PerksIncrementerSequenceToPrize::PerksIncrementerSequenceToPrize(PerkAddSignal& perkAdd) {
    // Reads _onInc when cards arrive, so a callback set after construction is used.
    perkAdd.Listen(this, [this](int cards, const std::string&) { _onInc("Perks", cards); });
}

}  // namespace offers

SERVICE(offers::PerksSequenceToPrizeFromExtraSettings)
SERVICE(offers::PerksIncrementerSequenceToPrize)
