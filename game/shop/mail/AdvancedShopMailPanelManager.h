#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace app {
struct AddItemGroup;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
struct ItemsForAdd;
}  // namespace items
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace shop {

class MailManager;
struct MailMessage;

class AdvancedShopMailPanelView final : public ui::AbstractWindowPrefab {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _mainField, _emptyMailField, _placeForCells, _row)
    void Listen(engine::Callback<> close, engine::Callback<int> take);
    void Unlisten() override;
    void Show(const std::vector<MailMessage>& messages);
    using AbstractWindowPrefab::Show;

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::SceneObject> _mainField, _emptyMailField, _placeForCells, _row;
    std::vector<engine::Ref<ui::UISimpleButton>> _cells;
    engine::Callback<int> _take;
    engine::Container* _di = nullptr;
};

struct AdvancedShopMailPanelManagerNeeds {
    using FromContainer = void;
    MailManager& _mailManager;
    framework::LocalizationManager& _localization;
    items::Items& _items;
    ui::WindowsController& _windows;
    app::AddItemGroup& _addItemGroup;
    app::StatisticsAdd& _statisticsAdd;
};

// What waits in the mail, the newest first. A tap takes as much of it as there is room for.
class AdvancedShopMailPanelManager final
    : public engine::Extends<ui::WindowManager<AdvancedShopMailPanelView>, ui::IRootWindow>,
      AdvancedShopMailPanelManagerNeeds {
public:
    AdvancedShopMailPanelManager(AdvancedShopMailPanelView* view, AdvancedShopMailPanelManagerNeeds needs)
        : Extends(view), AdvancedShopMailPanelManagerNeeds(needs) {}
    void Listen() override;

private:
    void CreateCells();
    void OnTake(int index);
};

}  // namespace shop
