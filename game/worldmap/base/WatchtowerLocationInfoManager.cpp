/*
 * Shows one map location in the watchtower's info panel. The manager finds the table row by uid,
 * and the panel spreads it over a description, resources, difficulty marks and item cells. The
 * number of views is fixed, so each Set goes through all of them, including those the row has
 * nothing for.
 */
#include "game/worldmap/base/WatchtowerLocationInfoManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/framework/localization/Localization.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/table/Items.h"
#include "game/stations/windows/DescriptionPanel.h"
#include "game/world/places/GlobalMapLocationsData.h"
#include "game/world/zones/TravelWindowLocationResource.h"

namespace worldmap {

void WatchtowerLocationInfoPanel::Set(const world::LocationModel& location) {
    _description->Set("", location.PreviewImageUid, _localization->Get(location.LocalizationKey, "Name"),
                      _localization->Get(location.LocalizationKey, "Description"));
    for (std::size_t i = 0; i < _resources.size(); ++i) {
        _resources[i]->Object().SetActive(i < location.Resources.size());
        if (i < location.Resources.size()) _resources[i]->SetUp(location.Resources[i]);
    }
    // A started step counts as a whole mark: a difficulty of 2.5 lights the marks 0, 1 and 2, and
    // 0 lights none.
    for (std::size_t i = 0; i < _difficulties.size(); ++i)
        _difficulties[i]->SetActive(static_cast<float>(i) < location.DifficultyLvl);
    for (std::size_t i = 0; i < _items.size(); ++i) {
        const items::Item* item =
            i < location.DropContainerItemUids.size() ? _itemsData->Get(location.DropContainerItemUids[i]) : nullptr;
        // Cells past the end of the list are given null here. Set takes a reference, so it is
        // called only when there is an item, with a count of 1.
        _items[i]->Show(item);
        if (item) _items[i]->Set(*item, 1);
    }
}

void WatchtowerLocationInfoManager::Set(const std::string& location) {
    const auto* row = engine::FindBy(_locationsData.Locations(), &world::LocationModel::Uid, location);
    // An unknown uid leaves the panel as it was, with the place shown before.
    if (row) _view->Set(*row);
}

}  // namespace worldmap

COMPONENT(worldmap::WatchtowerLocationInfoPanel)
SERVICE(worldmap::WatchtowerLocationInfoManager)
