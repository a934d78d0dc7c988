#include "game/craft/window/CraftInfoPanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/TypeName.h"
#include "engine/gui/Image.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/actions/body/Movement.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/craft/crafting/CraftCounterService.h"
#include "game/craft/crafting/CraftService.h"
#include "game/craft/crafting/VideoCraftSettings.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/recipes/RecipesVariantState.h"
#include "game/craft/study/IRecipeStudyService.h"
#include "game/craft/window/CraftInfoPanel.h"
#include "game/craft/window/OptionPicker.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/money/coins/ICoins.h"
#include "game/offers/missing/ThingsInDublons.h"
#include "game/player/figure/ISkinsDataService.h"
#include "game/player/figure/UIColorAtlas.h"
#include "game/player/levels/LevelSignals.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"

#include <algorithm>

namespace craft {

class RecipeStudyWindowManager;

CraftInfoPanelManager::CraftInfoPanelManager(CraftInfoPanel* view, CraftInfoPanelManagerNeeds needs)
    : Extends(view), CraftInfoPanelManagerNeeds(needs) {
    _recipesState.OnSelectRecipe().OnChange(this, [this](RecipeModel*) { Draw(); });
    _recipesVariantState.Selected().OnChange(this, [this](const SelectedVariant&) { Draw(); });
    _recipesState.OnRecipeUpdate().Listen(this, [this](RecipeModel& recipe) {
        if (&recipe == _recipeModel.Get()) Draw();
    });
    _levelUp.Listen(this, [this](int) { Draw(); });
    _happened.Listen(this, [this](const std::string& key, int) {
        if (key == "craft.item." + _seen->For) _seen->For.clear(), _seen.Save();
    });
}

void CraftInfoPanelManager::Attach(engine::Transform& parent) {
    PanelManager::Attach(parent);
    _isAttached = true;
    Draw();
}
void CraftInfoPanelManager::Detach() {
    PanelManager::Detach();
    if (std::exchange(_isAttached, false)) Announce(nullptr);
}
void CraftInfoPanelManager::Listen() {
    _view->Listen({.Craft = {this, &CraftInfoPanelManager::OnCraft},
                   .Dublon = {this, &CraftInfoPanelManager::OnDublonCraft},
                   .Video = {this, &CraftInfoPanelManager::OnVideoCraft},
                   .Study = {this, &CraftInfoPanelManager::OnStudy},
                   .Option = {this, [this](int index) { _recipesVariantState.SelectVariant(index); }}});
    _statisticsAdd.Fire("window.craft.open", 1);
}

// --- What is chosen ---

void CraftInfoPanelManager::Draw() {
    if (!_isAttached || !_view->Object().ActiveInScene()) return;  // another window may lie over it
    if (const SelectedVariant& selected = *_recipesVariantState.Selected()) return DrawVariant(selected);
    if (RecipeModel* recipe = _recipesState.SelectedRecipe()) return DrawRecipe(*recipe);
    _view->ShowChooseRecipe();
    Announce(nullptr);
}

void CraftInfoPanelManager::DrawRecipe(RecipeModel& recipe) {
    const items::Recipe& row = *recipe.DbValue;
    const std::string& item = row.Result.Thing.Uid;
    const auto requirements = NeedsOf(recipe);
    CraftRecipeInfoPanel& info = _view->ShowRecipe(recipe.Uid);
    info.Set(item + ".Name", item + ".Description", row.Result);
    info.SetRequirements(requirements);
    info.ShowStats(row.Type == "Decorative" ? &row.Result : nullptr);
    info.SetOptions({}, 0);
    info.ItemImage().Object().SetActive(false);
    DrawButtons(recipe, requirements);
    Announce(&recipe);
    _statisticsAdd.Fire("craft.recipe." + recipe.Uid, 1);
}

void CraftInfoPanelManager::DrawVariant(const SelectedVariant& selected) {
    RecipeModel& recipe = *selected.Variant();
    const std::string& base = selected.BaseRecipe->Uid;
    const items::Ingredient& result = recipe.DbValue->Result;
    const auto requirements = NeedsOf(recipe);
    std::vector<OptionValue> options;
    for (const RecipeModel* variant : *selected.Variants) {
        const player::SkinValue* skin = _skinsDataService.TryGetSkin(variant->Uid);
        const bool isColored = skin && skin->Type == player::ESkinType::Color;
        options.push_back({.IsBlocked = skin && !variant->IsStudied,
                           .IconColor = isColored ? skin->UiIconColor : engine::Color::White(),
                           .IsEmpty = !isColored,
                           .IsAttention = skin && variant->IsAttentionRequired});
    }
    CraftRecipeInfoPanel& info = _view->ShowRecipe(base);
    info.Set(base + ".Name", base + ".Description", result);
    info.SetRequirements(requirements);
    info.ShowStats(nullptr);
    info.SetOptions(options, selected.CurrIdx);

    const player::SkinValue* skin = _skinsDataService.TryGetSkin(recipe.Uid);
    ui::UIColorAtlas::SpriteMaterial paint;
    const bool isPainted = skin && _uiColorAtlas.TryGet(_world, skin->Icon, paint);
    info.ItemImage().Object().SetActive(isPainted);
    if (isPainted) {
        info.ItemImage().SetSprite(paint.Sprite);
        info.ItemImage().SetMaterial(paint.Material);
    }
    DrawButtons(recipe, requirements);
    Announce(&recipe);
}

std::vector<RequirementValue> CraftInfoPanelManager::NeedsOf(const RecipeModel& recipe) const {
    if (Util::IsTutorialFreeBuild(recipe.DbValue->Result.Thing.Uid)) return {};
    return _craftCounterService.ResolveRequirements(recipe);
}

// Guides hear which recipe is shown.
void CraftInfoPanelManager::Announce(RecipeModel* recipe) {
    auto tell = [this](const RecipeModel& each, bool shown) {
        _windowOpened.Fire("Craft.Ui.InfoPanel.CraftInfoPanel_" + Util::GetBaseUid(each.Uid), shown);
    };
    if (_recipeModel) tell(*_recipeModel, false);
    if (recipe != _recipeModel.Get()) _asked = 0;
    _recipeModel = recipe;
    if (recipe) tell(*recipe, true);
}

// --- What can be done about it ---

CraftBlock CraftInfoPanelManager::BlockFor(const RecipeModel& recipe, bool isFree, bool isEnough) const {
    if (!isFree) {
        if (recipe.DbValue->IsComingSoon) return CraftBlock::ComingSoon;
        if (!recipe.IsAvailable) return CraftBlock::Tutorial;
        const app::PlayerJson* player = _playerManager.GetPlayerJson();
        if (!recipe.IsLvlEnough((player ? player->Level : 0) + 1)) return CraftBlock::Level;
        if (!recipe.IsStudied) return isEnough ? CraftBlock::None : CraftBlock::NotStudied;
        const bool isOnLand =
            !world::MapLocationManager::IsBaseNow && _movement->IsOutRaftNow() && world::RecallManager::OnSurface;
        if (recipe.OnlyForLocation && !isOnLand) return CraftBlock::Location;
    }
    // Pieces are placed on the home raft, also those that cost nothing.
    const items::Item* result = recipe.DbValue->Result.Item;
    const bool isForRaft = (result && result->Kind == items::ThingClass::Build) || (recipe.OnlyForIsland && !isFree);
    const bool isOffRaft = _movement->IsOutRaftNow() || world::MapLocationManager::IsFtueNow ||
                           _raft->ActiveRaft() != world::ERaftType::Island;
    return isForRaft && isOffRaft ? CraftBlock::Island : CraftBlock::None;
}

bool CraftInfoPanelManager::CanPayWithDublons(const items::Recipe& recipe) const {
    const auto& things = recipe.Ingredients();
    const bool wantsCoins = std::ranges::any_of(
        things, [](const items::Ingredient& each) { return each.Item && each.Item->Kind == items::ThingClass::Coins; });
    return recipe.Uid != "Turret.Gatling" && !things.empty() && !wantsCoins &&
           !app::BlockMechanicsService::IsBlocked(app::EMechanic::HardCurrencyCraft) &&
           _thingsInDublons.IsEnough(things);  // in spite of its name: something is missing
}

void CraftInfoPanelManager::DrawButtons(const RecipeModel& recipe, const std::vector<RequirementValue>& requirements) {
    const items::Recipe& row = *recipe.DbValue;
    const bool isFree = Util::IsTutorialFreeBuild(row.Result.Thing.Uid), isEnough = Util::IsEnough(requirements);
    CraftInfoPanel::Buttons buttons;
    if (!recipe.IsStudied && !isFree) {
        buttons.Study = isEnough;
    } else {
        buttons.Craft = isEnough && !(_resting == &row && IsSingle(row));
        buttons.CraftDisabled = !buttons.Craft;
        if (!isFree && CanPayWithDublons(row)) {
            const int price = _thingsInDublons.GetCost(row.Ingredients());
            buttons.Video =
                _advertiseShow.IsVideoReady() && _coins.GetRuby() < price &&
                price <= _videoCraftSettings.MaxRubiesNeedForShow() &&
                _thingsInDublons.GetFullCost(row.Ingredients()) >= _videoCraftSettings.TotalRubyPriceForAvailable();
            if (!buttons.Video) buttons.Dublons = price;
        }
    }
    _view->ShowButtons(buttons);
    _view->ShowBlock(BlockFor(recipe, isFree, isEnough), row.Level);
}

// --- Done ---

// Such as an axe. Nobody wants two at once: he presses again before he has read that it is there.
bool CraftInfoPanelManager::IsSingle(const items::Recipe& recipe) {
    return recipe.Result.Item && !recipe.Result.Item->Stackable();
}
bool CraftInfoPanelManager::IsResting() const { return _recipeModel && _resting == _recipeModel->DbValue; }

void CraftInfoPanelManager::OnCraft() {
    constexpr double doubleClick = 0.25;  // seconds; that means one
    const double now = _world.GetClock().Real();
    if (IsResting()) return void(_asked += now > _pressedAt + doubleClick);
    _pressedAt = now;
    Make();
}
void CraftInfoPanelManager::Make() {
    if (!_recipeModel) return;
    const items::Recipe& recipe = *_recipeModel->DbValue;
    _craftService.CraftForIngredients(recipe, {this, [this, &recipe] { OnSuccessItemCraft(recipe); }},
                                      {this, &CraftInfoPanelManager::OnNoSpace});
}
void CraftInfoPanelManager::OnDublonCraft() {
    if (!_recipeModel || IsResting()) return;
    const items::Recipe& recipe = *_recipeModel->DbValue;
    const engine::Callback<> craft(this, [this, &recipe] {
        _craftService.CraftForHardCurrency(recipe, {this, [this, &recipe] { OnSuccessItemCraft(recipe); }},
                                           {this, &CraftInfoPanelManager::OnNoSpace});
    });
    if (!_thingsInDublons.IsDublonsEnough(recipe.Ingredients())) return craft();  // which offers more of them
    _windowsController.Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>().Fire(
        {.Uid = _backpacks.HasMoreInChests(recipe.Ingredients()) ? "SpendOrFetch" : "SpendDublons", .OnYes = craft});
}
void CraftInfoPanelManager::OnVideoCraft() {
    if (!_recipeModel || IsResting()) return;
    const items::Recipe& recipe = *_recipeModel->DbValue;
    if (!_craftService.HasRoomFor(recipe)) return OnNoSpace();
    const engine::Callback<> craft(this, [this, &recipe] {
        _craftService.CraftForVideo(recipe, {this, [this, &recipe] { OnSuccessItemCraft(recipe); }},
                                    {this, &CraftInfoPanelManager::OnNoSpace});
    });
    const std::string& thing = recipe.Result.Thing.Uid;
    if (_seen->For == thing) return craft();
    _advertiseShow.ShowVideo("craft", {this, [this, craft, &thing] {
                                           _seen->For = thing, _seen.Save();
                                           craft();
                                       }});
}

void CraftInfoPanelManager::OnSuccessItemCraft(const items::Recipe& recipe) {
    _resting = &recipe;
    Draw();
    if (_isAttached)
        _view->ShowHint(std::max(recipe.Result.Amount, 1), recipe.Icon,
                        _localization.Get(recipe.Result.Thing.Uid, "Name"), *CraftState::IsHardCurrencyCraft);
    constexpr double toRead = 2;  // seconds
    const auto end = [this, &recipe] {
        if (_resting == &recipe) EndRest();
    };
    _later.In(this, IsSingle(recipe) ? toRead : TIME_FOR_CRAFT, end, engine::Timing::Real);
    _statisticsAdd.Fire("craft.button.click", 1);
}
void CraftInfoPanelManager::EndRest() {
    _resting = nullptr;
    Draw();
    if (_asked == 0 || !_recipeModel) return;
    const bool isEnough = Util::IsEnough(NeedsOf(*_recipeModel));
    _asked = isEnough ? _asked - 1 : 0;
    if (isEnough) Make();
}
void CraftInfoPanelManager::OnNoSpace() {
    _asked = 0;
    Draw();
    if (_isAttached) _view->ShowInventoryFull();
}

void CraftInfoPanelManager::OnStudy() {
    if (!_recipeModel) return;
    RecipeModel& recipe = *_recipeModel;
    _recipeStudyService.Study(recipe);
    if (recipe.IsStudied) _windowsController.Window<RecipeStudyWindowManager, RecipeModel*>().Fire(&recipe);
}

}  // namespace craft

SERVICE(craft::CraftInfoPanelManager)
