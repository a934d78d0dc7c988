/*
 * Declares the pages behind one small interface: a page names its bookmark through Type and takes
 * an item through Set, so the window can find it in the scene and fill it without knowing its
 * class. Services come in through Inject and have to be there before Set is called. The page on
 * making hands its result to two blocks, one for the ingredients and station and one for the
 * conditions that fail or hold. Rows with a name and a picture share a base view.
 */
#pragma once
// The encyclopedia's pages. Each is filled anew whenever it is opened.

#include "engine/scene/Transform.h"
#include "game/items/descriptions/EncyclopediaWindowValue.h"

#include <string>
#include <vector>

namespace engine {
class Container;
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace money {
struct ICoins;
}
namespace player {
class ExperienceManager;
}
namespace stations {
class StationManager;
class Stations;
struct Station;
struct StationRecipe;
}  // namespace stations
namespace world {
class GlobalMapLocationsData;
}

namespace items {

class GlobalMapDrop;
class Items;
class PlayerBackpacksManager;
class UISimpleCell;
struct Ingredient;
struct Item;
struct Recipe;

class AbstractEncyclopediaTab : public engine::Component {
public:
    // The window compares this with the chosen bookmark to decide which page is on.
    virtual EncyclopediaBookMarksType Type() const = 0;
    // The main page passes rare and artefactUnique on to its blocks; the other pages here ignore
    // them.
    virtual void Set(const Item& item, int rare, int artefactUnique) = 0;
    // Does nothing, as this base has no fields; the derived pages name it in FIELDS_AFTER.
    void Describe(engine::Fields&) {}
};

// All figures about the thing.
class EncyclopediaMainTab final : public AbstractEncyclopediaTab {
public:
    EncyclopediaBookMarksType Type() const override { return EncyclopediaBookMarksType::Main; }
    void Set(const Item& item, int rare, int artefactUnique) override;
};

// A name with a picture. Places use it as it is, and recipe rows derive from it to add a station.
class SimpleIconTextView : public engine::Component {
public:
    FIELDS(_name, _icon)
    void Set(const std::string& text, const std::string& icon, bool toUpper);
    // Set leaves the colour alone, so a reused row needs this call too, with false to turn it
    // white.
    void SetBrownColor(bool brown);

protected:
    // Protected because the recipe row moves the name's edge to make room for the station.
    engine::Ref<engine::Text> _name;

private:
    engine::Ref<engine::Image> _icon;
};

// Shows the block of places or the one for none, and a hint that doesn't depend on either.
class EncyclopediaWhereFindTab final : public AbstractEncyclopediaTab {
public:
    void Inject(world::GlobalMapLocationsData* places, GlobalMapDrop* drop,
                framework::LocalizationManager* localization) {
        _globalMap = places, _globalMapDrop = drop, _localization = localization;
    }
    FIELDS_AFTER(AbstractEncyclopediaTab, _foundBlock, _notFoundBlock, _descriptionText)
    EncyclopediaBookMarksType Type() const override { return EncyclopediaBookMarksType::WhereFind; }
    void Set(const Item& item, int rare, int artefactUnique) override;

private:
    engine::Ref<engine::SceneObject> _foundBlock, _notFoundBlock;
    engine::Ref<engine::Text> _descriptionText;
    // Gives names and pictures of places, while _globalMapDrop tells which places belong to an
    // item.
    world::GlobalMapLocationsData* _globalMap = nullptr;
    GlobalMapDrop* _globalMapDrop = nullptr;
    framework::LocalizationManager* _localization = nullptr;
};

// --- How to make it ---

ENUM(EncyclopediaStationCraftProhibitType, PlayerLevel, StationLevel)

struct EncyclopediaCraftProhibitCondition {
    // PlayerCondition relies on this default, so another one would send the player's condition to
    // the wrong row.
    EncyclopediaStationCraftProhibitType Type = EncyclopediaStationCraftProhibitType::PlayerLevel;
    // Finished texts, already localized and with their numbers put in.
    std::string Current, Need;
    // One false among the conditions is enough to hide the station and show the conditions.
    bool Ok = false;
};
class EncyclopediaWhereCraftProhibit final : public engine::Component {
public:
    // Type is among the fields, so each row brings its own and is given the condition of that
    // type.
    FIELDS(Type, _needTxt, _currentTxt, _galka)
    EncyclopediaStationCraftProhibitType Type = EncyclopediaStationCraftProhibitType::PlayerLevel;
    void Set(const EncyclopediaCraftProhibitCondition& condition);

private:
    engine::Ref<engine::Text> _needTxt, _currentTxt;
    engine::Ref<engine::SceneObject> _galka;
};
class EncyclopediaWhereCraftProhibitBlock final : public engine::Component {
public:
    FIELDS(_prohibits)
    void Set(const std::vector<EncyclopediaCraftProhibitCondition>& conditions);

private:
    // A condition whose type no row has isn't shown at all.
    std::vector<engine::Ref<EncyclopediaWhereCraftProhibit>> _prohibits;
};
// Shows ingredients with what the player has of them and, when all conditions hold, the station
// with its time or stamina.
class EncyclopediaWhereCraftAllowBlock final : public engine::Component {
public:
    void Inject(framework::LocalizationManager* localization, PlayerBackpacksManager* backpacks, money::ICoins* coins) {
        _localization = localization, _playerBackpacksManager = backpacks, _coins = coins;
    }
    FIELDS(_stationName, _stationIcon, _ingredients, _timeBlock, _timeToCreate, _staminaBlock, _staminaToCreate)
    void Set(const stations::Station& station, const stations::StationRecipe& recipe);
    void Set(const std::vector<Ingredient>& ingredients);  // and no station

private:
    // Covers the time and stamina blocks as well; after true the caller still has to switch one of
    // them off.
    void ShowStation(bool on);
    void ShowIngredients(const std::vector<Ingredient>& ingredients);
    engine::Ref<engine::Text> _stationName, _timeToCreate, _staminaToCreate;
    engine::Ref<engine::Image> _stationIcon;
    // Its length is the limit: ingredients past it aren't shown.
    std::vector<engine::Ref<UISimpleCell>> _ingredients;
    // With a station one of the two is on, without one neither is.
    engine::Ref<engine::SceneObject> _timeBlock, _staminaBlock;
    framework::LocalizationManager* _localization = nullptr;
    PlayerBackpacksManager* _playerBackpacksManager = nullptr;
    money::ICoins* _coins = nullptr;
};

// Settles on one recipe, at a station or by hand, and weighs it against the levels of player and
// station.
class EncyclopediaWhereCraftTab final : public AbstractEncyclopediaTab {
public:
    void Inject(Items* items, stations::Stations* stations, stations::StationManager* stationManager,
                player::ExperienceManager* experience, framework::LocalizationManager* localization) {
        _items = items, _stations = stations, _stationManager = stationManager;
        _experienceManager = experience, _localization = localization;
    }
    FIELDS_AFTER(AbstractEncyclopediaTab, _title, _allowBlock, _prohibitBlock)
    EncyclopediaBookMarksType Type() const override { return EncyclopediaBookMarksType::WhereCraft; }
    void Set(const Item& item, int rare, int artefactUnique) override;

private:
    using Conditions = std::vector<EncyclopediaCraftProhibitCondition>;
    // Gives two conditions, the player's and the station's. Both are returned even when they hold,
    // so the met one can be shown beside the failed one.
    Conditions ConditionsOf(const stations::StationRecipe& recipe, const stations::Station& station) const;
    EncyclopediaCraftProhibitCondition PlayerCondition(int level) const;
    int StationLevel(const std::string& station) const;  // 0: not built

