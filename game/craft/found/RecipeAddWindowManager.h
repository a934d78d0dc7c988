#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/WindowPrefab.h"

#include <string>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}
namespace stations {
class Stations;
}

namespace craft {

// Shows a found recipe over everything else for a moment, and goes by itself.
class RecipeAddWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _stationTxt, _itemTxt, _stationImage, _itemImage, _animator)
    void Unlisten() override {}
    void Show(const std::string& station, const std::string& item, const std::string& stationIcon,
              const std::string& itemIcon);

private:
    engine::Ref<engine::Text> _stationTxt, _itemTxt;
    engine::Ref<engine::Image> _stationImage, _itemImage;
    engine::Ref<engine::Animator> _animator;
};

// Tells what a found recipe makes, and where.
class RecipeAddWindowManager final : public engine::Implements<> {
public:
    RecipeAddWindowManager(RecipeAddWindowView* view, items::Items& items, stations::Stations& stations,
                           framework::LocalizationManager& localization)
        : _view(view), _items(items), _stations(stations), _localization(localization) {}
    void Show(const std::string& item);

private:
    engine::Ref<RecipeAddWindowView> _view;
    items::Items& _items;
    stations::Stations& _stations;
    framework::LocalizationManager& _localization;
};

}  // namespace craft
