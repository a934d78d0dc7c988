/*
 * Declares the service that lays treasures, with the form in which its draws are saved. For each
 * location visited there is one record with the spots drawn, each marked as collected or not. The
 * members beside it hold only the present state: the current location, the objects laid last and
 * whether laying is stopped.
 */
#pragma once
#include "engine/container/Requests.h"
#include "game/app/save/SavedRecord.h"
#include "game/loot/treasures/ITreasuresCreator.h"

namespace app {
class ResourceManager;
class StatisticsManager;
struct ExtraSettings;
}  // namespace app
namespace engine {
class Physics;
class Random;
}  // namespace engine
namespace world {
struct ILocationInteractionsProxy;
}

namespace loot {

class TreasureComponentMarker;
struct TreasureResHit;

// The spots that were chosen in a place.
struct TreasureSaveEntry {
    // The key of the spot's object, compared as text with the spots found in the scene.
    std::string Unique;
    // Set when the treasure is taken; from then on the spot is passed over.
    bool IsCollected = false;
    FIELDS(Unique, IsCollected)
    bool operator==(const TreasureSaveEntry&) const = default;
};
// An existing record means the location has been drawn, even if it has no entries.
struct TreasuresSaveValue {
    std::string LocationUid;
    std::vector<TreasureSaveEntry> Entries;
    FIELDS(LocationUid, Entries)
    bool operator==(const TreasuresSaveValue&) const = default;
};

struct TreasuresCreatorNeeds {
    using FromContainer = void;
    // The spelling of the key belongs to the save; under another one the stored draws would not be
    // found.
    app::SavedRecord<std::vector<TreasuresSaveValue>, "trasures.save"> _saved;
    engine::Container& _container;
    app::ResourceManager& _resources;
    app::ExtraSettings& _extraSettings;
    app::StatisticsManager& _statistics;
    engine::Physics& _physics;
    engine::Random& _random;
    world::ILocationInteractionsProxy& _interactions;
    TreasureResHit& _treasureResHit;
};

class TreasuresCreator final : public engine::Implements<ITreasuresCreator>, TreasuresCreatorNeeds {
public:
    explicit TreasuresCreator(TreasuresCreatorNeeds needs);
    void CreateOnLocation(const std::string& location, engine::SceneObject& root) override;
    void CreateOnCurrentLocation() override;
    engine::SceneObject* CreateInPlace(const std::string& location, TreasurePlace& place) override;
    engine::SceneObject* CreateInPlace(const std::string& templateName, const std::string& location,
                                       TreasurePlace& place) override;
    void Destroy() override;
    // Forgets the draws of all locations, not just the current one.
    void ReNew() override;
    void Stop() override;
    std::vector<engine::SceneObject*> GetLastCreated() const override;

private:
    // Takes the list by value, since it strikes out spots in its own copy.
    std::vector<TreasurePlace*> Choose(const std::string& location, std::vector<TreasurePlace*> places);
    void OnTaken(TreasureComponentMarker& treasure);
    void DestroyLastCreated();

    // Empty means there is no current location.
    std::string _lastLocationUid;
    engine::Ref<engine::SceneObject> _lastLocationGo, _treasures;
    // From the latest laying by location; what CreateInPlace() makes for other callers is not
    // listed.
    std::vector<engine::Ref<engine::SceneObject>> _lastCreated;
    // Holds back laying by location, not a direct CreateInPlace().
    bool _stop = false;
};

}  // namespace loot
