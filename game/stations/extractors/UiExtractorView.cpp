/*
 * Puts the values it is given into the widgets of the extractor panel and passes button presses
 * on. The panel hands its actions to each product, which adds its own id and the type of the cell
 * before calling them. Nothing is decided here about amounts or prices; the controller sets the
 * products first and then refreshes their cells. Products, cells and upgrade rows are matched by
 * their position in the lists.
 */
#include "game/stations/extractors/UiExtractorView.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/backpack/InventoryFullHint.h"
#include "game/stations/upgrades/UpgradeStationManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace stations {

// --- A cell ---

void ProductionCell::SetProduct(const std::string& icon) { ui::UISupport::SetSprite(_icon.Get(), icon); }
void ProductionCell::Set(const Shown& shown) {
    // Kept for the button, which asks for it when pressed.
    _isLocked = shown.Locked;
    _lockedState->SetActive(shown.Locked), _unlockedState->SetActive(!shown.Locked);
    _amount->SetText(engine::Format("{0}/{1}", shown.Amount, shown.Stack));
    // A cell that isn't active arrives with progress 0 and an empty time, so the widgets below are
    // cleared too.
    _highlight->SetActive(shown.IsActive), _timer->SetActive(shown.IsActive);
    _progress->SetFillAmount(shown.Progress);
    _timeRemaining->SetText(shown.TimeLeft);
}
void ProductionCell::Listen(engine::Callback<> onOpen) {
    if (!_button) return;  // the first is always open
    // The lock is checked at the press and not when connecting, as the cell may be opened while
    // the panel listens.
    _button->Listen({this, [this, onOpen = std::move(onOpen)] {
                         if (_isLocked) onOpen();
                     }});
}
void ProductionCell::Unlisten() {
    if (_button) _button->Unlisten();
}

// --- A product ---

void ProductionView::Set(const std::string& product, const std::string& icon) {
    // Button presses and Of go by this id, so it has to be set before either is used.
    _id = product;
    for (const auto& cell : _cells) cell->SetProduct(icon);
}
void ProductionView::SetHeader(const std::string& sourceIcon, int sources, int efficiency) {
    ui::UISupport::SetSprite(_sourceIcon.Get(), sourceIcon);
    _sourceAmount->SetText(engine::Format("x{0}", sources));
    _efficiency->SetText(engine::Format("{0}%", efficiency));
}
void ProductionView::Refresh(bool hasAny, const std::array<ProductionCell::Shown, 3>& cells) {
    _claimButton->Set(hasAny);
    // The view needs at least three cells; at() throws if there are fewer.
    for (std::size_t i = 0; i < cells.size(); ++i) _cells.at(i)->Set(cells[i]);
}
void ProductionView::ShowInventoryFull() { _inventoryFull->Show(); }
void ProductionView::Listen(const Actions& actions) {
    // The position becomes the type, so the cells must stand in the order of EProductionCellType.
    // The id is read at the press and thus follows a later Set.
    for (std::size_t i = 0; i < _cells.size(); ++i)
        _cells[i]->Listen(
            {this, [this, open = actions.OnOpenCell, type = static_cast<EProductionCellType>(i)] { open(_id, type); }});
    _claimButton->Listen({this, [this, take = actions.OnTakeAll] { take(_id); }});
}
void ProductionView::Unlisten() {
    for (const auto& cell : _cells) cell->Unlisten();
    _claimButton->Unlisten();
}

// --- The panel ---

void UpgradeView::Set(const std::string& icon, const std::string& timeBefore, const std::string& timeAfter) {
    ui::UISupport::SetSprite(_productIcon.Get(), icon);
    _timerBefore->SetText(timeBefore), _timerAfter->SetText(timeAfter);
}

void UiExtractorView::Listen(const Actions& actions) {
    for (const auto& product : _products) product->Listen(actions.Products);
    _openUpgradeButton->Listen(actions.OnOpenUpgrade);
    _next->Listen(actions.OnUpgrade), _closeUpgradeButton->Listen(actions.OnCloseUpgrade);
}
void UiExtractorView::Unlisten() {
    for (const auto& product : _products) product->Unlisten();
    _openUpgradeButton->Unlisten(), _next->Unlisten(), _closeUpgradeButton->Unlisten();
}
void UiExtractorView::SetName(const std::string& name) { _name->SetText(name); }
void UiExtractorView::SetImages(const std::string& image) {
    ui::UISupport::SetSprite(_blankImage.Get(), image);
    ui::UISupport::SetSprite(_upgradeImage.Get(), image);
}
void UiExtractorView::SetUpgradeBlock(bool on) {
    // Exactly one of the two blocks is visible.
    _upgradeBlockActive->SetActive(on), _upgradeBlockInactive->SetActive(!on);
}
// The upgrade page and the products take turns; showing one hides the other.
void UiExtractorView::SetUpgrade(bool on) { _next->Object().SetActive(on), _fullProductionBlock->SetActive(!on); }
void UiExtractorView::SetNextLevel(const std::vector<PeriodRow>& periods,
                                   const std::vector<items::Ingredient>& ingredients,
                                   const items::PlayerBackpacksManager& his) {
    // Rows without a period are hidden, and periods beyond the last row are left out.
    for (std::size_t i = 0; i < _upgrades.size(); ++i) {
        _upgrades[i]->Object().SetActive(i < periods.size());
        if (i < periods.size()) _upgrades[i]->Set(periods[i].Icon, periods[i].Before, periods[i].After);
    }
    // Gets the backpacks along with the price, so the two can be compared.
    _next->SetIngredients(ingredients, his);
}
// The first ones stay visible: with 2 of 3, the third is hidden and the picture appears.
void UiExtractorView::ShowProducts(std::size_t count) {
    for (std::size_t i = 0; i < _products.size(); ++i) _products[i]->Object().SetActive(i < count);
    _blankBlock->SetActive(count < _products.size());
}
// Hidden products keep their old id, but those shown come first and are found before them. Gives
// null for an unknown product.
ProductionView* UiExtractorView::Of(const std::string& product) const {
    for (const auto& each : _products)
        if (each->Id() == product) return each.Get();
    return nullptr;
}

}  // namespace stations

COMPONENT(stations::ProductionCell)
COMPONENT(stations::ProductionView)
COMPONENT(stations::UpgradeView)
COMPONENT(stations::UiExtractorView)
