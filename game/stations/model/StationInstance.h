#pragma once
#include "game/stations/model/Station.h"
#include "game/stations/timed/Manufacture.h"

#include <array>
#include <memory>
#include <string>
#include <vector>

namespace items {
struct IStorage;
}

namespace stations {

class Heat;
class StationWork;

// One station that the player has. Its storages and entries belong to the containers' factory, which saves them under
// names that end with the uid.
class StationInstance final : public engine::Trackable {
public:
    static constexpr std::array Costs{10, 10, 10, 10};  // of more cells, in dublons
    static constexpr const char* LEVEL = "Level";       // how often it was improved: players count from 1

    StationInstance(std::string uid, const Station& station);
    ~StationInstance();

    const std::string& Name() const { return Model.Uid; }
    const std::string& Kind() const { return Model.Kind; }
    const std::vector<StationRecipe>& Recipes() const { return Model.Recipes; }
    const std::vector<StationUpgrade>& Upgrades() const { return Model.Upgrades; }

    app::LongEntry* Entry(const std::string& key) const;  // none when its kind has none
    app::StringEntry* Text(const std::string& key) const;
    int Level() const;

    const std::string Uid;
    const Station& Model;
    items::IStorage* StorageInput = nullptr;  // not every kind has them
    items::IStorage* StorageOutput = nullptr;
    std::vector<app::LongEntry*> Data;  // as the model lists them, by the same keys: "Level", "Timestamp" ...
    std::vector<app::StringEntry*> StringData;
    std::unique_ptr<IManufacture> Manufacture;  // of those that make things by themselves
    std::unique_ptr<stations::Heat> Heat;       // it works no longer than this lasts; none: as long as it can
    std::unique_ptr<StationWork> Work;
};

}  // namespace stations
