/*
 * Shows a station that takes nothing in: the panel marks its output with what the recipe gives,
 * and speeding up is offered once something lies there and a video is ready.
 */
#include "game/stations/timed/FabricManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/items/storage/IStorage.h"
#include "game/stations/model/StationInstance.h"

namespace stations {

void UIFabricPanel::OpenCraftWindow(const StationRecipe* recipe) {
    // Without a recipe an empty list is passed, so nothing is expected.
    Expect(Side::Output, recipe ? recipe->Result : std::vector<items::Ingredient>());
}

void FabricManager::Begin() {
    _view->Listen({this, &FabricManager::TakeAll},
                  {this, [this] { ShowDoubling(_instance->Name() == "LobsterTrap" ? "doublenet" : "craft"); }});
    _view->OpenCraftWindow(_instance->Manufacture->Recipe);
}
// Looks at the first output cell alone.
void FabricManager::EverySecond() { _view->ShowButtonSpeedUp(Output()->At(0).Thing && _advertise.IsVideoReady()); }

}  // namespace stations

COMPONENT(stations::UIFabricPanel)
SERVICE(stations::FabricManager)
