#pragma once
// What lies on islets that have places for it: each thing yields some times, and all of it is there again after a
// while. Nobody makes such islets yet.

#include "engine/scene/Component.h"
#include "game/app/save/SavedRecord.h"
#include "game/framework/tables/Table.h"
#include "game/items/table/Item.h"

#include <map>
#include <string>
#include <vector>

namespace actions {
class ActivityController;
class Movement;
}  // namespace actions
namespace app {
struct AddItemGroup;
struct AutoMove;
}  // namespace app
namespace engine {
class Clock;
class Random;
}  // namespace engine
namespace items {
class PlayerBackpacksManager;
}
namespace markers {
class SceneMarkerSystem;
}
namespace ui {
struct AlertsShow;
}

namespace loot {

struct DropsInRes {
    std::string Item;
    int Min = 1, Max = 1;
    int Probality = 1;  // a weight
    FIELDS(Item, Min, Max, Probality)
};
struct IslandRes {
    std::string Type;           // its template
    int HitsForTake = 1;        // for one yield
    int SummaryResForTake = 1;  // yields until it is used up
    items::ThingUse Tools = items::ThingUse::None;
    std::vector<DropsInRes> Drops;
    FIELDS(Type, HitsForTake, SummaryResForTake, Tools, Drops)
};
struct ResOnIslandModel {
    std::string IslandIndex;
    int TimeLive = 0;  // minutes until all is there again
    std::vector<IslandRes> Resources;
    std::vector<std::string> Trees;  // templates, one for each place
    FIELDS(IslandIndex, TimeLive, Resources, Trees)
};
struct ResOnIslandData final : framework::DownloadableScriptableObject {
    std::vector<ResOnIslandModel> Res;
    FIELDS(Res)
};

// On an islet: the places where things can lie.
struct EnvironmentModel final : engine::Component {
    std::vector<engine::Ref<engine::Transform>> PlacesForResources, PlacesForTrees;
    FIELDS(PlacesForResources, PlacesForTrees)
};

struct SavedResources {
    std::vector<int> Used, Places;  // of each resource: what it has yielded, and where it lies
    std::int64_t DestroyTime = 0;   // seconds: when the first was used up
    FIELDS(Used, Places, DestroyTime)
    bool operator==(const SavedResources&) const = default;
};

struct SpawningResOnIslandNeeds {
    using FromContainer = void;
    app::SavedRecord<std::map<std::string, SavedResources>, "saved.resonisland.with.timelive"> _saved;
    engine::Clock& _clock;
    engine::Random& _random;
    actions::Movement& _player;
    actions::ActivityController& _activities;
    items::PlayerBackpacksManager& _backpacks;
    markers::SceneMarkerSystem& _markers;
    ui::AlertsShow& _alertsShow;
    app::AutoMove& _autoMove;
    app::AddItemGroup& _addItemGroup;
};

class SpawningResOnIslandManager final : public engine::Implements<>, SpawningResOnIslandNeeds {
public:
    SpawningResOnIslandManager(const ResOnIslandData& table, SpawningResOnIslandNeeds needs)
        : SpawningResOnIslandNeeds(needs), _table(table) {}
    void Create(const std::string& island, EnvironmentModel& environment);
    void Destroy();
    void Tap(std::size_t index);  // its marker

private:
    struct Slot {
        engine::Ref<engine::SceneObject> Object;
        const IslandRes* Row = nullptr;
        int Hits = 0;
    };
    engine::SceneObject* Put(const std::string& name, engine::Transform& place);
    int FreePlace(const std::vector<int>& taken, int count);
    void Hit(std::size_t index);
    void Yield(std::size_t index);
    const ResOnIslandData& _table;
    std::string _island;
    std::vector<Slot> _slots;
    std::vector<engine::Ref<engine::SceneObject>> _trees;
};

}  // namespace loot
