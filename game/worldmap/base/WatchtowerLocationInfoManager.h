/*
 * Declares a panel that describes one location and the manager that feeds it. The manager is given
 * a uid, looks up the row and passes it to the panel, which keeps no copy of it. Data flows one
 * way, from the table to the views.
 */
#pragma once
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
class UISimpleCell;
}  // namespace items
namespace stations {
class DescriptionPanel2;
}
namespace world {
class GlobalMapLocationsData;
class TravelWindowLocationResource;
struct LocationModel;
}  // namespace world

namespace worldmap {

class WatchtowerLocationInfoPanel final : public ui::AbstractPanel {
public:
    // Set uses both pointers without a test, so this has to run before the first Set.
    void Inject(framework::LocalizationManager& localization, items::Items& items) {
        _localization = &localization, _itemsData = &items;
    }
    FIELDS_AFTER(ui::AbstractPanel, _description, _resources, _difficulties, _items)
    void Set(const world::LocationModel& location);

private:
    engine::Ref<stations::DescriptionPanel2> _description;
    // The lengths of these three lists limit what can be seen: a row with five resources and three
    // views shows the first three.
    std::vector<engine::Ref<world::TravelWindowLocationResource>> _resources;
    std::vector<engine::Ref<engine::SceneObject>> _difficulties;
    std::vector<engine::Ref<items::UISimpleCell>> _items;
    framework::LocalizationManager* _localization = nullptr;
    items::Items* _itemsData = nullptr;
};

// What a place yields, how dangerous it is, and what has been found there.
class WatchtowerLocationInfoManager final : public engine::Extends<ui::PanelManager<WatchtowerLocationInfoPanel>> {
public:
    WatchtowerLocationInfoManager(WatchtowerLocationInfoPanel* view, world::GlobalMapLocationsData& locations)
        : Extends(view), _locationsData(locations) {}
    std::string Uid() const override { return "WatchtowerLocationInfo"; }
    // The panel has no button and takes no callback, so there is nothing to wire.
    void Listen() override {}
    // Takes a uid, so the caller needs no access to the location table.
    void Set(const std::string& location);

private:
    world::GlobalMapLocationsData& _locationsData;
};

}  // namespace worldmap
