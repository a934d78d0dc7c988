#pragma once
// Archipelagos of numbered islets: how each kind looks, what it may hold, and what its containers keep. Nobody makes
// such islets, and no table tells of any.

#include "engine/scene/Component.h"
#include "game/app/save/SavedRecord.h"
#include "game/framework/tables/Table.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/loot/tables/DropContainersData.h"

#include <map>
#include <string>
#include <vector>

namespace loot {

struct Index {
    static constexpr int MAX_ISLANDS_IN_ARCHIPELAGO = 34;
    int Archipelago = 1, Island = 1;
    FIELDS(Archipelago, Island)
    bool operator==(const Index&) const = default;

    static Index Of(int number);  // from 1 on, through all archipelagos
    int GetNumber() const { return Island + (Archipelago - 1) * MAX_ISLANDS_IN_ARCHIPELAGO; }
    std::string GetUid() const;  // "2.17"
};

ENUM(IslandTypes, Sandbank, Container, Sandbank2, Sandbank3, Sandbank4, Sandbank5, Sandbank6, Sandbank7, Sandbank8,
     Sandbank9, Container2, Container3, Sandbank10, ArmyTents, LightHouse, StockHouse, Hangar, Village, Bunker,
     Tutorial)

// On an islet: where the player steps ashore, and what he sees first.
struct IslandPoints final : engine::Component {
    engine::Ref<engine::Transform> PlayerSpawn, View;
    FIELDS(PlayerSpawn, View)
};

// --- Kinds of islets ---

class IslandPrefabs final : public engine::Trackable {
public:
    struct IslandResource {
        IslandTypes Type{};
        std::string IslandPath, Picture;  // a template, a sprite
        FIELDS(Type, IslandPath, Picture)
    };
    FIELDS(_resource)
    const IslandResource* GetIsland(IslandTypes type) const;  // an unknown one is logged
    std::string GetPicture(IslandTypes type) const;           // that of a sandbank for one without

private:
    std::vector<IslandResource> _resource;
};

class IslandMarkerData final : public engine::Trackable {
public:
    struct MarkerData {
        IslandTypes Type{};
        std::string Icon = "map_marter_modern_06", Marker = "map_marter_modern_04";
        bool IsLarge = false;
        FIELDS(Type, Icon, Marker, IsLarge)
        float ScaleFloat() const { return IsLarge ? 0.75f : 0.5f; }
    };
    FIELDS(_markerData)
    MarkerData GetMarkerData(IslandTypes type) const;

private:
    std::vector<MarkerData> _markerData;
};

class IslandsEnvironmentObjects final : public engine::Trackable {
public:
    struct MaxPlaces {
        IslandTypes ForIsland{};
        int MaxEnemy = 0, MaxTrash = 0, MaxContainer = 0;
        FIELDS(ForIsland, MaxEnemy, MaxTrash, MaxContainer)
    };
    struct Trashes {
        std::string Uid;
        int Probability = 0;
        FIELDS(Uid, Probability)
    };
    FIELDS(_maxPlaces, _trashes)
    MaxPlaces GetMaxPlaces(IslandTypes type) const;  // no places at all for one without a row
    const std::vector<Trashes>& GetAvailableTrash() const { return _trashes; }

private:
    std::vector<MaxPlaces> _maxPlaces;
    std::vector<Trashes> _trashes;
};

// --- What lies on each ---

class IslandDropData final : public framework::DownloadableScriptableObject {
public:
    struct EnvironmentRes {
        std::string ResType;
        int ResAmount = 0;
        FIELDS(ResType, ResAmount)
    };
    struct IslandDropModel {
        std::string IslandIndex;
        std::vector<EnvironmentRes> Res;
        std::vector<std::string> DropContainers;
        FIELDS(IslandIndex, Res, DropContainers)
    };
    FIELDS(_list)
    // An islet without a row is like the first one, and a thing that its row doesn't name is as frequent as the first.
    int GetMaxResByType(const std::string& island, const std::string& resource) const;
    const std::vector<std::string>& GetDropContainers(const std::string& island) const;

private:
    const IslandDropModel& Row(const std::string& island) const;
    std::vector<IslandDropModel> _list;
};

struct DropContainersForIsland {
    std::string Container;             // its row
    int Place = -1, PrefabIndex = -1;  // -1: not chosen yet
    std::vector<items::ItemForAdd> Items;
    TypeDropContainers Type = TypeDropContainers::Standart;
    bool IsDoubled = true;
    FIELDS(Container, Place, PrefabIndex, Items, Type, IsDoubled)
    bool operator==(const DropContainersForIsland&) const = default;
};

class IslandContainersSaver final : public engine::Implements<> {
public:
    using List = std::vector<DropContainersForIsland>;
    using Record = app::SavedRecord<std::map<std::string, List>, "island.contaners.now.saving">;
    explicit IslandContainersSaver(Record saved) : _saved(std::move(saved)) {}
    void Save(const std::string& island, List containers);
    List Load(const std::string& island) const;
    void Respawn(const std::string& island);  // all are new again

private:
    Record _saved;
};

}  // namespace loot
