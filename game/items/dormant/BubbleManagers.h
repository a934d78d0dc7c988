#pragma once
// What would fill the bubbles of Bubbles.h: a manager for each kind of element.

#include "game/framework/tables/Table.h"
#include "game/items/bubbles/DescriptionManager.h"
#include "game/items/dormant/Bubbles.h"

namespace app {
struct OpenStation;
struct PutInPlayer;
}  // namespace app
namespace player {
class EffectsData;
}

namespace items {

class Items;
class WhereMade;
struct Item;

// The texts for pieces of the HUD.
struct Description {
    std::string ID, TitleKey, TextKey, Icon;
    FIELDS(ID, TitleKey, TextKey, Icon)
};
class DescriptionBase final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_descriptions)
    Description GetDescription(const std::string& id) const;  // an empty one without a row
    void AddData(const std::vector<Description>& rows);       // in place of those with the same id
    void Clear() override { _descriptions.clear(); }

private:
    std::vector<Description> _descriptions;
};

class ObjectDescriptionManager final : public engine::Implements<BaseDescriptionManager> {
public:
    ObjectDescriptionManager(SimpleDescription* view, DescriptionBase& texts,
                             framework::LocalizationManager& localization)
        : _view(view), _texts(texts), _localization(localization) {}
    ObjectDescriptionType Type() const override;
    BaseDescription* Show(BaseObjectDescription& object) override;

private:
    const engine::Ref<SimpleDescription> _view;
    DescriptionBase& _texts;
    framework::LocalizationManager& _localization;
};

class FoodDescriptionManager final : public engine::Implements<BaseDescriptionManager> {
public:
    FoodDescriptionManager(FoodDescription* view, Items& items, player::EffectsData& effects,
                           framework::LocalizationManager& localization)
        : _view(view), _items(items), _effects(effects), _localization(localization) {}
    ObjectDescriptionType Type() const override;
    BaseDescription* Show(BaseObjectDescription& object) override;

private:
    const engine::Ref<FoodDescription> _view;
    Items& _items;
    player::EffectsData& _effects;
    framework::LocalizationManager& _localization;
};

// Shows nothing yet: nobody has decided whether a link names a thing or a station. There is a method for each.
class LinkDescriptionManager final : public engine::Implements<BaseDescriptionManager> {
public:
    LinkDescriptionManager(LinkDescription* view, framework::LocalizationManager& localization,
                           app::OpenStation& openStation, engine::World& world)
        : _view(view), _localization(localization), _openStation(openStation), _world(world) {}
    ObjectDescriptionType Type() const override;
    BaseDescription* Show(BaseObjectDescription&) override { return nullptr; }
    BaseDescription* ShowItemDescription(const std::string& item);
    void ShowStationReciept(const std::string& station);

private:
    const engine::Ref<LinkDescription> _view;
    framework::LocalizationManager& _localization;
    app::OpenStation& _openStation;
    engine::World& _world;
};

// --- Things ---

ENUM(ItemDescriptionType, None, Item, Food, Station, Tools, ItemFind, Cloth, Backpack)

// Holds a bubble for each sort of thing, and shows the one that fits.
class ItemDescriptionView final : public engine::Component {
public:
    FIELDS(_itemDescription, _foodDescription, _clothDescription)
    engine::Ref<ItemDescription> _itemDescription;
    engine::Ref<FoodDescription> _foodDescription;
    engine::Ref<ClothDescription> _clothDescription;
};

struct ItemDescriptionManagerNeeds {
    using FromContainer = void;
    Items& _items;
    SelectionManager& _selection;
    player::EffectsData& _effects;
    framework::LocalizationManager& _localization;
    WhereMade& _whereMade;
    app::PutInPlayer& _putInPlayer;
};
class ItemDescriptionManager final : public engine::Implements<BaseDescriptionManager>, ItemDescriptionManagerNeeds {
public:
    ItemDescriptionManager(ItemDescriptionView* view, ItemDescriptionManagerNeeds needs);
    ~ItemDescriptionManager();
    ObjectDescriptionType Type() const override;
    BaseDescription* Show(BaseObjectDescription& object) override;
    static ItemDescriptionType LayoutOf(const Item& item);

private:
    void Refresh();  // another cell has been picked
    engine::Callback<> Equip(bool alsoWorn) const;
    const engine::Ref<ItemDescriptionView> _view;
    engine::Ref<BaseDescription> _currentActive;
};

}  // namespace items
