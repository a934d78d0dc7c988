#include "game/player/death/ScoreItemsForGameOver.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"

namespace player {

void ScoreItemsForGameOver::ClearAllThingsInventory() {
    for (const items::StackContainer* each :
         {&_playerBackpacksManager.GetBelt(), &_playerBackpacksManager.GetEquipment(),
          &_playerBackpacksManager.GetLargeBackpack()})
        each->ClearAll();
}
void ScoreItemsForGameOver::ClearAllThingsChest() {
    for (stations::StationInstance* chest : _stationManager.FindStations("ChestNormal"))
        if (chest->StorageInput) chest->StorageInput->Clear(false);
}

}  // namespace player

SERVICE(player::ScoreItemsForGameOver)
