#pragma once
#include "engine/container/Container.h"
#include "game/world/doors/WorldDoorComponent.h"

#include <vector>

namespace framework {
struct IDataService;
}

namespace world {

struct WorldDoorSaveValue {
    std::string Uid;
    WorldDoorState State = WorldDoorState::InActive;
    bool IsTold = false;  // its OpenKey was sent
    FIELDS(Uid, State, IsTold)
};

class WorldDoorsSaver final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "world.doors.states";

    explicit WorldDoorsSaver(framework::IDataService& store);
    WorldDoorSaveValue Get(const std::string& uid) const;
    void Set(const WorldDoorSaveValue& value);

private:
    framework::IDataService& _store;
    std::vector<WorldDoorSaveValue> _list;
};

}  // namespace world
