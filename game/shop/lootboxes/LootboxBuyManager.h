#pragma once
// Sells a loot box in packs, for money. What is bought waits in the mail.

#include "game/shop/market/IAPsDataBase.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace player {
class WatchBuyButton;
}
namespace ui {
class UISimpleButton;
}

namespace shop {

class AdvancedShopManager;
class MailManager;
class MarketProxy;

struct LootboxBuyValue {
    std::string IapUid;  // of any pack, or of the kind
    std::string Placement;
};

// One pack: "Tin.5".
struct LootboxBuyData {
    std::string Uid;
    int Count = 0;
    std::string Text, Cost, Icon;  // "5 tins", "$1.99"
};

class LootboxBuyWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _header, _close, _buttons)
    void Listen(const engine::Callback<int>& buy, const engine::Callback<>& close);
    void Unlisten() override;
    void SetBoxes(const std::string& header, const std::vector<LootboxBuyData>& packs);

private:
    engine::Ref<engine::Text> _header;
    engine::Ref<ui::UISimpleButton> _close;
    std::vector<engine::Ref<player::WatchBuyButton>> _buttons;
};

struct LootboxBuyManagerNeeds {
    using FromContainer = void;
    IAPsDataBase& _iaPsData;
    MarketProxy& _marketProxy;
    MailManager& _mailManager;
    AdvancedShopManager& _advancedShopManager;
    framework::LocalizationManager& _localization;
};

class LootboxBuyManager final
    : public engine::Extends<ui::WindowManager<LootboxBuyWindow>, ui::IPopUp, ui::IOpen<LootboxBuyValue>>,
      LootboxBuyManagerNeeds {
public:
    LootboxBuyManager(LootboxBuyWindow* view, LootboxBuyManagerNeeds needs)
        : Extends(view), LootboxBuyManagerNeeds(needs) {}
    void Open(LootboxBuyValue value) override;
    void Listen() override;

    std::vector<LootboxBuyData> GetData(const std::string& uid) const;  // the packs, in the table's order
    void Buy(const LootboxBuyData& pack, const std::string& placement);

private:
    LootboxBuyValue _value;
};

}  // namespace shop
