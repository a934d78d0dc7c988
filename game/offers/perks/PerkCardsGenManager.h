#pragma once
#include "game/app/save/SavedRecord.h"

namespace app {
struct AddItemGroup;
struct ExtraSettings;
}  // namespace app
namespace engine {
class Clock;
class Random;
class SceneObject;
}  // namespace engine
namespace world {
struct MapLocationCreated;
struct MapLocationUnload;
}  // namespace world

namespace offers {

class PerkCardsFabric;
struct PerkResHit;

struct PerkCardsGenSaveValue {
    int GenerationDay = 0;  // of the year
    int CardsOnDay = 0;     // how many can still be found on that day
    FIELDS(GenerationDay, CardsOnDay)
    bool operator==(const PerkCardsGenSaveValue&) const = default;
};

struct PerkCardsGenManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<PerkCardsGenSaveValue, "perk.cards.generation.value"> _today;
    const app::ExtraSettings& _extraSettings;
    engine::Clock& _clock;
    engine::Random& _random;
    PerkCardsFabric& _cards;
    world::MapLocationCreated& _created;
    world::MapLocationUnload& _unload;
    PerkResHit& _perkResHit;
    app::AddItemGroup& _addItemGroup;
};

// Lays lucky cards on some of a place's spots: as many as the day has left, and on half of the spots at most.
class PerkCardsGenManager final : public engine::Implements<>, PerkCardsGenManagerNeeds {
public:
    explicit PerkCardsGenManager(PerkCardsGenManagerNeeds needs);

private:
    void LayOut(engine::SceneObject& place);
    void OnTaken(engine::SceneObject& card);
    int GetTodayRemainingCards();
};

}  // namespace offers
