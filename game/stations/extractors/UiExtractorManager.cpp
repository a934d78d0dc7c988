/*
 * Drives the panel of the current extractor. Listen picks the extractor, fills the whole view and
 * connects the buttons; from then on Tick repeats only the part that changes with time. Player
 * actions go through ExtractorManager or a purchase signal and then refresh what they touched.
 * Answers to purchases and upgrades can come late, so they check the extractor again before they
 * act.
 */
#include "game/stations/extractors/UiExtractorManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/backpack/DragInventoryManagerExtendable.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/markers/map/MarkerBehaviorSettings.h"
#include "game/stations/extractors/ExtractorInstance.h"
#include "game/stations/extractors/ExtractorManager.h"
#include "game/stations/extractors/ExtractorSettings.h"

#include <algorithm>

namespace stations {

// The current extractor has to be chosen before this runs; without one nothing is connected and
// _isOpen stays false. SetView comes before the buttons are connected, so they find their products
// in place.
void UiExtractorManager::Listen() {
    _instance = _extractorManager.CurrentInstance();
    if (!_instance) return;
    _isOpen = true;
    // Lets the next Tick refresh at once, whatever the previous opening left here.
    _nextRefresh = 0;
    SetView();
    _view->Listen({.Products = {.OnOpenCell = {this, &UiExtractorManager::OnOpenCell},
                                .OnTakeAll = {this, &UiExtractorManager::OnTakeAll}},
                   .OnOpenUpgrade = {this, [this] { _view->SetUpgrade(true); }},
                   .OnUpgrade = {this, &UiExtractorManager::OnUpgrade},
                   .OnCloseUpgrade = {this, [this] { _view->SetUpgrade(false); }}});
}
void UiExtractorManager::Unlisten() {
    // Listen may have returned early, and a second call may follow the first; the base is told
    // only if there is something to disconnect.
    if (std::exchange(_isOpen, false)) Extends::Unlisten();
}
void UiExtractorManager::Detach() {
    // The upgrade page would otherwise still be open the next time, since Listen doesn't reset it.
    _view->SetUpgrade(false);
    Extends::Detach();
}
void UiExtractorManager::Tick() {
    // The extractor may vanish while its panel is open, so the reference is tested on each tick.
    if (!_isOpen || !_instance || _clock.Real() < _nextRefresh) return;
    _nextRefresh = _clock.Real() + 1;
    Refresh();
}

// --- What it shows ---

std::vector<ExtractorProductValue*> UiExtractorManager::Shown() const {
    std::vector<ExtractorProductValue*> shown;
    // Goes by the order of the model, not of the saved products, so every caller gets the same
    // product at the same index.
    for (const ExtractorProduct& each : _instance->Model.Products)
        if (auto* product = _instance->GetProduct(each.Item.Uid); product && product->Sources > 0)
            shown.push_back(product);
    // Only ever shortens the list: with 4 products and 3 views the last one is dropped, and
    // SetView can index the views without a check.
    shown.resize(std::min(shown.size(), _view->Products().size()));
    return shown;
}
void UiExtractorManager::SetView() {
    const auto shown = Shown();
    _view->SetImages(_instance->Model.BgImage);
    _view->ShowProducts(shown.size());
    for (std::size_t i = 0; i < shown.size(); ++i) {
        // Each product shown must list at least one compatible resource, as front() has no
        // fallback.
        const std::string& source = _instance->Model.GetProduct(shown[i]->Uid)->CompatibleResources.front();
        const auto sign = _markers.TryGet("Resource", source);
        // A missing sign is logged and leaves the icon's name empty; the rest of the header is
        // still set.
        if (!sign) engine::LogError("[UiExtractorManager] No sign for " + source);
        ProductionView& view = *_view->Products()[i];
        view.Set(shown[i]->Uid, _items.Get(shown[i]->Uid)->Icon);
        view.SetHeader(sign ? sign->Sprite : "", shown[i]->Sources, _settings.Efficiency(shown[i]->Sources));
    }
    RefreshUpgrade();
    Refresh();
}
void UiExtractorManager::Refresh() {
    const std::int64_t now = _ticks.GetTick();
    for (ExtractorProductValue* product : Shown()) {
        const int stack = _instance->Model.GetProduct(product->Uid)->ProductionStack;
        // A period that is already over counts as 0 left rather than as a negative time.
        const std::int64_t left = std::max<std::int64_t>(product->ProductionEndTick - now, 0);
        // At least 1, as it divides below.
        const std::int64_t period =
            std::max<std::int64_t>(product->ProductionEndTick - product->ProductionStartTick, 1);
        std::array<ProductionCell::Shown, 3> cells;
        // Starts as false for a product that isn't producing, so none of its cells is highlighted.
        bool isFilling = product->Producing;  // the first that has room
        for (std::size_t i = 0; i < cells.size(); ++i) {
            const ExtractorCell& cell = *product->Cells.List()[i];
            cells[i] = {.Locked = cell.Locked, .Amount = cell.ItemAmount, .Stack = stack};
            // Skips locked and full cells. With a stack of 10 and cells of 10, locked and 4, the
            // third one is active.
            if (!isFilling || cell.Locked || cell.ItemAmount >= stack) continue;
            isFilling = false;
            cells[i].IsActive = true;
            // With 250 ticks left of 1000 this gives 0.75.
            cells[i].Progress = 1 - static_cast<float>(left) / static_cast<float>(period);
            cells[i].TimeLeft = framework::TimeUtil::GetHMSOfTicks(left);
        }
        _view->Of(product->Uid)->Refresh(product->HasAny(), cells);
    }
}
// Tick doesn't call this, so an action that changes the level or the backpack has to.
void UiExtractorManager::RefreshUpgrade() {
    const int level = _instance->Level();
    _view->SetName(engine::Upper(engine::Format("{0}. {1}", _localization.Get(_instance->Name(), "Name"),
                                                _localization.GetText("Crafting.Level", level))));
    const ExtractorUpgrade* next = _instance->GetNextUpgrade();
    _view->SetUpgradeBlock(next);
    // After the last level there are no rows or price to fill in; the block has just been switched
    // off.
    if (!next) return;
    std::vector<UiExtractorView::PeriodRow> periods;
    for (const ExtractorProductValue* product : Shown())
        periods.push_back({.Icon = _items.Get(product->Uid)->Icon,
                           .Before = _extractorManager.GetCurrentProductionTime(product->Uid, level),
                           .After = _extractorManager.GetCurrentProductionTime(product->Uid, level + 1)});
    _view->SetNextLevel(periods, next->Ingredients, _backpacks);
}

// --- What the player does ---

void UiExtractorManager::OnOpenCell(const std::string& product, EProductionCellType type) {
    // Product and cell type go into the watch key after the extractor's Uid, which keeps the count
    // of each cell apart from the others.
    const std::string cell = product + "." + engine::ToText(type);
    _cellPurchase.Fire({.WindowType = items::VideoOrDublonsTypeWindow::OpenStationCell,
                        .WatchKey = "extractor_extension" + _instance->Uid + "." + cell,
                        .MaxWatchVideo = type == EProductionCellType::Video ? _settings.VideoAmount : 0,
                        .CostHard = _settings.RubyCost,
                        .OnBuy = {this,
                                  [this, product, type, instance = _instance] {
                                      if (instance) _extractorManager.UnlockCell(*instance, type, product);
                                      if (_isOpen) Refresh();
                                  }},
                        .Analytics = "extractor_extension"});
}
void UiExtractorManager::OnTakeAll(const std::string& product) {
    const int dug = _instance->GetProduct(product)->GetAll();
    const items::StackContainer& inventory = _backpacks.GetInventoryWithBags();
    // Takes no more than fits: with 12 dug and room for 5, 5 move over, 7 stay in the cells and
    // the hint appears.
    const int taken = std::min(dug, inventory.RoomFor(product, {}));
    if (taken > 0) inventory.Put(product, taken);
    _extractorManager.Remove(product, taken);
    if (taken < dug) _view->Of(product)->ShowInventoryFull();
    const std::string location = engine::ToText(*building::ExtendBuildManager::LocationBuildKey);
    _analytics.GetItem(engine::Format("Locations.{0}.{1}", location, _instance->Name()), product, taken);
    _statisticsAdd.Fire("item.collect.extractor." + product, taken);
    Refresh();
    // The load just taken may be an ingredient of the next level, so the price is shown anew.
    RefreshUpgrade();
    if (taken > 0) _itemsRefresh.Fire();  // last, as it may end a quest, which closes this window
}
void UiExtractorManager::OnUpgrade() {
    const ExtractorUpgrade* next = _instance->GetNextUpgrade();
    if (!next) return;
    // The level travels with the request, so that the answer can tell whether it still applies.
    _tryRemoveItems.Fire({.Ingredients = next->Ingredients,
                          .OnEnough = {this, [this, level = next->Level] { OnEnoughIngredients(level); }},
                          .Placement = "buy.ingridients.upgrade",
                          .RecipeUid = engine::Format("button.upgrade.{0}.{1}", _instance->Name(), next->Level)});
}
void UiExtractorManager::OnEnoughIngredients(int level) {
    // If level 2 was asked for and is already reached, 2 + 1 isn't 2 and no second upgrade
    // follows.
    if (!_instance || _instance->Level() + 1 != level) return;  // it was improved meanwhile
    _extractorManager.UpgradeCurrent();
    // The price has left the backpack, which is shown beside the extractor.
    _inventory.Refresh();
    _view->SetUpgrade(false);
    RefreshUpgrade();
    Refresh();
}

}  // namespace stations

SERVICE(stations::UiExtractorManager)
