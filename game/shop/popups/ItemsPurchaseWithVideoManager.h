#pragma once
#include "game/items/table/Ingredient.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}
namespace items {
class Items;
}
namespace ui {
class UISimpleButton;
}

namespace shop {

struct ItemsPurchaseWithVideoManagerData {
    engine::Callback<> OnCoins, OnVideo, OnBuy;
    std::string Price;  // "Video", or what the buy button tells; none leads to the shop
    std::vector<items::Ingredient> Items;
};

class UIItemPurchseWithVideoPopup final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _cells, _videoButton, _buyButton, _shopButton, _closeButton, _price)
    void Set(const std::vector<items::Ingredient>& things, const items::Items& items, const std::string& price);
    void Listen(engine::Callback<> video, engine::Callback<> buy, engine::Callback<> shop, engine::Callback<> close);
    void Unlisten() override;

private:
    std::vector<engine::Ref<engine::SceneObject>> _cells;
    engine::Ref<ui::UISimpleButton> _videoButton, _buyButton, _shopButton, _closeButton;
    engine::Ref<engine::Text> _price;
};

class ItemsPurchaseWithVideoManagerTransitions final : public engine::Implements<> {
public:
    explicit ItemsPurchaseWithVideoManagerTransitions(ui::WindowsController& windows);
    const ui::OpenSignal<std::string> Shop;
};

// Offers several things at once, for a video or for money.
class ItemsPurchaseWithVideoManager final
    : public engine::Extends<ui::WindowManager<UIItemPurchseWithVideoPopup>, ui::IPopUp,
                             ui::IOpen<ItemsPurchaseWithVideoManagerData>> {
public:
    using Data = ItemsPurchaseWithVideoManagerData;
    using Transitions = ItemsPurchaseWithVideoManagerTransitions;
    ItemsPurchaseWithVideoManager(UIItemPurchseWithVideoPopup* view, Transitions& transitions,
                                  ui::WindowsController& windows, items::Items& items)
        : Extends(view), _transitions(transitions), _windows(windows), _items(items) {}
    void Open(Data data) override;
    void Listen() override;

private:
    engine::Callback<> Closing(engine::Callback<> then);  // closes the window, and then calls `then`
    Transitions& _transitions;
    ui::WindowsController& _windows;
    items::Items& _items;
    Data _data;
};

}  // namespace shop
