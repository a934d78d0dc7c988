#pragma once
// Sells the experience that a skill still asks for.

#include "game/player/levels/ExpBuyOpenData.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace engine {
class Text;
class World;
}  // namespace engine
namespace framework {
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace shop {
class IAPsDataBase;
class MarketProxy;
}  // namespace shop
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace player {

class ExperienceManager;

class ExpBuyWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _closeButton, _buyButton, _cost, _descr, _plusExpText)
    void Listen(const engine::Callback<>& close, engine::Callback<> buy);
    void Unlisten() override;
    void Set(const std::string& experience, const std::string& level, const std::string& price);

private:
    engine::Ref<ui::UISimpleButton> _closeButton, _buyButton;
    engine::Ref<engine::Text> _cost, _descr, _plusExpText;
};

struct ExpBuyWindowManagerNeeds {
    using FromContainer = void;
    shop::MarketProxy& _marketProxy;
    shop::IAPsDataBase& _iaPsData;
    ExperienceManager& _expManager;
    framework::LocalizationManager& _localization;
    framework::IDataService& _dataService;
    ui::WindowsController& _windows;
    engine::World& _world;
};

class ExpBuyWindowManager final
    : public engine::Extends<ui::WindowManager<ExpBuyWindowView>, ui::IPopUp, ui::IOpen<ExpBuyOpenData>>,
      ExpBuyWindowManagerNeeds {
public:
    ExpBuyWindowManager(ExpBuyWindowView* view, ExpBuyWindowManagerNeeds needs)
        : Extends(view), ExpBuyWindowManagerNeeds(needs) {}
    void Open(ExpBuyOpenData data) override;
    void Listen() override;
    // The first product that covers so much experience; or empty.
    static std::string GetIapUid(const shop::IAPsDataBase& products, int experience);

private:
    void OnBuy();
    void OnBuyComplete(bool isPaid, const ExpBuyOpenData& data);
    ExpBuyOpenData _data;
    std::string _iapUid;
};

}  // namespace player
