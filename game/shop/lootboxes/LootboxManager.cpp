#include "game/shop/lootboxes/LootboxManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/framework/localization/Localization.h"
#include "game/items/cells/ResultSlots.h"
#include "game/items/table/Item.h"
#include "game/shop/lootboxes/LootboxBuyManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>

namespace shop {

class AdvancedShopPurchasePopupManager;

// --- The window ---

void LootboxWindow::Listen(engine::Callback<> open, engine::Callback<> buy, const engine::Callback<>& close) {
    _openButton->Listen(std::move(open)), _buyButton->Listen(std::move(buy)), _closeButton->Listen(close);
    ListenClose(close);
}
void LootboxWindow::Unlisten() { _openButton->Unlisten(), _buyButton->Unlisten(), _closeButton->Unlisten(); }

void LootboxWindow::SetBox(const LootboxData& data) {
    _header->SetText(data.Name);
    ui::UISupport::SetSprite(_icon.Get(), data.Icon);
    _buyButton->Object().SetActive(!data.IsFree);
    ShowAllSlots(0);
    for (std::size_t i = 0; i < _slots.size(); ++i) {
        items::UIHideSlot& slot = *_slots[i];
        if (i >= data.Box.Items.size() || !data.Box.Items[i].IsAvailable) {
            slot.SetBorder(LootBoxItemEntry::OrdinaryIcon);
            slot.Set(std::string(), 0, -1);
            continue;
        }
        const LootBoxItemEntry& prize = data.Box.Items[i];
        slot.SetBorder(prize.Icon);
        slot.Set(*data.Things[i], prize.Count > 1 ? prize.Count : 0, prize.Rare);
    }
}
void LootboxWindow::SetCount(int count) {
    _count->SetText(count > 0 ? engine::ToText(count) : "");
    _openButton->Object().SetActive(count > 0);
    _grey->SetActive(count <= 0);
}
void LootboxWindow::SetLocked(bool locked) { _locker->SetActive(locked); }

void LootboxWindow::ShowAllSlots(float seconds) {
    for (const auto& slot : _slots) slot->SetAlpha(seconds, 1);
}
void LootboxWindow::EffectVictoria(std::vector<int> prizes, engine::Callback<> onEnd) {
    constexpr float pause = 0.25f;  // between two
    std::vector<int> others;
    for (int i = 0; i < static_cast<int>(_slots.size()); ++i)
        if (!std::ranges::count(prizes, i)) others.push_back(i);
    _random->Shuffle(others);
    float delay = 0;
    for (const int each : others) {
        _later->In(this, delay, [this, each] { _slots[each]->SetAlpha(0.5f, 0.15f); });
        delay += pause;
    }
    _later->In(this, delay, [this, prizes] {
        for (const int each : prizes) _slots[each]->ScaleImage(0.25f, 1.35f);
    });
    _later->In(this, delay + 0.35f, [this, prizes] {
        for (const int each : prizes) _slots[each]->ScaleImage(0.5f, 1);
    });
    _later->In(this, delay + 1, [this, onEnd = std::move(onEnd)] {
        ShowAllSlots(0.5f);
        onEnd();
    });
}

// --- Its logic ---

LootboxManagerTransitions::LootboxManagerTransitions(ui::WindowsController& windows)
    : LootBoxBuyManager(windows.Window<LootboxBuyManager, LootboxBuyValue>()),
      PurchasePopup(windows.Window<AdvancedShopPurchasePopupManager, AdvancedShopPurchasePopupValue>()) {}

void LootboxManager::Open(LootboxManagerValue value) {
    _value = std::move(value);
    _wasOpened = false;
    _view->SetBox(_value.LootboxData);
    _view->SetLocked(false);
}
void LootboxManager::Listen() {
    const engine::Callback<> buy(this, [this] {
        _transitions.LootBoxBuyManager.Fire({_value.LootboxData.IapUid, _value.Placement});
    });
    _view->Listen({this, &LootboxManager::OnOpen}, buy, {this, &LootboxManager::OnClose});
    _view->SetCount(Count());
}
int LootboxManager::Count() const {
    const int mine = _mailManager.GetLootboxCount(_value.LootboxData.IapUid);
    return _value.LootboxData.IsFree ? std::min(mine, _wasOpened ? 0 : 1) : mine;
}

// The box and its prizes change places in one frame. All that follows only shows it.
void LootboxManager::OnOpen() {
    if (Count() < 1) return;
    const LootboxData& data = _value.LootboxData;
    const std::vector<int> prizes =
        _randomize.try_emplace(data.IapUid, RandomIgnore(data.Box)).first->second.Draw(_random);
    if (prizes.empty()) return;
    for (const int each : prizes) {
        const LootBoxItemEntry& prize = data.Box.Items[each];
        _mailManager.PutMessage({.Item = prize.Name,
                                 .Quantity = prize.Count,
                                 .Placement = "Lootbox",
                                 .Rare = prize.Rare,
                                 .Stars = prize.Stars});
    }
    _mailManager.RemoveLootBox(data.IapUid);
    _wasOpened = true;
    data.OnOpen();

    _view->SetCount(Count());
    _view->SetLocked(true);
    _view->ListenClose({});  // until he has seen what he won
    _view->EffectVictoria(
        prizes, {this, [this, shown = prizes.front(), isAlone = prizes.size() == 1] { EndOpen(shown, isAlone); }});
}
void LootboxManager::EndOpen(int prize, bool isAlone) {
    const LootboxData& data = _value.LootboxData;
    const LootBoxItemEntry& won = data.Box.Items[prize];
    _view->SetLocked(false);
    if (!_view->Object().ActiveInScene()) return;
    _transitions.PurchasePopup.Fire(
        {.Type = AdvancedShopPurchasePopupType::Reward,
         .Icon = ui::UISupport::GetSprite(_world, isAlone ? data.Things[prize]->Icon : data.Icon),
         .Description = isAlone && won.Count > 1
                            ? engine::Format("{0} × {1}", won.Count, _localization.Get(won.Name, "Name"))
                            : "",
         .ItemUid = won.Name,
         .NeedShowcase = data.ShowcaseAfterOpen});
}

void LootboxManager::OnClose() {
    const auto onClose = _value.LootboxData.OnClose;
    CloseSelf();
    onClose(_wasOpened);
}

}  // namespace shop

COMPONENT(shop::LootboxWindow)
SERVICE(shop::LootboxManager)
SERVICE(shop::LootboxManagerTransitions)
TRAIT(shop::LootboxManager, ui::RequiredPauseSettings())