    engine::Ref<engine::Text> _title;
    engine::Ref<EncyclopediaWhereCraftAllowBlock> _allowBlock;
    engine::Ref<EncyclopediaWhereCraftProhibitBlock> _prohibitBlock;
    // Recipes made by hand come from here, those of stations from _stations.
    Items* _items = nullptr;
    stations::Stations* _stations = nullptr;
    // Knows the stations the player has built and the one now open, where _stations holds the
    // tables.
    stations::StationManager* _stationManager = nullptr;
    player::ExperienceManager* _experienceManager = nullptr;
    framework::LocalizationManager* _localization = nullptr;
};

// --- What it is good for ---

class EncyclopediaStationRecipeView final : public SimpleIconTextView {
public:
    FIELDS_AFTER(SimpleIconTextView, _stationIcon, _stationName)
    void ShowStation(bool on);
    // Fills the parts but doesn't switch them on; that is left to ShowStation.
    void SetStation(const std::string& name, const std::string& icon);

private:
    engine::Ref<engine::Image> _stationIcon;
    engine::Ref<engine::Text> _stationName;
};
class EncyclopediaWhereUseTab final : public AbstractEncyclopediaTab {
public:
    void Inject(engine::Container* di, stations::Stations* stations, Items* items,
                framework::LocalizationManager* localization) {
        _di = di, _stations = stations, _items = items, _localization = localization;
    }
    FIELDS_AFTER(AbstractEncyclopediaTab, _prefab, _recipesRoot)
    EncyclopediaBookMarksType Type() const override { return EncyclopediaBookMarksType::WhereUse; }
    void Set(const Item& item, int rare, int artefactUnique) override;

private:
    // index may be at most the number of rows made so far. A null result gives a row without name
    // and icon.
    EncyclopediaStationRecipeView& Row(std::size_t index, const Item* result);
    engine::Ref<EncyclopediaStationRecipeView> _prefab;
    engine::Ref<engine::Transform> _recipesRoot;
    // Grows to the longest list shown so far and doesn't shrink.
    std::vector<engine::Ref<EncyclopediaStationRecipeView>> _recipes;  // made so far
    // Kept because new rows are instantiated through it while the page is in use.
    engine::Container* _di = nullptr;
    stations::Stations* _stations = nullptr;
    Items* _items = nullptr;
    framework::LocalizationManager* _localization = nullptr;
};

}  // namespace items
