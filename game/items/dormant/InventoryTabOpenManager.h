#pragma once
// Sells the next page of the inventory, when nothing more fits or when its closed tab is pressed.

#include "game/app/save/SavedRecord.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace app {
struct StatisticsAdd;
}
namespace engine {
class Text;
}
namespace ui {
class UISimpleButton;
struct AlertsShow;
}  // namespace ui

namespace items {

class AddInventory;
class InventoryTabSwitcherManager;
class PlayerBackpacksManager;

struct InventoryTabOpenValue {
    int Cost = 0;  // dublons
    engine::Callback<> OnBuy;
};

class InventoryTabOpenWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _cost, _buyButton, _closeButton)
    void Listen(engine::Callback<> onBuy, engine::Callback<> onClose);
    void Unlisten() override;
    void SetCost(int cost);

private:
    engine::Ref<engine::Text> _cost;
    engine::Ref<ui::UISimpleButton> _buyButton, _closeButton;
};
class InventoryTabOpenManager final
    : public engine::Extends<ui::WindowManager<InventoryTabOpenWindow>, ui::IPopUp, ui::IOpen<InventoryTabOpenValue>> {
public:
    explicit InventoryTabOpenManager(InventoryTabOpenWindow* view) : Extends(view) {}
    void Open(InventoryTabOpenValue value) override;
    void Listen() override;

private:
    InventoryTabOpenValue _value;
};

struct AddInventoryOfferNeeds {
    using FromContainer = void;
    AddInventory& _pages;
    InventoryTabSwitcherManager& _tabs;
    PlayerBackpacksManager& _playerBackpacks;
    ui::WindowsController& _windows;
    ui::AlertsShow& _alertsShow;
    app::StatisticsAdd& _statisticsAdd;
    app::SavedRecord<int, "show.offer.inventory.counter"> _shown;
    app::SavedRecord<int, "open.offer.inventory.counter"> _opened;
};
class AddInventoryOffer final : public engine::Implements<>, AddInventoryOfferNeeds {
public:
    using OpenWindow = ui::OpenSignal<InventoryTabOpenValue>;
    AddInventoryOffer(AddInventoryOfferNeeds needs, OpenWindow offer);
    // For something that found no room. True: he has been offered more. `noSpace` runs when he goes on without it.
    bool CheckShowOffer(const std::string& place, const engine::Callback<>& noSpace);

private:
    bool OwnsBackpack() const;
    bool ShowBackpack(const std::string& place, const engine::Callback<>& noSpace);
    void BuyAddInventory();
    const OpenWindow _offer;
};

}  // namespace items
