/*
 * Declares the window that tells of a studied recipe, with the manager that fills it. The manager
 * turns a recipe into plain strings for the window's Set, and reaches the colour image directly
 * through Paint, since that needs a sprite and a material. The recipe is passed by pointer and
 * used during Open; the manager doesn't keep it.
 */
#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace engine {
class Image;
}
namespace framework {
class TextLocalization;
}
namespace items {
class Items;
}
namespace player {
struct ISkinsDataService;
}
namespace ui {
class UIColorAtlas;
class UISimpleButton;
class WindowsController;
struct RootWindowOpened;
}  // namespace ui

namespace craft {

class RecipeModel;

// Tells the player that he has learned to make something new.
class RecipeStudyWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _closeButtons, _icon, _paint, _itemNameTextLocalization, _blueprints)
    void Listen(engine::Callback<> close);
    void Unlisten() override;
    // Takes the item's uid, to which the name key is added, but ready icon names for the other
    // two.
    void Set(const std::string& item, const std::string& icon, const std::string& blueprint);
    engine::Image& Paint() const { return *_paint; }  // the variant's colour, over the icon

private:
    // They all get the same callback, so any of them closes the window.
    std::vector<engine::Ref<ui::UISimpleButton>> _closeButtons;
    engine::Ref<engine::Image> _icon, _paint;
    engine::Ref<framework::TextLocalization> _itemNameTextLocalization;
    // Each of these images gets the same blueprint icon.
    std::vector<engine::Ref<engine::Image>> _blueprints;
};

class RecipeStudyWindowManager final
    : public engine::Extends<ui::WindowManager<RecipeStudyWindow>, ui::IPopUp, ui::IOpen<RecipeModel*>> {
public:
    RecipeStudyWindowManager(RecipeStudyWindow* view, player::ISkinsDataService& skins, ui::UIColorAtlas& atlas,
                             items::Items& items, ui::WindowsController& windows,
                             ui::RootWindowOpened& rootWindowOpened)
        : Extends(view),
          _skinsDataService(skins),
          _uiColorAtlas(atlas),
          _items(items),
          _windows(windows),
          _rootWindowOpened(rootWindowOpened) {}
    // The recipe must not be null and needs its DbValue, as both are used without a test.
    void Open(RecipeModel* recipe) override;
    void Listen() override;

private:
    // These references are not owned, and have to live as long as the manager.
    player::ISkinsDataService& _skinsDataService;
    ui::UIColorAtlas& _uiColorAtlas;
    items::Items& _items;
    ui::WindowsController& _windows;
    ui::RootWindowOpened& _rootWindowOpened;
};

}  // namespace craft
