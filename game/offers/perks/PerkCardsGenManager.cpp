/*
 * Deals out the day's ration of lucky cards. A place that is created gets cards on random spots,
 * and unloading one empties the list. Only a card that is taken lowers the saved count; laying
 * cards out costs nothing. The count is renewed when it is next read on another date.
 */
#include "game/offers/perks/PerkCardsGenManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/offers/perks/PerkCardComponent.h"
#include "game/offers/perks/PerkCardsFabric.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>

namespace offers {

PerkCardsGenManager::PerkCardsGenManager(PerkCardsGenManagerNeeds needs) : PerkCardsGenManagerNeeds(std::move(needs)) {
    _created.Listen(this, [this](const std::string&, engine::SceneObject& place) { LayOut(place); });
    _unload.Listen(this, [this] { _cards.Show({}); });
    _perkResHit.Listen(this, &PerkCardsGenManager::OnTaken);
}

// Another date is another day, also when the year or the player has turned back.
int PerkCardsGenManager::GetTodayRemainingCards() {
    const int today = _clock.Now().DayOfYear();
    if (_today->GenerationDay != today) {
        *_today = {.GenerationDay = today, .CardsOnDay = _extraSettings.GenerationCardsOnDay};
        _today.Save();
    }
    return _today->CardsOnDay;
}

void PerkCardsGenManager::LayOut(engine::SceneObject& place) {
    std::vector<PerkCardComponent*> spots = place.GetAllBelow<PerkCardComponent>(engine::Inactive::Include);
    _random.Shuffle(spots);
    // With 7 spots and 5 cards left, min(7 / 2, 5) lights 3. A lone spot gets none, as 1 / 2 is 0.
    spots.resize(std::min<std::size_t>(spots.size() / 2, GetTodayRemainingCards()));
    _cards.Show(spots);
}

void PerkCardsGenManager::OnTaken(engine::SceneObject& card) {
    // Must come first: a second hit on the same card then pays nothing.
    if (!_cards.RemovePerk(card)) return;
    card.Destroy();
    // Goes through the getter, so a card laid yesterday comes off today's fresh count.
    _today->CardsOnDay = std::max(GetTodayRemainingCards() - 1, 0);
    _today.Save();
    items::AddItemData gift{.Items = {"PerkCard", 1}, .Placement = "location_drop", .NoMessageOnScreen = true};
    _addItemGroup.Fire(gift);
}

}  // namespace offers

SERVICE(offers::PerkCardsGenManager)
