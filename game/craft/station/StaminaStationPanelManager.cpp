#include "game/craft/station/StaminaStationPanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/input/Touches.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/craft/station/AvailabilityStationRecipe.h"
#include "game/craft/station/EffectsForItem.h"
#include "game/craft/station/StaminaStationPanelView.h"
#include "game/craft/station/StationRecipeModifier.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersProxy.h"
#include "game/items/table/Items.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/stations/model/QuestStationsHelper.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/windows/StationRecipeSignals.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/OpenedSignals.h"

#include <algorithm>

namespace craft {

using stations::StationRecipe;

namespace {

std::vector<items::Ingredient> Times(std::vector<items::Ingredient> ingredients, int quantity) {
    for (items::Ingredient& each : ingredients) each.Amount *= quantity;
    return ingredients;
}

}  // namespace

StaminaStationPanelManager::StaminaStationPanelManager(StaminaStationPanelView* view,
                                                       StaminaStationPanelManagerNeeds needs)
    : Extends(view), StaminaStationPanelManagerNeeds(needs) {
    _recipeSelect.Listen(this, &StaminaStationPanelManager::OnRecipeSelect);
    _recipeReset.Listen(this, &StaminaStationPanelManager::OnRecipeReset);
    _levelUp.Listen(this, [this](int) {
        if (_instance) SetRecipeNow();
    });
}

// --- Open and closed ---

void StaminaStationPanelManager::Attach(engine::Transform& parent) {
    PanelManager::Attach(parent);
    _instance = _stationManager.Current;
    SetRecipeNow();
}
void StaminaStationPanelManager::Detach() {
    PanelManager::Detach();
    if (_instance) Announce(false);
    _instance = nullptr;
}
void StaminaStationPanelManager::Listen() {
    _view->Listen({this, [this] { OnCraft(1); }}, {this, [this] { OnCraft(_maxCraftQuantity); }});
    _stamina.ListenChangeStamina({this, &StaminaStationPanelManager::OnStrength});
    ShowLack();
    if (_instance) _questStationsHelper.OpenStation(_instance->Name());
}
void StaminaStationPanelManager::Unlisten() {
    PanelManager::Unlisten();
    _stamina.UnListenChangeStamina({this, &StaminaStationPanelManager::OnStrength});
}

// --- The chosen recipe ---

void StaminaStationPanelManager::OnRecipeSelect(const StationRecipe& recipe) {
    const stations::StationInstance* station = _stationManager.Current;
    if (!station || station->Kind() != Uid()) return;
    _currentRecipe = &recipe;
    if (_instance) SetRecipeNow();
    _questStationsHelper.OpenRecipe(recipe.Uid);
    Announce(true);
}
void StaminaStationPanelManager::OnRecipeReset() {
    _currentRecipe = nullptr;
    if (!_instance) return;
    SetRecipeNow();
    _questStationsHelper.ResetRecipe();
}
void StaminaStationPanelManager::Announce(bool shown) {  // guides hear which recipe is shown
    if (_currentRecipe) _windowOpened.Fire("StaminaStationPanelView_" + _currentRecipe->Uid, shown);
}

void StaminaStationPanelManager::SetRecipeNow() {
    if (!_instance || !_currentRecipe) return _view->ResetRecipe();
    const StationRecipe& recipe = *_currentRecipe;
    const bool isOpen = !_availability.GetTypeRecipeBlocked(*_instance, recipe);
    _maxCraftQuantity = GetMaxCraft(recipe);
    _view->ShowRecipe(recipe.Uid, isOpen)
        .Set(recipe, _playerBackpacksManager.GetForWork(), _effectsForItem.GetEffects(recipe.Result.front().Thing.Uid));
    _view->SetEnergyAmount(recipe.Duration, _maxCraftQuantity);
    ShowLack();
    if (!isOpen) ShowWhyNot(recipe);
}
void StaminaStationPanelManager::ShowLack() {
    if (!_instance || !_currentRecipe) return;
    const std::string many = GetLack(*_currentRecipe, _maxCraftQuantity);
    _view->SetLack(GetLack(*_currentRecipe, 1),
                   many.empty() ? "" : engine::Format("x{0}\n{1}", _maxCraftQuantity, many));
}
void StaminaStationPanelManager::OnStrength(StaminaGetValue) { ShowLack(); }
std::string StaminaStationPanelManager::GetLack(const StationRecipe& recipe, int quantity) const {
    if (IsInventoryFull(recipe, quantity)) return _localization.Get("Station.LacksPlace");
    if (recipe.RecipeType == StationRecipe::Type::Free) return "";
    const std::vector<items::Ingredient> needs = Times(recipe.Consume, quantity);
    const bool hasAll =
        _stamina.GetCurrent() >= recipe.Duration * quantity && _playerBackpacksManager.GetForWork().HasAll(needs);
    return hasAll ? "" : _localization.Get(_playerBackpacksManager.LackText(needs));
}
void StaminaStationPanelManager::ShowWhyNot(const StationRecipe& recipe) {
    const auto reasons = _availability.GetReasonsRecipeBlocked(*_instance, recipe);
    const items::Ingredient& product = recipe.Result.front();
    if (!std::ranges::count(reasons, RecipeCloseReason::NotFoundInWorld)) {
        if (product.Item) _view->ShowHowToMake(*product.Item);
    } else if (const items::Item* note = _items.Get("Recipe_" + product.Thing.Uid)) {
        _view->ShowWhereToFind(*note);
    } else {
        engine::LogError("nobody can find the recipe for " + product.Thing.Uid);
    }
}

// --- Made ---

int StaminaStationPanelManager::GetMaxCraft(const StationRecipe& recipe) const {
    const items::Item* product = recipe.Result.front().Item;
    int quantity = product && product->StackSize >= MAX_CRAFT ? MAX_CRAFT : 1;
    while (quantity > 1 && IsInventoryFull(recipe, quantity)) --quantity;
    return quantity;
}
bool StaminaStationPanelManager::IsInventoryFull(const StationRecipe& recipe, int quantity) const {
    const bool isFree = recipe.RecipeType == StationRecipe::Type::Free;
    const items::Ingredient& product = recipe.Result.front();
    return _playerBackpacksManager.GetInventoryWithBags().RoomFor(
               product.Thing, isFree ? std::vector<items::Ingredient>() : Times(recipe.Consume, quantity)) <
           product.Amount * quantity;
}

void StaminaStationPanelManager::OnCraft(int quantity) {
    if (!_instance || !_currentRecipe || _availability.GetTypeRecipeBlocked(*_instance, *_currentRecipe)) return;
    const StationRecipe& recipe = *_currentRecipe;
    if (IsInventoryFull(recipe, quantity)) {
        _view->ShowInventoryFullHint();
        return _alertsShow.Fire("InventoryFull");
    }
    const std::string station = _instance->Name();
    if (recipe.RecipeType == StationRecipe::Type::Free) return OnCook(station, recipe, quantity);
    std::vector<items::Ingredient> needed = Times(recipe.Consume, quantity);
    const std::string stamina = "CraftStamina";
    needed.insert(needed.begin(),
                  {.Thing = stamina, .Item = _items.Get(stamina), .Amount = recipe.Duration * quantity});
    _tryRemoveItems.Fire({.Ingredients = std::move(needed),
                          .From = &_playerBackpacksManager.GetForWork(),
                          .OnEnough = {this, [this, station, &recipe, quantity] { OnCook(station, recipe, quantity); }},
                          .Placement = "res_recipe_" + recipe.Uid,
                          .RecipeUid = recipe.Uid,
                          .StaminaStationRecipeWindow = true});
}

void StaminaStationPanelManager::OnCook(const std::string& station, const StationRecipe& recipe, int quantity) {
    StationRecipe made = StationRecipeModifier::Modify(station, recipe, _random);
    const items::Ingredient& product = made.Result.front();
    if (recipe.RecipeType != StationRecipe::Type::Free) {
        // If the product only fits once its ingredients are gone, both change places in one step.
        if (_playerBackpacksManager.GetInventoryWithBags().RoomFor(product.Thing, {}) <
            recipe.Result.front().Amount * quantity)
            made.Consume = recipe.Consume;
        _analyticsRaft.SpendStamina(recipe.Uid, quantity);
        if (const int stamina = GetStaminaToSpend(station, recipe.Duration * quantity)) _stamina.Spend(stamina);
        _containersProxy.RemoveItems(Times(made.Consume, quantity), _playerBackpacksManager.GetForWork(), station,
                                     recipe.Uid);
    }
    items::AddItemData data{.Items = {product.Thing.Uid, product.Amount * quantity, 0, product.Rare},
                            .Placement = "stamina_station",
                            .IfNotEnoughPlaceThenSendToMail = true};  // there may be twice as many
    _addItemGroup.Fire(data);

    if (_instance) {
        _view->ShowSlotHint(product.Amount * quantity, product.Item ? product.Item->Icon : "",
                            _localization.Get(product.Thing.Uid, "Name"));
        SetRecipeNow();
        // Who has made his last by a double click doesn't mean to pay for more.
        if (!GetLack(recipe, quantity).empty()) _view->GetWorld().Get<engine::Touches>().RestSpot(0.7);
    }
    _questStationsHelper.Cook(station, recipe.Uid, quantity);
    _questStationsHelper.TakeReady(station, recipe.Uid, quantity);
    _addExperience.Fire(player::ExpType::Craft);
    _analyticsRaft.OnCraftResources(product.Thing.Uid);
}

// A skilled player spends none now and then.
int StaminaStationPanelManager::GetStaminaToSpend(const std::string& station, int amount) const {
    using player::SkillEffectsManager, player::SkillEffectType;
    float share = 1;
    if (station == "Laboratory")
        share = SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::Chemistry);
    if (station == "Workshop" || station == "AdvancedWorkshop")
        share = SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::Smithy);
    return engine::RoundToInt(share * 100) > _random.Int(0, 100) ? amount : 0;
}

}  // namespace craft

SERVICE(craft::StaminaStationPanelManager)
