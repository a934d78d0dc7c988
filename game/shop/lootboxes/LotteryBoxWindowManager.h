#pragma once
// The lucky barrel: a row of prizes, and a button that draws one of them. Each draw costs more than the one before.
// After the first the barrel rests; when that is over, it is full again.

#include "game/items/giving/ItemsForAdd.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <cstdint>
#include <string>
#include <vector>

namespace ads {
class AdvertiseShow;
}
namespace app {
struct AddItemGroup;
}
namespace engine {
class Text;
}
namespace framework {
class BaseTimeProvider;
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace items {
class ArtefactRaiseData;
class InventoryObserver;
class Items;
class UISimpleCell;
}  // namespace items
namespace loot {
class DropContainersData;
}
namespace stations {
class StationInstance;
class StationManager;
}  // namespace stations
namespace ui {
class UISimpleButton;
}

namespace shop {

class BoxSettings;

class UILotteryBoxWindow final : public ui::SlidingWindowPrefab {
public:
    static constexpr int Free = -1, Video = 0;
    FIELDS_AFTER(ui::SlidingWindowPrefab, _slots, _timerTxt, _timer, _ordinary, _close, _openFree, _openVideo, _open,
                 _cost, _pause, _pauseTime)
    void Listen(engine::Callback<> open, engine::Callback<> openVideo, const engine::Callback<>& close);
    void Unlisten() override;
    void SetPrizes(const std::vector<items::ItemForAdd>& prizes);
    void SetTimer(const std::string& left);  // empty: the barrel doesn't rest
    void SetCost(int cost);                  // or Free, or Video
    void SetPause(const std::string& left);
    void SetClose();  // nothing is left to draw

private:
    void ShowOnly(const engine::SceneObject* button);
    std::vector<engine::Ref<items::UISimpleCell>> _slots;
    engine::Ref<engine::SceneObject> _timerTxt, _ordinary, _pause;
    engine::Ref<engine::Text> _timer, _cost, _pauseTime;
    engine::Ref<ui::UISimpleButton> _close, _openFree, _openVideo, _open;
};

struct LotteryBoxWindowManagerNeeds {
    using FromContainer = void;
    stations::StationManager& _stationManager;
    BoxSettings& _boxSettings;
    loot::DropContainersData& _dropContainers;
    items::ArtefactRaiseData& _artefactRaiseData;
    items::Items& _items;
    app::AddItemGroup& _addItemGroup;
    items::InventoryObserver& _inventoryObserver;
    money::DublonSignals _dublonSignals;
    ads::AdvertiseShow& _advertiseShow;
    framework::BaseTimeProvider& _time;
    framework::IDataService& _dataService;
    ui::WindowsController& _windows;
};

class LotteryBoxWindowManager final : public engine::Extends<ui::WindowManager<UILotteryBoxWindow>, ui::IPopUp>,
                                      LotteryBoxWindowManagerNeeds {
public:
    LotteryBoxWindowManager(UILotteryBoxWindow* view, LotteryBoxWindowManagerNeeds needs)
        : Extends(view), LotteryBoxWindowManagerNeeds(needs) {}
    void Show() override;
    void Listen() override;
    void Unlisten() override;

private:
    // What the barrel remembers. Its seed tells all prizes and their order, so that no restart draws others.
    std::int64_t& Entry(const char* key) const;
    std::int64_t TicksToRefill() const;
    std::vector<items::ItemForAdd> GetPrizes() const;  // those that are left, the next one last
    std::vector<int> Costs() const;

    void Tick();
    void Refresh();
    void OnOpen();
    void OnOpenVideo();
    void Draw();
    engine::Ref<stations::StationInstance> _station;
    std::int64_t _pauseEndTime = 0;
    double _nextRefresh = 0;
};

struct PrizeForMainBox {
    items::ItemForAdd Prize;
    engine::Callback<bool /*he has had enough*/> OnClose;
};

class UIMainBoxPrizeOpen final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _again, _cell, _name)
    void Listen(const engine::Callback<>& close, engine::Callback<> again);
    void Unlisten() override;
    void Set(const items::ItemForAdd& prize, const std::string& name);

private:
    engine::Ref<ui::UISimpleButton> _close, _again;
    engine::Ref<items::UISimpleCell> _cell;
    engine::Ref<engine::Text> _name;
};

// Shows the prize that has come out of the barrel.
class MainBoxPrizeOpenManager final
    : public engine::Extends<ui::WindowManager<UIMainBoxPrizeOpen>, ui::IPopUp, ui::IOpen<PrizeForMainBox>> {
public:
    MainBoxPrizeOpenManager(UIMainBoxPrizeOpen* view, framework::LocalizationManager& localization)
        : Extends(view), _localization(localization) {}
    void Open(PrizeForMainBox value) override;
    void Listen() override;

private:
    framework::LocalizationManager& _localization;
    engine::Callback<bool> _onClose;
};

}  // namespace shop
