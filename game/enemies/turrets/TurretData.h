#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/BuildingData.h"

namespace enemies {

struct TurretValue {
    std::string Unique;
    int InstanceId = 0;
    building::NewBuildKey BuildKey = building::NewBuildKey::Raft_Island;  // whose list of pieces holds it
    int Ammo = 0;                                                         // bursts left
    FIELDS(Unique, InstanceId, BuildKey, Ammo)

    void Update(const TurretValue& patch) {
        const std::string unique = Unique;
        *this = patch;
        Unique = unique;
    }
};

// The saved records of all turrets.
class TurretData final : public engine::Implements<>, public building::BuildingData<TurretValue> {
public:
    explicit TurretData(framework::IDataService& dataService) : BuildingData(dataService, "save.data.list.turrets") {}
};

}  // namespace enemies
