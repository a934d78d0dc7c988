/*
 * Drives a panel that switches between a list of recipes and the station working on the chosen
 * one. Begin wires the buttons and picks the side to show, EverySecond moves the timer, and
 * Refresh follows changes in what is stored. A choice goes to the station's Work, and the panel is
 * then drawn from its Manufacture. OnRecipes clears the input before the list opens, so
 * ingredients of the old recipe don't remain under a new one.
 */
#include "game/stations/timed/ManufactureManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/timed/StationWork.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace stations {

// --- The view ---

void UIRecipieCell::Set(const StationRecipe& recipe, const std::string& name, bool canCreate) {
    // The recipe must have at least one result, as front() of an empty list is undefined.
    const items::Item* product = recipe.Result.front().Item;
    ui::UISupport::SetSprite(_recipieIcon.Get(), product ? product->Icon : "");
    _recipieLable->SetText(name);
    for (std::size_t i = 0; i < _resources.size(); ++i) {
        // Icons without an ingredient get none; ingredients beyond the number of icons aren't
        // shown.
        const items::Item* need = i < recipe.Consume.size() ? recipe.Consume[i].Item : nullptr;
        ui::UISupport::SetSprite(_resources[i].Get(), need ? need->Icon : "");
    }
    CanCreate(canCreate);
}
void UIRecipieCell::CanCreate(bool can) { _blockedSprite->SetActive(!can); }
void UIRecipieCell::Listen(engine::Callback<> onClick) { _button->Listen(std::move(onClick)); }
void UIRecipieCell::Unlisten() { _button->Unlisten(); }

void UIManufacturePanel::ListenRecipes(engine::Callback<> onRecipes, engine::Callback<int> onRecipe) {
    _reciepts->Listen(std::move(onRecipes));
    for (int i = 0; i < static_cast<int>(_recipies.size()); ++i) _recipies[i]->Listen({this, [=] { onRecipe(i); }});
}
void UIManufacturePanel::Unlisten() {
    _reciepts->Unlisten();
    for (const auto& recipe : _recipies) recipe->Unlisten();
    UIStationAbstractPanel::Unlisten();
}
bool UIManufacturePanel::RecipieWindowOpen() const { return _recipiesPanel->Active(); }
void UIManufacturePanel::ShowRecipes(bool show) { _recipiesPanel->SetActive(show), _stationPanel->SetActive(!show); }
void UIManufacturePanel::OpenCraftWindow(const StationRecipe* recipe) {
    ShowRecipes(false);
    UIStationAbstractPanel::OpenCraftWindow(recipe);
    if (recipe) Expect(Side::Output, recipe->Result);
}
void UIManufacturePanel::SetRecipes(const std::vector<StationRecipe>& recipes, const items::StackContainer& inventory,
                                    const framework::LocalizationManager& localization) {
    // Cells without a recipe are hidden, and recipes beyond the number of cells don't appear.
    for (std::size_t i = 0; i < _recipies.size(); ++i) {
        _recipies[i]->Object().SetActive(i < recipes.size());
        if (i >= recipes.size()) continue;
        _recipies[i]->Set(recipes[i], localization.Get(recipes[i].Result.front().Thing.Uid, "Name"),
                          inventory.HasAll(recipes[i].Consume));
    }
}
void UIManufacturePanel::Set(std::int64_t seconds, float left) {
    _timer->SetText(Format(seconds));
    _progress->SetValue(left);
}
void UIManufacturePanel::ShowRecipiesButton(bool show) { _reciepts->Object().SetActive(show); }

// --- Its manager ---

