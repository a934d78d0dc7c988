#pragma once
#include "engine/container/Container.h"

namespace craft {
class RecipesState;
}
namespace items {
class Items;
}
namespace ui {
class WindowsController;
}

namespace quests {

struct FullInfoQuest;

// Tells how to get what a daily quest asks for.
class ShowQuest final : public engine::Implements<> {
public:
    ShowQuest(ui::WindowsController& windows, items::Items& items, craft::RecipesState& recipes)
        : _windows(windows), _items(items), _recipes(recipes) {}
    bool IsButtonShowForQuest(const FullInfoQuest& quest) const;  // there is something to show
    void OnShow(const FullInfoQuest& quest);

private:
    ui::WindowsController& _windows;
    items::Items& _items;
    craft::RecipesState& _recipes;
};

}  // namespace quests
