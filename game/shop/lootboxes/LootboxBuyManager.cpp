#include "game/shop/lootboxes/LootboxBuyManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/player/death/WatchBuyManager.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/market/MarketProxy.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {

void LootboxBuyWindow::Listen(const engine::Callback<int>& buy, const engine::Callback<>& close) {
    for (std::size_t i = 0; i < _buttons.size(); ++i) _buttons[i]->Listen(buy, static_cast<int>(i));
    _close->Listen(close);
    ListenClose(close);
}
void LootboxBuyWindow::Unlisten() {
    for (const auto& button : _buttons) button->Unlisten();
    _close->Unlisten();
}
void LootboxBuyWindow::SetBoxes(const std::string& header, const std::vector<LootboxBuyData>& packs) {
    _header->SetText(header);
    for (std::size_t i = 0; i < _buttons.size(); ++i) {
        _buttons[i]->Object().SetActive(i < packs.size());
        if (i < packs.size()) _buttons[i]->Set(packs[i].Text, packs[i].Cost, packs[i].Icon);
    }
}

std::vector<LootboxBuyData> LootboxBuyManager::GetData(const std::string& uid) const {
    std::vector<LootboxBuyData> packs;
    for (const IAPItem* each : _iaPsData.GetLootBoxes(uid)) {
        const std::string count = each->Uid.substr(each->Uid.find('.') + 1);
        packs.push_back({.Uid = each->Uid,
                         .Count = each->Rewards.empty() ? 0 : each->Rewards.front().Amount,
                         .Text = count + " " + _localization.Get("LootboxBuy", count),
                         .Cost = _marketProxy.Price(each->Uid),
                         .Icon = each->Icon});
    }
    return packs;
}

void LootboxBuyManager::Open(LootboxBuyValue value) {
    _value = std::move(value);
    _view->SetBoxes(_localization.Get(MailManager::GetLootboxHeader(_value.IapUid), "Name"), GetData(_value.IapUid));
}
void LootboxBuyManager::Listen() {
    _view->Listen({this, [this](int index) { Buy(GetData(_value.IapUid).at(index), _value.Placement); }},
                  {this, [this] { CloseSelf(); }});
}

void LootboxBuyManager::Buy(const LootboxBuyData& pack, const std::string& placement) {
    _marketProxy.Buy(pack.Uid,
                     {this,
                      [this, pack](const Goods&, Response response) {
                          if (!MarketResponse::IsSuccess(response))
                              return _advancedShopManager.ShowUnsuccessfulWindow(response);
                          _mailManager.PutLootbox(pack.Uid, pack.Count);
                          _advancedShopManager.ShowSimpleRewardPurchasePopup(pack.Text, pack.Icon, "", false, {});
                      }},
                     placement);
}

}  // namespace shop

COMPONENT(shop::LootboxBuyWindow)
SERVICE(shop::LootboxBuyManager)
TRAIT(shop::LootboxBuyManager, ui::RequiredPauseSettings())
