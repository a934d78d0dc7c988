/*
 * Declares the manager that opens the encyclopedia on an item and works out which bookmarks the
 * item gets.
 */
#pragma once
#include "game/items/descriptions/EncyclopediaWindowView.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AnalyticsRaft;
}
namespace framework {
class LocalizationManager;
}
namespace stations {
class Stations;
}

namespace items {

class GlobalMapDrop;
class Items;

// Held as a base class, so the methods use these references like members of their own.
struct EncyclopediaWindowManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    stations::Stations& _stations;
    Items& _items;
    GlobalMapDrop& _places;
    ads::AnalyticsRaft& _analytics;
    IArtefactShower& _artefactShower;
};

// All about one thing: what it is, where to find it, how to make it, and what it is good for.
class EncyclopediaWindowManager final
    : public engine::Extends<ui::WindowManager<EncyclopediaWindowView>, ui::IPopUp, ui::IOpen<EncyclopediaWindowValue>,
                             ui::IOpen<const Item*>>,
      EncyclopediaWindowManagerNeeds {
public:
    EncyclopediaWindowManager(EncyclopediaWindowView* view, EncyclopediaWindowManagerNeeds needs)
        : Extends(view), EncyclopediaWindowManagerNeeds(needs) {}
    void Listen() override;
    void Open(EncyclopediaWindowValue value) override;
    // Takes the defaults of the value: the main page, with stars, rarity and uniqueness at 0.
    void Open(const Item* item) override { Open(EncyclopediaWindowValue{.Item = item}); }
    // Reads the tables alone and changes nothing, so it doesn't need an open window.
    std::vector<EncyclopediaBookMarksType> GetTypesForItem(const Item& item) const;

private:
    void OnClose();
    void OnBookmark(EncyclopediaBookMarksType type);
    // Not owned. OnBookmark dereferences it, so it has to outlive the time the window is open.
    const Item* _item = nullptr;
    int _rare = 0, _artefactUnique = 0;
};

}  // namespace items
