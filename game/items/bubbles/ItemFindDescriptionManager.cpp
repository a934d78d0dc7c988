#include "game/items/bubbles/ItemFindDescriptionManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/time/Later.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/framework/localization/Localization.h"
#include "game/items/bubbles/ItemFindDescription.h"
#include "game/items/bubbles/ItemObjectFindDescription.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/Stations.h"
#include "game/ui/windows/WindowsController.h"

namespace craft {
class CraftMainWindowManager;
}

namespace items {

ItemFindDescriptionManager::ItemFindDescriptionManager(ItemFindDescription* view, ItemFindDescriptionManagerNeeds needs)
    : ItemFindDescriptionManagerNeeds(needs), _view(view) {
    if (_view) _view->Hide();
    _descriptionClick.Listen(this, &ItemFindDescriptionManager::OnClick);
    _descriptionHide.Listen(this, &ItemFindDescriptionManager::OnHide);
}

void ItemFindDescriptionManager::OnClick(ItemObjectFindDescription& object) {
    if (!_view) return;
    _shown = &object;
    const std::string& name = object.Name();
    _view->Init(engine::Upper(_localization.GetText(name + ".Name")), _localization.GetText(name + ".Description"),
                object.Icon(), Make(name));
    _later.In(  // it has its size then
        this, 0,
        [this] {
            if (_view && _shown) _view->Draw(*_shown->Object().GetRectangle());
        },
        engine::Timing::Real);
}
void ItemFindDescriptionManager::OnHide(ItemObjectFindDescription& object) {
    if (_view && _shown == &object) _view->Hide();
}

engine::Callback<> ItemFindDescriptionManager::Make(const std::string& uid) {
    const stations::StationRecipe* recipe = _stations.GetRecipeWithResult(uid);
    if (!recipe) return {};
    const std::string station = _stations.GetStationUidWithRecipe(recipe->Uid);
    return {this, [this, station, uid] {
                if (!_stationManager.FindStations(station).empty()) return _stationManager.Open(station, uid);
                _windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>().Fire({.Recipe = station});
            }};
}

}  // namespace items

SERVICE(items::ItemFindDescriptionManager)
