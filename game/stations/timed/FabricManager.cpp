#include "game/stations/timed/FabricManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/items/storage/IStorage.h"
#include "game/stations/model/StationInstance.h"

namespace stations {

void FabricManager::Begin() {
    _view->Listen({this, &FabricManager::TakeAll},
                  {this, [this] { ShowDoubling(_instance->Name() == "LobsterTrap" ? "doublenet" : "craft"); }});
}
void FabricManager::EverySecond() { _view->ShowButtonSpeedUp(Output()->At(0).Thing && _advertise.IsVideoReady()); }

}  // namespace stations

COMPONENT(stations::UIFabricPanel)
SERVICE(stations::FabricManager)
