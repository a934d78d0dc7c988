/*
 * Fills the pages about one item: its figures, where it is found, how it is made and what it goes
 * into. A page looks the item's uid up in the tables, then switches its rows or blocks on and off
 * to fit the answer. Rows that stand in the scene are reused, and the page of uses adds new ones
 * when they run out. The page on making picks a recipe first and derives conditions from it; these
 * decide whether the station is shown or just the ingredients.
 */
#include "game/items/descriptions/EncyclopediaTabs.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/craft/station/StaminaStationPanelView.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/descriptions/DescriptionBlocks.h"
#include "game/items/descriptions/GlobalMapDrop.h"
#include "game/items/table/Items.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/ICoins.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/Stations.h"
#include "game/ui/support/UISupport.h"
#include "game/world/places/GlobalMapLocationsData.h"

#include <algorithm>

namespace items {

void EncyclopediaMainTab::Set(const Item& item, int rare, int artefactUnique) {
    // Inactive blocks are searched too, or one that is switched off could not come back for an
    // item it fits.
    for (auto* block : Object().GetAllBelow<AbstractItemDescriptionBlock>(engine::Inactive::Include)) {
        block->Show(block->Fits(item));
        if (block->Fits(item)) block->Set({.ArtefactUnique = artefactUnique, .Rare = rare, .Item = &item});
    }
}

// --- Where to find it ---

void SimpleIconTextView::Set(const std::string& text, const std::string& icon, bool toUpper) {
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _name->SetText(toUpper ? engine::Upper(text) : text);
}
void SimpleIconTextView::SetBrownColor(bool brown) {
    // Channels run from 0 to 1, so the byte values are divided: 68 becomes about 0.27.
    _icon->SetColor(brown ? engine::Color{68 / 255.f, 58 / 255.f, 62 / 255.f, 1} : engine::Color{1, 1, 1, 1});
}

void EncyclopediaWhereFindTab::Set(const Item& item, int, int) {
    // The table gives a key, not a text. An empty key hides the line, whether or not there are
    // places.
    const std::string hint = _globalMapDrop->GetDescription(item.Uid.Uid);
    _descriptionText->Object().SetActive(!hint.empty());
    if (!hint.empty()) _descriptionText->SetText(_localization->Get(hint));

    const auto* places = _globalMapDrop->GetPlaces(item.Uid.Uid);
    // Null is what brings up the other block. An empty list would show this one with all rows off.
    _foundBlock->SetActive(places != nullptr);
    _notFoundBlock->SetActive(places == nullptr);
    if (!places) return;
    // The number of rows is fixed by the scene. With 5 rows, 3 places switch rows 3 and 4 off, and
    // of 7 places the first 5 are shown.
    const auto rows = Object().GetAllBelow<SimpleIconTextView>(engine::Inactive::Include);
    for (std::size_t i = 0; i < rows.size(); ++i) {
        rows[i]->Object().SetActive(i < places->size());
        if (i >= places->size()) continue;
        const WhereFindLocations& place = (*places)[i];
        const auto& models = _globalMap->Locations();
        const auto model = std::ranges::find(models, place.Location, &world::LocationModel::Uid);
        // A place that the map doesn't list still gets its row; its own uid then serves as the key
        // for the name.
        const bool isKnown = model != models.end();
        std::string name = _localization->Get(isKnown ? model->LocalizationKey : place.Location, "Name");
        // Compared in lower case, so the spelling in the table doesn't matter. It replaces the
        // name looked up above.
        if (engine::Lower(place.Location) == "everywhere") name = _localization->Get("Everywhere.Loc");
        // The place's own icon comes first, then the map's. isKnown keeps model from being read
        // when it is the end of the list. With neither icon the text stays empty, which picks the
        // "Map" sprite and the brown colour.
        const std::string picture = place.Icon.empty() && isKnown ? model->Icon : place.Icon;
        rows[i]->Set(name, picture.empty() ? "Map" : picture, true);
        // Called for white as well, since a reused row may still be brown from the last item.
        rows[i]->SetBrownColor(picture.empty());  // a sign is drawn in ink
    }
}

// --- How to make it ---

void EncyclopediaWhereCraftProhibit::Set(const EncyclopediaCraftProhibitCondition& condition) {
    _needTxt->SetText(condition.Need);
    _currentTxt->SetText(condition.Current);
    // What he has now matters while the condition fails; once it holds, _galka shows instead.
    _currentTxt->Object().SetActive(!condition.Ok);
    _galka->SetActive(condition.Ok);
}
void EncyclopediaWhereCraftProhibitBlock::Set(const std::vector<EncyclopediaCraftProhibitCondition>& conditions) {
    for (const auto& row : _prohibits) {
        // Rows are matched by Type, not by position. A recipe without a station brings the
        // player's condition alone, so a row for the station's level goes off.
        const auto its = std::ranges::find(conditions, row->Type, &EncyclopediaCraftProhibitCondition::Type);
        row->Object().SetActive(its != conditions.end());
        if (its != conditions.end()) row->Set(*its);
    }
}

void EncyclopediaWhereCraftAllowBlock::Set(const stations::Station& station, const stations::StationRecipe& recipe) {
    // This switches both the time and the stamina block on, so the choice between them has to come
    // after it.
    ShowStation(true);
    _stationName->SetText(_localization->Get(station.Uid, "Name"));
    ui::UISupport::SetSprite(_stationIcon.Get(), station.Icon);
    ShowIngredients(recipe.Consume);
    // Duration has two readings: at a station of kind "Stamina" it is shown as a plain number,
    // elsewhere it is formatted as time.
    const bool takesStamina = station.Kind == "Stamina";
    _staminaBlock->SetActive(takesStamina);
    _timeBlock->SetActive(!takesStamina);
    if (takesStamina)
        _staminaToCreate->SetText(engine::ToText(recipe.Duration));
    else
        _timeToCreate->SetText(framework::TimeUtil::GetHMS(recipe.Duration));
}
void EncyclopediaWhereCraftAllowBlock::Set(const std::vector<Ingredient>& ingredients) {
    // Name, icon, time and stamina go off together, so nothing of an earlier station stays on
    // show.
    ShowStation(false);
    ShowIngredients(ingredients);
}
void EncyclopediaWhereCraftAllowBlock::ShowStation(bool on) {
    _stationName->Object().SetActive(on);
    _stationIcon->Object().SetActive(on);
    _timeBlock->SetActive(on);
    _staminaBlock->SetActive(on);
}
void EncyclopediaWhereCraftAllowBlock::ShowIngredients(const std::vector<Ingredient>& ingredients) {
    const auto& things = _playerBackpacksManager->GetInventoryWithBags();
    for (std::size_t i = 0; i < _ingredients.size(); ++i) {
        // With 4 cells and 2 ingredients, cells 2 and 3 are disabled. An ingredient without an
        // item also disables its cell, as the item is dereferenced below.
        const bool isThere = i < ingredients.size() && ingredients[i].Item;
        _ingredients[i]->Enable(isThere);
        if (!isThere) continue;
        const ThingType& thing = ingredients[i].Thing;
        // The last argument is what the player has: coins are asked of _coins, other things are
        // counted in the inventory and bags.
        _ingredients[i]->Set(*ingredients[i].Item, ingredients[i].Amount,
                             money::CoinsOf(thing.Uid) ? _coins->Get(thing.Uid) : things.Count(thing));
    }
}

void EncyclopediaWhereCraftTab::Set(const Item& item, int, int) {
    const std::string& uid = item.Uid.Uid;
    const Recipe* recipe = _items->GetRecipeWithResultItem(uid);
    const auto all = _stations->GetRecipesWithResult(uid);
    // A station that can make it now; else his own hands, or the first station that could.
    const auto ready = std::ranges::find_if(all, [this](const stations::StationRecipe* each) {
        // The player's level isn't looked at here, so a recipe found this way can still fail a
        // condition below.
        return StationLevel(_stations->GetStationUidWithRecipe(each->Uid)) >= each->Level;
    });
    // Null here means that the recipe by hand is used, or that nothing makes the item. If the
    // stations reach level 1 and the recipe needs 3, it is null when there is a recipe by hand,
    // and the first of the list otherwise, shown with what is lacking.
    const auto* made = ready != all.end() ? *ready : recipe || all.empty() ? nullptr : all.front();
    const auto* station = made ? _stations->GetStationWithRecipe(made->Uid) : nullptr;
    // Done before the early return, so that a result without a recipe hides both blocks and not
    // just one.
    _allowBlock->Object().SetActive(station || recipe);
    if (!station && !recipe) {
        _prohibitBlock->Object().SetActive(false);
        return engine::LogError("Recipe doesn't exist for result " + uid);
    }
    // At least one of station and recipe is set from here on. Each choice below tests station
    // first, as recipe may be null beside it.
    const int amount = station ? made->Result.front().Amount : recipe->Result.Amount;
    // An amount of 1 gets the plain title; 5 is put into the other one.
    _title->SetText(amount > 1 ? _localization->GetText("Encyclopedia.CraftSome", amount)
                               : _localization->Get("Encyclopedia.Craft"));
    // By hand there is no station to weigh, so the player's level is the sole condition.
    const Conditions conditions = station ? ConditionsOf(*made, *station) : Conditions{PlayerCondition(recipe->Level)};
    const bool isAllowed = std::ranges::all_of(conditions, &EncyclopediaCraftProhibitCondition::Ok);
    // What it takes he may gather before he can make it. What is missing names the station then.
    if (station && isAllowed)
        _allowBlock->Set(*station, *made);
    else
        _allowBlock->Set(station ? made->Consume : recipe->Ingredients());
    _prohibitBlock->Object().SetActive(!isAllowed);
    _prohibitBlock->Set(conditions);
}
EncyclopediaCraftProhibitCondition EncyclopediaWhereCraftTab::PlayerCondition(int level) const {
    // Need is shown as 1 at least, but Ok compares the raw level: a recipe of level 0 reads as
    // needing 1 and is open to a player of level 0. Type keeps its default, which is the player's
    // row.
    const int current = _experienceManager->PlayerLevel();
    return {.Current = _localization->GetText("Current.Lvl", current),
            .Need = _localization->GetText("Need.Lvl", std::max(level, 1)),
            .Ok = level <= current};
}
EncyclopediaWhereCraftTab::Conditions EncyclopediaWhereCraftTab::ConditionsOf(const stations::StationRecipe& recipe,
                                                                              const stations::Station& station) const {
    // Level 0 gets words of its own and fails Ok even if the recipe asks for 0. At level 2 a
    // recipe of level 3 shows 2 against 3 and fails.
    const int level = StationLevel(station.Uid);
    return {PlayerCondition(recipe.PlayerLevel),
            {.Type = EncyclopediaStationCraftProhibitType::StationLevel,
             .Current = level == 0 ? _localization->Get("No.Building") : _localization->GetText("Current.Lvl", level),
             .Need = _localization->GetText("Need.StationLvl", _localization->Get(station.Uid, "Name"), recipe.Level),
             .Ok = level > 0 && recipe.Level <= level}};
}
int EncyclopediaWhereCraftTab::StationLevel(const std::string& station) const {
    const stations::StationInstance* open = _stationManager->Current;
    // Both must hold: the open station is the one asked about, and this page lies below a stamina
    // station's panel. Otherwise the best station built counts.
    if (open && open->Name() == station && Object().GetAbove<craft::StaminaStationPanelView>())
        return open->Level() + 1;  // in its own window only this one counts
    // An instance counts its levels one lower than the texts do, which leaves 0 free for "not
    // built". Instances of level 0 and 2 give 3.
    int level = 0;
    for (const stations::StationInstance* each : _stationManager->FindStations(station))
        level = std::max(level, each->Level() + 1);
    return level;
}

// --- What it is good for ---

void EncyclopediaStationRecipeView::ShowStation(bool on) {
    _stationIcon->Object().SetActive(on);
    _stationName->Object().SetActive(on);
    constexpr float beside = -186, alone = -10;  // where the name ends
    engine::Rectangle& name = *_name->GetRectangle();
    // Just the right edge moves: with a station beside it the name stops at -186, alone it runs on
    // to -10.
    name.SetOffsets(name.OffsetMin(), {on ? beside : alone, name.OffsetMax().y});
}
void EncyclopediaStationRecipeView::SetStation(const std::string& name, const std::string& icon) {
    _stationName->SetText(name);
    ui::UISupport::SetSprite(_stationIcon.Get(), icon);
}

EncyclopediaStationRecipeView& EncyclopediaWhereUseTab::Row(std::size_t index, const Item* result) {
    // A new row is made only for the index right after the last one. Callers must count up from 0
    // without gaps, or the access below would leave the vector.
    if (index == _recipes.size())
        _recipes.emplace_back(&engine::Instantiate(*_di, *_prefab, {.Parent = &_recipesRoot->Object()}));
    EncyclopediaStationRecipeView& row = *_recipes[index];
    // The row may have been switched off by a shorter list before.
    row.Object().SetActive(true);
    row.Set(result ? _localization->Get(result->Uid.Uid, "Name") : "", result ? result->Icon : "", false);
    return row;
}
void EncyclopediaWhereUseTab::Set(const Item& item, int, int) {
    std::size_t rows = 0;
    // Each pair of recipe and station takes a row, so a recipe known at two stations is listed
    // twice.
    for (const auto* recipe : _stations->GetUniqueRecipesWithIngredient(item.Uid.Uid))
        for (const auto* station : _stations->GetAllStationsWithRecipe(recipe->Uid)) {
            auto& row = Row(rows++, recipe->Result.empty() ? nullptr : recipe->Result.front().Item);
            row.ShowStation(true);
            row.SetStation(_localization->Get(station->Uid, "Name"), station->Icon);
        }
    // Recipes by hand go on with the same count: after 4 rows from stations the first of them
    // takes row 4.
    for (const Recipe* recipe : _items->GetRecipesWithIngredient(item.Uid.Uid))
        Row(rows++, recipe->Result.Item).ShowStation(false);
    // Rows left over are hidden and kept. If 5 were made and 3 are used now, rows 3 and 4 go off
    // until Row needs them.
    for (std::size_t i = rows; i < _recipes.size(); ++i) _recipes[i]->Object().SetActive(false);
    // Reset once the rows are settled, or the list would stay where it was scrolled for the last
    // item.
    Object().GetBelow<engine::ScrollView>(engine::Inactive::Include)->SetVerticalPosition(1);
}

}  // namespace items

COMPONENT(items::EncyclopediaMainTab)
COMPONENT(items::SimpleIconTextView)
COMPONENT(items::EncyclopediaWhereFindTab)
COMPONENT(items::EncyclopediaWhereCraftProhibit)
COMPONENT(items::EncyclopediaWhereCraftProhibitBlock)
COMPONENT(items::EncyclopediaWhereCraftAllowBlock)
COMPONENT(items::EncyclopediaWhereCraftTab)
COMPONENT(items::EncyclopediaStationRecipeView)
COMPONENT(items::EncyclopediaWhereUseTab)
