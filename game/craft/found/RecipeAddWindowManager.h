#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/WindowPrefab.h"

#include <deque>
#include <string>

namespace engine {
class Clock;
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}
namespace player {
class HudSight;
}
namespace stations {
class Stations;
}

namespace craft {

// Shows a found recipe over the HUD for a moment, and goes by itself.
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

struct RecipeAddWindowManagerNeeds {
    using FromContainer = void;
    RecipeAddWindowView* _view;
    items::Items& _items;
    stations::Stations& _stations;
    framework::LocalizationManager& _localization;
    engine::Clock& _clock;
    player::HudSight& _sight;
};

// Tells what a found recipe makes, and where: one after the other, once he sees the HUD.
class RecipeAddWindowManager final : public engine::Implements<engine::ITickable>, RecipeAddWindowManagerNeeds {
public:
    explicit RecipeAddWindowManager(RecipeAddWindowManagerNeeds needs) : RecipeAddWindowManagerNeeds(needs) {}
    void Show(const std::string& item) { _waiting.push_back(item); }
    void Tick() override;

private:
    void ShowNow(const std::string& item);
    std::deque<std::string> _waiting;
    double _nextTime = 0;  // when the next one may come
};

}  // namespace craft
