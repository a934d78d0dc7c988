#pragma once
#include "engine/container/Requests.h"
#include "game/enemies/encounters/IEncounterStartService.h"

#include <string>
#include <vector>

namespace app {
struct AddItemGroup;
}
namespace engine {
class SceneObject;
}
namespace items {
class InventoryEquipUtil;
class MakingRoom;
class PlayerBackpacksManager;
class ThingType;
}  // namespace items
namespace world {
struct DownToSurface;
struct MapLocationCreated;
struct MapLocationDestroyed;
struct PlayMusicSignal;
struct UpToRaft;
}  // namespace world

namespace enemies {

class AirshipEncounterData;
struct IAirshipEncounterStage;

struct AirshipEncounterSystemNeeds {
    using FromContainer = void;
    AirshipEncounterData& _data;
    engine::All<IAirshipEncounterStage> _stages;
    items::PlayerBackpacksManager& _backpacks;
    items::InventoryEquipUtil& _equip;
    items::MakingRoom& _makingRoom;
    app::AddItemGroup& _addItemGroup;
    world::PlayMusicSignal& _playMusic;
    world::MapLocationCreated& _mapLocationCreated;
    world::DownToSurface& _downToSurface;
    world::MapLocationDestroyed& _mapLocationDestroyed;
    world::UpToRaft& _upToRaft;
};

// The fight between two airships: the player gets what he needs for it, and one stage follows the other. Each runs once;
// who begins again goes on with the next.
class AirshipEncounterSystem final : public engine::Implements<IEncounterStartService>, AirshipEncounterSystemNeeds {
public:
    explicit AirshipEncounterSystem(AirshipEncounterSystemNeeds needs);
    std::string Uid() const override { return "Airship"; }
    bool CanStart() const override { return _canStart; }
    void Start(engine::Callback<> onComplete) override;
    void Stop() override;

private:
    void Enter(const std::string& place, engine::SceneObject& root);
    void Leave();
    void Advance();
    void GiveStartItems();
    void TakeInHand(const items::ThingType& thing);

    int _current = -1;  // stage
    engine::Callback<> _onEnd;
    bool _canStart = false;
};

}  // namespace enemies
