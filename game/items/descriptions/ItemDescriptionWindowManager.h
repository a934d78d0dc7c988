#pragma once
#include "game/items/descriptions/EncyclopediaWindowValue.h"
#include "game/items/descriptions/ItemDescriptionWindow.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

namespace framework {
class LocalizationManager;
}

namespace items {

class ActionWithItemsManager;
struct IArtefactsContainer;

struct ItemDescriptionWindowManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    ActionWithItemsManager& _actionWithItems;
    ui::WindowsController& _windows;
    IArtefactsContainer& _artefacts;
};

// Tells about a thing, beside the element that shows it. It stands over any window, and in no stack.
class ItemDescriptionWindowManager final
    : public engine::Extends<ui::WindowManager<ItemDescriptionWindow>, ui::IPopUp, ui::IOpen<ItemDescriptionValue>>,
      ItemDescriptionWindowManagerNeeds {
public:
    ItemDescriptionWindowManager(ItemDescriptionWindow* view, ItemDescriptionWindowManagerNeeds needs)
        : Extends(view), ItemDescriptionWindowManagerNeeds(needs) {}
    void Open(ItemDescriptionValue value) override { _value = std::move(value); }
    void Show() override;
    void Animate() override {}
    void Listen() override;
    void OnClose();

private:
    void Set();
    void OnUse();
    void OnInfo();
    ItemDescriptionValue _value;
};

}  // namespace items
