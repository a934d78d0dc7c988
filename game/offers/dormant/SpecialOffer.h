#pragma once
// Two offers, the second once the first is bought. Nobody starts them yet: SpecialOfferStarter::Run does.

#include "game/app/save/SavedRecord.h"
#include "game/offers/missing/OfferWindow.h"
#include "game/ui/windows/Panels.h"

#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace engine {
class Clock;
class Later;
}  // namespace engine
namespace items {
class UISimpleCell;
}
namespace menus {
struct IGameLaunchCounterState;
}
namespace building {
class ReplaceSignals;
}
namespace ui {
class Shading;
class WindowPauseSystem;
class WindowsController;
}  // namespace ui

namespace offers {

class OfferSales;

// How one of the two offers looks.
class SpecialOfferViewSetter final : public engine::Component {
public:
    FIELDS(_buy, _no, _moneyInOffer, _cells)
    void SetData(const shop::AdvancedShopHelper& products, const std::string& uid);
    void Listen(engine::Callback<> onBuy, engine::Callback<> onClose);

private:
    engine::Ref<shop::VerticalShopSlotButtons> _buy;
    engine::Ref<ui::UISimpleButton> _no;
    engine::Ref<engine::Text> _moneyInOffer;  // dublons
    std::vector<engine::Ref<items::UISimpleCell>> _cells;
};

class UISpecialOffer final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _views)
    SpecialOfferViewSetter& Show(int index);  // this offer alone
    using OfferWindow::Show;

private:
    std::vector<engine::Ref<SpecialOfferViewSetter>> _views;
};

class SpecialOfferIconPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _icon, _button)
    void SetIcon(std::shared_ptr<engine::Sprite> icon);
    ui::UISimpleButton& Button() const { return *_button; }

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::UISimpleButton> _button;
};

class SpecialOfferIconManager final : public engine::Extends<ui::PanelManager<SpecialOfferIconPanel>> {
public:
    explicit SpecialOfferIconManager(SpecialOfferIconPanel* view) : Extends(view) {}
    std::string Uid() const override { return "SpecialOfferIcon"; }
    void Listen() override;
    void Unlisten() override;
    void ListenButton(std::shared_ptr<engine::Sprite> icon, engine::Callback<> onClick);  // hidden without an icon

private:
    engine::Callback<> _onClick;
};

// A day on which the window opened by itself.
struct SpecialOfferDate {
    int Day = 0, Month = 0;
    FIELDS(Day, Month)
    bool operator==(const SpecialOfferDate&) const = default;
};
struct DailyShow {
    std::vector<SpecialOfferDate> Days;
    FIELDS(Days)
    bool operator==(const DailyShow&) const = default;
};

struct SpecialOfferStarterNeeds {
    using FromContainer = void;
    app::SavedRecord<DailyShow, "daily.specialoffer"> _shown;
    framework::IDataService& _dataService;
    const engine::Clock& _clock;
    engine::Later& _later;
    const shop::AdvancedShopHelper& _products;
    menus::IGameLaunchCounterState& _launches;
    building::ReplaceSignals& _replaceSignals;
    ui::WindowsController& _windows;
    const ui::WindowPauseSystem& _pause;
    const ui::Shading* _shading;
    SpecialOfferIconManager& _icon;
};

class SpecialOfferStarter final : public engine::Implements<>, SpecialOfferStarterNeeds {
public:
    static constexpr int AMOUNT_SPECIAL_OFFERS = 2, MAX_DAY_SHOW = 10;
    static constexpr const char* OFFER_PURCHASED_COUNT = "specialoffer.purchased.count";
    static const std::string& ProductOf(int index);

    explicit SpecialOfferStarter(SpecialOfferStarterNeeds needs) : SpecialOfferStarterNeeds(std::move(needs)) {}
    void Run();       // in a while its icon comes, and once a day the window
    void BuyOffer();  // one was bought: the next follows

private:
    int Bought() const;
    bool CanShow() const;
    bool CanOpenByItself() const;
    void ShowButton();
    void Open();
    void OpenOnceThereIsRoom();  // waits for windows, pauses and a dark screen to end
};

struct SpecialOfferManagerNeeds {
    using FromContainer = void;
    const shop::AdvancedShopHelper& _products;
    OfferSales& _sales;
    ads::AnalyticsRaft& _analytics;
    SpecialOfferStarter& _starter;
};

class SpecialOfferManager final : public engine::Extends<ui::WindowManager<UISpecialOffer>, ui::IOpen<int /*index*/>>,
                                  SpecialOfferManagerNeeds {
public:
    SpecialOfferManager(UISpecialOffer* view, SpecialOfferManagerNeeds needs)
        : Extends(view), SpecialOfferManagerNeeds(needs) {}
    void Open(int index) override { _index = index; }
    void Listen() override;

private:
    int _index = 0;
};

}  // namespace offers
