#pragma once
// What lies in a place whose houses are of kinds: in a kitchen other things than in an armoury. No place has such
// houses yet.

#include "game/framework/tables/Table.h"
#include "game/world/dormant/HouseValue.h"

#include <vector>

namespace engine {
class Random;
class SceneObject;
}  // namespace engine

namespace loot {

class DropGeneratorSaver;
struct IDropGenerator;

class LocationDropData final : public framework::DownloadableScriptableObject {
public:
    struct DropPrefabs {
        std::string Prefab;  // part of the names of objects that can hold these
        std::vector<std::string> DropUids;
        FIELDS(Prefab, DropUids)
    };
    struct SimpleDrop {
        std::string DropUid;
        int Quantity = 0;
        FIELDS(DropUid, Quantity)
    };
    struct HouseDropValue {
        world::LocationHouseType HouseType = world::LocationHouseType::None;
        int UniqueQuantity = 0;               // of what its kind can hold, in one house
        std::vector<SimpleDrop> SimpleDrops;  // anywhere in the place; only the first row's count
        FIELDS(HouseType, UniqueQuantity, SimpleDrops)
    };
    struct LocationWithHousesDropValue {
        std::string LocationName;  // a part of it
        std::vector<HouseDropValue> Houses;
        FIELDS(LocationName, Houses)
    };
    std::vector<DropPrefabs> Prefabs;
    std::vector<world::HouseValue> Houses;
    std::vector<LocationWithHousesDropValue> Data;
    FIELDS(Prefabs, Houses, Data)
};

// Chooses the things that hold something, and leaves the rest to the generator of all places.
class LocationDropGenerator final : public engine::Implements<> {
public:
    LocationDropGenerator(const LocationDropData& data, DropGeneratorSaver& saver, IDropGenerator& generator,
                          engine::Random& random)
        : _data(data), _saver(saver), _generator(generator), _random(random) {}
    void Generate(engine::SceneObject& root, const std::string& location);

private:
    void Choose(engine::SceneObject& root, const std::vector<LocationDropData::HouseDropValue>& houses);
    void Place(engine::SceneObject& within, const std::string& uid);
    const LocationDropData& _data;
    DropGeneratorSaver& _saver;
    IDropGenerator& _generator;
    engine::Random& _random;
};

}  // namespace loot