void ManufactureManager::Begin() {
    _view->Listen({this,
                   [this] {
                       TakeAll();
                       _statisticsInc.Fire("interface.backpack.collectall");
                   }},
                  {this, &ManufactureManager::OnSpeedUp});
    _view->ListenRecipes({this, &ManufactureManager::OnRecipes}, {this, &ManufactureManager::OnRecieptSelect});
    if (_instance->Work->IsEmpty())
        _view->OpenRecipiesPanel();
    else
        _view->OpenCraftWindow(_instance->Manufacture->Recipe);
}
void ManufactureManager::EverySecond() {
    const IManufacture& engine = *_instance->Manufacture;
    _view->ShowButtonSpeedUp(engine.RecipeIsActual() && _advertise.IsVideoReady());
    // The slider shows what is left: with 45 of 60 seconds done, Percentage is 0.75 and it gets
    // 0.25.
    if (engine.Recipe) _view->Set(engine.Estimated(), 1 - engine.Percentage());
}
void ManufactureManager::Refresh() {
    StationStorageManager::Refresh();
    // Goes by the same check as OnRecipes, which does nothing while made things wait.
    _view->ShowRecipiesButton(!HasMade());
    // Whether a recipe can be made depends on the backpack and its bags, so an open list is filled
    // anew each time; a hidden one is skipped.
    if (_view->RecipieWindowOpen())
        _view->SetRecipes(_instance->Recipes(), _backpacks.GetInventoryWithBags(), _localization);
}

// Each cell is for one of the ingredients.
bool ManufactureManager::Takes(int cell, const items::CellContent& offered) const {
    // With ingredients A and B, cell 0 takes just A and cell 1 just B. Cells past the ingredients
    // take nothing, nor does any cell while no recipe is chosen.
    const StationRecipe* recipe = _instance->Manufacture->Recipe;
    return recipe && offered.Thing && cell < static_cast<int>(recipe->Consume.size()) &&
           recipe->Consume[cell].Thing == offered.Thing->Uid;
}
// For a station named "Oven" and the item "Clay" this counts "Oven.Input.Clay".
void ManufactureManager::OnPut(const std::string& item) { _statisticsInc.Fire(_instance->Name() + ".Input." + item); }

// The list opens once everything is back in the backpack.
void ManufactureManager::OnRecipes() {
    if (HasMade()) return;
    const items::StackContainer& inventory = _backpacks.GetInventoryWithBags();
    for (items::Cell& cell : Input()->Cells()) {
        if (!cell.Thing) continue;
        // A stack goes back whole or not at all. The first that doesn't fit ends the attempt:
        // earlier ones stay in the backpack, this and later ones in the input, and the list stays
        // shut. Moved is still called, as some may have gone.
        if (!inventory.IsEnoughSpace(cell.Thing->Uid, cell.Quantity)) return Moved(*Input());
        inventory.Put(cell.Thing->Uid, cell.Quantity);
        // Comes last, since Put reads the thing and its quantity from this cell.
        cell.Reset();
    }
    _view->OpenRecipiesPanel();
    Moved(*Input());
}
void ManufactureManager::OnRecieptSelect(int recipe) {
    // Has to come first, as the window is opened with the recipe that stands afterwards.
    _instance->Work->SetRecipe(recipe);
    _view->OpenCraftWindow(_instance->Manufacture->Recipe);
    Refresh();
}
void ManufactureManager::OnSpeedUp() {
    // Without a recipe, or with too few ingredients for a batch, no video is started.
    if (!_instance->Manufacture->RecipeIsActual()) return;
    _advertise.ShowVideo("craft", {this, [this] {
                                       // By the end of the video there may be no station here any
                                       // more.
                                       if (!_instance) return;
                                       // The time left is read when the video ends, so seconds
                                       // worked meanwhile aren't counted twice: at 45 of 60 it is
                                       // 15.
                                       _instance->Work->SpeedUp(static_cast<int>(_instance->Manufacture->Estimated()));
                                       _analytics.Event("station.boost", {{"name", _instance->Name()}});
                                   }});
}

}  // namespace stations

COMPONENT(stations::UIRecipieCell)
COMPONENT(stations::UIManufacturePanel)
SERVICE(stations::ManufactureManager)
