/*
 * Builds the watchtower's list of levels and places and keeps track of the chosen place. The
 * manager's Listen turns each zone into a level, finds the table rows of its places and lets the
 * panel build its bars. Taps come back to the manager's Select, which stores the choice, marks it
 * in the panel and fires the signal. The panel's Set has to run before its Listen and Select,
 * because these work on the views that Set collects.
 */
#include "game/worldmap/base/UpgradeWatchtowerLocationListManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/framework/localization/Localization.h"
#include "game/stations/windows/StationLevelBarView.h"
#include "game/stations/windows/StationRecipeView.h"
#include "game/world/places/GlobalMapLocationsData.h"
#include "game/world/zones/LocationZones.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace worldmap {

using stations::StationLevelType, stations::StationRecipeView;

void UpgradeWatchtowerLocationListPanel::Set(int towerLevel, const std::vector<Places>& levels) {
    // Bars of an earlier Set go first, or they would stand beside the new ones. The places are
    // views inside those bars, so both lists are cleared together.
    for (const auto& bar : _levelBars)
        if (bar) bar->Object().Destroy();
    _levelBars.clear(), _locations.clear();
    for (int level = 1; level <= static_cast<int>(levels.size()); ++level) {
        auto& bar = engine::Instantiate(*_di, *_levelBarPrefab, {.Parent = _recipesContainer.Get()});
        const bool isOpen = level <= towerLevel;
        bar.SetLevel(level);
        // With the tower at level 1 and three levels, bar 1 is Open, bar 2 is Upgrade and bar 3 is
        // Unavailable. At level 3 all are Open and none offers an upgrade.
        bar.SetType(isOpen                    ? StationLevelType::Open
                    : level == towerLevel + 1 ? StationLevelType::Upgrade
                                              : StationLevelType::Unavailable);
        _levelBars.push_back(&bar);

        const Places& places = levels[static_cast<std::size_t>(level - 1)];
        // Inactive views are included because the loop below also switches views on; one that is
        // off in the prefab would otherwise not be found.
        const auto views = bar.Object().GetAllBelow<StationRecipeView>(engine::Inactive::Include);
        for (std::size_t i = 0; i < views.size(); ++i) {
            views[i]->Object().SetActive(i < places.size());
            if (i >= places.size()) continue;
            // Places have no third look: under an Unavailable bar they are shown as Upgrade too.
            views[i]->SetType(isOpen ? StationLevelType::Open : StationLevelType::Upgrade);
            views[i]->Set(_localization->Get(places[i]->LocalizationKey, "Name"), places[i]->Icon, places[i]->Uid, 0);
            // Listen and Select go through this list alone, so places of closed levels take no
            // taps and are not marked.
            if (isOpen) _locations.push_back(views[i]);
        }
    }
}
void UpgradeWatchtowerLocationListPanel::Listen(engine::Callback<const std::string&> onSelect,
                                                engine::Callback<> onUpgrade) {
    for (const auto& location : _locations) location->Listen(onSelect);
    for (const auto& bar : _levelBars) bar->Listen(onUpgrade);
}
void UpgradeWatchtowerLocationListPanel::Select(const std::string& location) {
    for (const auto& each : _locations) each->Uid == location ? each->Select() : each->Deselect();
    for (const auto& bar : _levelBars)  // it leads from a place back to the price
        bar->Object().Child("Next")->Child("Upgrade")->SetActive(!location.empty());
}

void UpgradeWatchtowerLocationListManager::Attach(engine::Transform& parent) {
    // Cleared before the base class attaches the panel, so that Listen finds no choice left from
    // the last visit.
    _selected.clear();  // the window opens with the price
    Extends::Attach(parent);
}

void UpgradeWatchtowerLocationListManager::Listen() {
    std::vector<UpgradeWatchtowerLocationListPanel::Places> levels;
    for (const world::LocationZone& zone : _zones.GetAll()) {
        // The order of the zones gives the level, the first being level 1. A zone keeps its level
        // even if none of its places has a table row, since the entry is made before the places
        // are looked up.
        auto& places = levels.emplace_back();
        for (const world::LocationInZone& each : zone.Locations)
            if (const auto* row = engine::FindBy(_locationsData.Locations(), &world::LocationModel::Uid, each.Location))
                places.push_back(row);
    }
    // This works both ways: one zone gains two empty levels, and five zones are cut to the first
    // three.
    levels.resize(3);  // as many as the tower has, also where no land is known yet
    _view->Set(_buildings.GetBuildingLevel("Watchtower"), levels);
    _view->Listen({this, &UpgradeWatchtowerLocationListManager::Select}, {this, [this] { Select(""); }});
    // This is the view's Select and not the manager's own, so restoring the choice fires no
    // signal.
    _view->Select(_selected);
}
void UpgradeWatchtowerLocationListManager::Select(const std::string& location) {
    _selected = location;
    _view->Select(location);
    _locationSelectNow.Fire(location);
}

}  // namespace worldmap

COMPONENT(worldmap::UpgradeWatchtowerLocationListPanel)
SERVICE(worldmap::UpgradeWatchtowerLocationListManager)
