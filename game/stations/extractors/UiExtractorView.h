#pragma once
#include "game/stations/extractors/EProductionCellType.h"
#include "game/ui/windows/Panels.h"

#include <array>
#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace items {
class InventoryFullHint;
class PlayerBackpacksManager;
struct Ingredient;
}  // namespace items
namespace ui {
class UISimpleButton;
class UISwitchButton2;
}  // namespace ui

namespace stations {

class UIUpgradeStationPanel;

// A cell of an extractor: locked, or with what lies in it. The one that is being filled shows how long that takes.
class ProductionCell final : public engine::Component {
public:
    FIELDS(_lockedState, _unlockedState, _highlight, _progress, _icon, _amount, _timer, _timeRemaining, _button)
    struct Shown {
        bool Locked = false;
        int Amount = 0, Stack = 0;
        bool IsActive = false;
        float Progress = 0;  // of its period
        std::string TimeLeft;
    };
    void SetProduct(const std::string& icon);
    void Set(const Shown& shown);
    void Listen(engine::Callback<> onOpen);  // nothing happens once it is open
    void Unlisten();

private:
    engine::Ref<engine::SceneObject> _lockedState, _unlockedState, _highlight, _timer;
    engine::Ref<engine::Image> _progress, _icon;
    engine::Ref<engine::Text> _amount, _timeRemaining;
    engine::Ref<ui::UISimpleButton> _button;
    bool _isLocked = false;
};

// One product: its source, how well it is dug, and its cells.
class ProductionView final : public engine::Component {
public:
    FIELDS(_sourceIcon, _sourceAmount, _efficiency, _cells, _claimButton, _inventoryFull)
    struct Actions {
        engine::Callback<const std::string& /*product*/, EProductionCellType> OnOpenCell;
        engine::Callback<const std::string& /*product*/> OnTakeAll;
    };
    const std::string& Id() const { return _id; }
    void Set(const std::string& product, const std::string& icon);
    void SetHeader(const std::string& sourceIcon, int sources, int efficiency);
    void Refresh(bool hasAny, const std::array<ProductionCell::Shown, 3>& cells);
    void ShowInventoryFull();
    void Listen(const Actions& actions);
    void Unlisten();

private:
    std::string _id;  // its product
    engine::Ref<engine::Image> _sourceIcon;
    engine::Ref<engine::Text> _sourceAmount, _efficiency;
    std::vector<engine::Ref<ProductionCell>> _cells;  // free, video, ruby
    engine::Ref<ui::UISwitchButton2> _claimButton;
    engine::Ref<items::InventoryFullHint> _inventoryFull;
};

// How long a product takes now, and with the next level.
class UpgradeView final : public engine::Component {
public:
    FIELDS(_productIcon, _timerBefore, _timerAfter)
    void Set(const std::string& icon, const std::string& timeBefore, const std::string& timeAfter);

private:
    engine::Ref<engine::Image> _productIcon;
    engine::Ref<engine::Text> _timerBefore, _timerAfter;
};

class UiExtractorView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _name, _fullProductionBlock, _products, _blankBlock, _blankImage,
                 _upgradeBlockActive, _upgradeBlockInactive, _openUpgradeButton, _next, _upgradeImage, _upgrades,
                 _closeUpgradeButton)
    struct Actions {
        ProductionView::Actions Products;
        engine::Callback<> OnOpenUpgrade, OnUpgrade, OnCloseUpgrade;
    };
    struct PeriodRow {
        std::string Icon, Before, After;
    };
    void Listen(const Actions& actions);
    void Unlisten() override;

    void SetName(const std::string& name);
    void SetImages(const std::string& image);
    void SetUpgradeBlock(bool on);  // there is a next level
    void SetUpgrade(bool on);       // its page, instead of the products'
    void SetNextLevel(const std::vector<PeriodRow>& periods, const std::vector<items::Ingredient>& ingredients,
                      const items::PlayerBackpacksManager& his);
    void ShowProducts(std::size_t count);  // a picture fills the place of the others
    const std::vector<engine::Ref<ProductionView>>& Products() const { return _products; }
    ProductionView* Of(const std::string& product) const;

private:
    engine::Ref<engine::Text> _name;
    engine::Ref<engine::SceneObject> _fullProductionBlock, _blankBlock, _upgradeBlockActive, _upgradeBlockInactive;
    std::vector<engine::Ref<ProductionView>> _products;
    engine::Ref<engine::Image> _blankImage, _upgradeImage;
    std::vector<engine::Ref<UpgradeView>> _upgrades;
    engine::Ref<UIUpgradeStationPanel> _next;  // its page
    engine::Ref<ui::UISimpleButton> _openUpgradeButton, _closeUpgradeButton;
};

}  // namespace stations
