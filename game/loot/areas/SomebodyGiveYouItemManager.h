#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/loot/areas/InteractionManager.h"

namespace app {
struct AddItemGroup;
struct ItemsRefresh;
struct RemoveItem;
struct ScreenStateChange;
}  // namespace app
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
class PlayerBackpacksManager;
class UISimpleCell;
struct TryRemoveItems;
}  // namespace items
namespace ui {
class UISimpleButton;
class WindowsController;
struct OnBack;
struct UpdateInterfaceTree;
}  // namespace ui

namespace loot {

// What an object wants, over what it gives.
class UIUnknownContainer final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _header, _descr, _required, _offered, _arrow, _cell, _onTakeAll)
    void SetTexts(const std::string& header, const std::string& description, const std::string& button);
    items::UISimpleCell& AddCell(bool isWanted, const std::string& name);
    void Clear(bool hasWanted, bool hasOffered);
    void Listen(engine::Callback<> onTakeAll);
    void Unlisten() override;

private:
    engine::Ref<engine::Text> _header, _descr;
    engine::Ref<engine::SceneObject> _required, _offered, _arrow;
    engine::Ref<items::UISimpleCell> _cell;
    engine::Ref<ui::UISimpleButton> _onTakeAll;
};

struct InteractionTradeNeeds {
    using FromContainer = void;
    InteractionManager& _interactionManager;
    framework::LocalizationManager& _localization;
    items::Items& _itemsDb;
    items::PlayerBackpacksManager& _backpacks;
    items::TryRemoveItems& _removeItems;
    app::RemoveItem& _removeItem;
    app::AddItemGroup& _addItemGroup;
    app::ItemsRefresh& _itemsRefresh;
    app::ScreenStateChange& _screenStateChange;
    ui::WindowsController& _windows;
    ui::OnBack& _onBack;
    ui::UpdateInterfaceTree& _interfaceTree;
};

// The trade of an object's present step, beside the backpack. All of it changes hands in one frame, once.
class InteractionTradeManager : public engine::Extends<ui::PanelManager<UIUnknownContainer>, items::IBackpack>,
                                InteractionTradeNeeds {
public:
    InteractionTradeManager(UIUnknownContainer* view, InteractionTradeNeeds needs)
        : Extends(view), InteractionTradeNeeds(needs) {}
    void Attach(engine::Transform& parent) override;
    void Detach() override;
    void Listen() override;

private:
    void Show();
    int TimesAtOnce() const;
    void Ask();
    void TellMissing();
    void Trade();
    InteractionTrade _trade;
    bool _isDone = true;
};

// For an object that only gives, or only takes.
class SomebodyGiveYouItemManager final : public InteractionTradeManager {
public:
    using InteractionTradeManager::InteractionTradeManager;
    std::string Uid() const override { return "ItemGiver"; }
};
// For an object that gives one thing for another.
class UnknownContainerManager final : public InteractionTradeManager {
public:
    using InteractionTradeManager::InteractionTradeManager;
    std::string Uid() const override { return "Exchange"; }
};

}  // namespace loot
