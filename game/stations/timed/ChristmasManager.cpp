#include "game/stations/timed/ChristmasManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Items.h"
#include "game/stations/model/StationInstance.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace stations {

// --- The tree and the view ---

void ChristmasTreeView::Show(int toy, bool on) {
    if (toy < static_cast<int>(_toys.size())) _toys[toy]->SetActive(on);
}

void UIChristmasPanel::ListenGifts(engine::Callback<> onTakeAndClose, engine::Callback<int> onOpen) {
    _takeGiftsAndClose->Listen(std::move(onTakeAndClose));
    for (int i = 0; i < static_cast<int>(_videoButtons.size()); ++i)
        _videoButtons[i]->Listen({this, [=] { onOpen(i); }});
}
void UIChristmasPanel::Unlisten() {
    _takeGiftsAndClose->Unlisten();
    for (const auto& button : _videoButtons) button->Unlisten();
    UIStationAbstractPanel::Unlisten();
}
void UIChristmasPanel::OpenCraftWindow(const StationRecipe* recipe) {
    _makeGiftsPanel->SetActive(true), _takeGiftsPanel->SetActive(false);
    UIStationAbstractPanel::OpenCraftWindow(recipe);
}
void UIChristmasPanel::OpenTakeGiftsWindow(int dublons, const std::vector<bool>& open) {
    _makeGiftsPanel->SetActive(false), _takeGiftsPanel->SetActive(true);
    _dublonsCount->SetText(engine::ToText(dublons));
    for (std::size_t i = 0; i < _videoButtons.size(); ++i) _videoButtons[i]->Object().SetActive(!open[i]);
}

// --- Its manager ---

void ChristmasManager::Begin() {
    _view->Listen({this, &ChristmasManager::OnCollect}, {});
    _view->ListenGifts({this, &ChristmasManager::OnTakeGiftAndClose}, {this, &ChristmasManager::OnOpenCell});
    _instance->Manufacture->Recipe = &_instance->Recipes().front();
    if (Output()->At(0).Thing)
        ShowGifts();
    else
        _view->OpenCraftWindow(_instance->Manufacture->Recipe);
}
bool ChristmasManager::Hangs(int toy) const {
    return Input()->At(toy).Quantity >= _instance->Recipes().front().Consume[toy].Amount;
}
void ChristmasManager::Refresh() {
    StationStorageManager::Refresh();
    if (auto* tree = _view->GetWorld().Find<ChristmasTreeView>())
        for (int i = 0; i < static_cast<int>(_instance->Recipes().front().Consume.size()); ++i) tree->Show(i, Hangs(i));
}
bool ChristmasManager::Takes(int cell, const items::CellContent& offered) const {
    const auto& toys = _instance->Recipes().front().Consume;
    return offered.Thing && cell < static_cast<int>(toys.size()) && toys[cell].Thing == offered.Thing->Uid;
}
bool ChristmasManager::IsOpen(int gift) const { return _instance->Entry("Cell" + std::to_string(gift))->Value == 1; }
void ChristmasManager::ShowGifts() {
    _view->OpenTakeGiftsWindow(static_cast<int>(_instance->Entry("Dublons")->Value), {IsOpen(0), IsOpen(1)});
}

void ChristmasManager::OnCollect() {
    const auto& toys = _instance->Recipes().front().Consume;
    for (int i = 0; i < static_cast<int>(toys.size()); ++i)
        if (!Hangs(i)) return;
    for (int i = 0; i < static_cast<int>(toys.size()); ++i) Input()->At(i).Remove(toys[i].Amount);
    for (const auto& [cell, least, below] : {std::tuple{0, 1, 5}, {1, 10, 20}})
        Output()->At(cell).Set(_items.Get(_random.Pick(_gifts.List)), _random.Int(least, below));
    _instance->Entry("Dublons")->Value = _random.Int(50, 150);
    ShowGifts();
    Moved(*Output());
}
void ChristmasManager::OnOpenCell(int gift) {
    _advertise.ShowVideo("christmas",
                         {this, [this, gift] {
                              if (!_instance) return;
                              _instance->Entry("Cell" + std::to_string(gift))->Value = 1;
                              _view->OpenGift(gift);
                              _analytics.Event("station.container.open", {{"containerindex", std::to_string(gift)}});
                          }});
}
// A gift that finds no room stays under the tree.
void ChristmasManager::OnTakeGiftAndClose() {
    const items::StackContainer& inventory = _backpacks.GetInventoryWithBags();
    for (int i = 0; i < 2; ++i) {
        items::Cell& gift = Output()->At(i);
        if (!gift.Thing || (i == 1 && !IsOpen(1)) || !inventory.IsEnoughSpace(gift.Thing->Uid, gift.Quantity)) continue;
        inventory.Put(gift.Thing->Uid, gift.Quantity);
        gift.Reset();
    }
    app::LongEntry& dublons = *_instance->Entry("Dublons");
    if (IsOpen(0) && dublons.Value > 0) {
        _dublons.DublonAdd.Fire(static_cast<int>(dublons.Value), "christmas");
        dublons.Value = 0;
    }
    for (const char* gift : {"Cell0", "Cell1"}) _instance->Entry(gift)->Value = 0;
    Moved(*Output());
    _backpackClose.Fire();
    _onBack.Fire();
}

}  // namespace stations

COMPONENT(stations::ChristmasTreeView)
COMPONENT(stations::UIChristmasPanel)
SERVICE(stations::ChristmasManager)
TABLE(stations::ChristmasGifts, "ChristmasGifts")
