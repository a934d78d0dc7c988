#pragma once
// The fair of the new year: a garland for the raft and a hook, paid with what hangs on the tree. Nothing opens it.

#include "engine/core/Global.h"
#include "game/app/save/SavedRecord.h"
#include "game/items/table/Ingredient.h"
#include "game/offers/missing/OfferWindow.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AddItemGroup;
struct RemoveItem;
}  // namespace app
namespace engine {
class Clock;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
class UISimpleCell;
struct TryRemoveItems;
}  // namespace items
namespace ui {
class WindowsController;
}

namespace offers {

ENUM(NewYearItems, CraftTab, Skin, Hook)  // the window's three buttons

struct NewYearSettings final : engine::Trackable {
    std::string UidItem = "NewYearBall";   // what is paid with
    int CostButton2 = 0, CostButton3 = 0;  // skin and hook
    FIELDS(UidItem, CostButton2, CostButton3)
};

struct PurchasedNewYearItems {
    std::vector<bool> Items = std::vector<bool>(3);
    FIELDS(Items)
    bool operator==(const PurchasedNewYearItems&) const = default;
};

// --- The garland ---

struct NewYearSkinInitializer final : engine::Implements<> {
    static inline engine::Global<bool> NewYearSkin{false, engine::Renew::WithScene};
    explicit NewYearSkinInitializer(const app::SavedRecord<PurchasedNewYearItems, "purchased.newyear.items">& bought);
};

// Chooses between the everyday and the festive look of its object.
class NewYearConstructionChanger final : public engine::Component {
public:
    FIELDS(_ordinary, _newYear)

private:
    void Awake() override;
    engine::Ref<engine::SceneObject> _ordinary, _newYear;
};

// --- The fair ---

class NewYearWindowView final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _buttons, _purchased, _infos, _prices, _time)
    void Listen(engine::Callback<NewYearItems> onButton, engine::Callback<int> onInfo, engine::Callback<> onClose);
    void SetPurchased(const std::vector<bool>& items);
    void SetTexts(const std::string& timeLeft, int skinPrice, int hookPrice);

private:
    std::vector<engine::Ref<ui::UISimpleButton>> _buttons;
    std::vector<engine::Ref<engine::SceneObject>> _purchased;  // marks over the buttons
    std::vector<engine::Ref<ui::UISimpleButton>> _infos;
    std::vector<engine::Ref<engine::Text>> _prices;
    engine::Ref<engine::Text> _time;
};

struct NewYearWindowManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<PurchasedNewYearItems, "purchased.newyear.items"> _bought;
    const NewYearSettings& _settings;
    const engine::Clock& _clock;
    framework::LocalizationManager& _localization;
    items::TryRemoveItems& _tryRemoveItems;
    app::RemoveItem& _removeItem;
    app::AddItemGroup& _addItemGroup;
    ads::AnalyticsRaft& _analytics;
    ui::WindowsController& _windows;
};

class NewYearWindowManager final : public engine::Extends<ui::WindowManager<NewYearWindowView>>,
                                   NewYearWindowManagerNeeds {
public:
    NewYearWindowManager(NewYearWindowView* view, NewYearWindowManagerNeeds needs)
        : Extends(view), NewYearWindowManagerNeeds(std::move(needs)) {}
    void Show() override;
    void Listen() override;

private:
    void OnButton(NewYearItems item);
    void Buy(NewYearItems item, int price, const std::string& placement);
    void OnPaid(NewYearItems item, int price, const std::string& placement);
    std::string TimeLeft() const;
};

// --- What it explains ---

class NewYearInfoWindowView final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _entries)
    void ShowEntry(int index);  // counted from 1

private:
    std::vector<engine::Ref<engine::SceneObject>> _entries;
};

class NewYearInfoWindowManager final
    : public engine::Extends<ui::WindowManager<NewYearInfoWindowView>, ui::IPopUp, ui::IOpen<int>> {
public:
    explicit NewYearInfoWindowManager(NewYearInfoWindowView* view) : Extends(view) {}
    void Open(int index) override { _index = index; }
    void Listen() override;

private:
    int _index = 1;
};

// --- More of what is paid with, for money ---

class NewYearItemPurchaseView final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _cells, _buttons, _prices)
    void Set(const std::vector<items::Ingredient>& things, const std::vector<std::string>& costs,
             const items::Items& table);
    void Listen(engine::Callback<int> onButton, engine::Callback<> onClose);

private:
    std::vector<engine::Ref<items::UISimpleCell>> _cells;
    std::vector<engine::Ref<ui::UISimpleButton>> _buttons;
    std::vector<engine::Ref<engine::Text>> _prices;
};

struct NewYearItemPurchaseValue {
    std::vector<std::string> Costs;
    std::vector<items::Ingredient> Items;
    engine::Callback<int> OnButtons;
};

class NewYearItemPurchaseManager final : public engine::Extends<ui::WindowManager<NewYearItemPurchaseView>, ui::IPopUp,
                                                                ui::IOpen<NewYearItemPurchaseValue>> {
public:
    NewYearItemPurchaseManager(NewYearItemPurchaseView* view, const items::Items& items)
        : Extends(view), _items(items) {}
    void Open(NewYearItemPurchaseValue value) override { _value = std::move(value); }
    void Listen() override;

private:
    const items::Items& _items;
    NewYearItemPurchaseValue _value;
};

}  // namespace offers
