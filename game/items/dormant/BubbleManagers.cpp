#include "game/items/dormant/BubbleManagers.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/bubbles/BaseObjectDescription.h"
#include "game/items/bubbles/WhereMade.h"
#include "game/items/cells/AbstractUpgradableResultSlot.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/CellContainer.h"
#include "game/items/table/Items.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/effects/WindowView.h"
#include "game/stations/model/OpenStation.h"
#include "game/stations/model/UIStationComponent.h"

namespace items {

Description DescriptionBase::GetDescription(const std::string& id) const {
    const Description* row = engine::FindBy(_descriptions, &Description::ID, id);
    return row ? *row : Description();
}
void DescriptionBase::AddData(const std::vector<Description>& rows) {
    for (const Description& row : rows) {
        if (Description* old = engine::FindBy(_descriptions, &Description::ID, row.ID))
            *old = row;
        else
            _descriptions.push_back(row);
    }
}

ObjectDescriptionType ObjectDescriptionManager::Type() const { return ObjectDescriptionType::Standart; }
BaseDescription* ObjectDescriptionManager::Show(BaseObjectDescription& object) {
    const Description texts = _texts.GetDescription(object.Name());
    _view->Init(_localization.Get(texts.TitleKey), _localization.Get(texts.TextKey));
    return _view.Get();
}

ObjectDescriptionType FoodDescriptionManager::Type() const { return ObjectDescriptionType::Food; }
BaseDescription* FoodDescriptionManager::Show(BaseObjectDescription& object) {
    const std::string uid = object.Name();
    _view->Init(_localization.Get(uid, "Name"), _localization.Get(uid, "Description"), _items.Get(uid)->Icon,
                _effects.GetWindowView(uid), true);
    return _view.Get();
}

ObjectDescriptionType LinkDescriptionManager::Type() const { return ObjectDescriptionType::Link; }
BaseDescription* LinkDescriptionManager::ShowItemDescription(const std::string& item) {
    _view->Init(_localization.Get(item, "Name"), _localization.Get(item, "Description"));
    return _view.Get();
}
void LinkDescriptionManager::ShowStationReciept(const std::string& station) {
    for (auto* each : _world.FindAll<stations::UIStationComponent>())
        if (each->Building() == station) return _openStation.Fire(*each);
}

// --- Things ---

ItemDescriptionManager::ItemDescriptionManager(ItemDescriptionView* view, ItemDescriptionManagerNeeds needs)
    : ItemDescriptionManagerNeeds(needs), _view(view) {
    _selection.Listen({this, &ItemDescriptionManager::Refresh});
}
ItemDescriptionManager::~ItemDescriptionManager() { _selection.Unlisten({this, &ItemDescriptionManager::Refresh}); }
ObjectDescriptionType ItemDescriptionManager::Type() const { return ObjectDescriptionType::Item; }

void ItemDescriptionManager::Refresh() {
    if (_currentActive) _currentActive->Hide();
}

ItemDescriptionType ItemDescriptionManager::LayoutOf(const Item& item) {
    switch (item.Kind) {
        case ThingClass::Food:
        case ThingClass::Consumable:
        case ThingClass::Water:
            return ItemDescriptionType::Food;
        case ThingClass::Tools:
        case ThingClass::Weapon:
            return ItemDescriptionType::Tools;
        case ThingClass::Build:
            return ItemDescriptionType::Station;
        case ThingClass::Hat:
        case ThingClass::Cape:
        case ThingClass::Pants:
        case ThingClass::Boots:
            return ItemDescriptionType::Cloth;
        case ThingClass::Backpack:
            return ItemDescriptionType::Backpack;
        default:
            return ItemDescriptionType::Item;
    }
}

engine::Callback<> ItemDescriptionManager::Equip(bool alsoWorn) const {
    const CellContainer* container = _selection.SelectedContainer();
    if (!container) return {};
    const std::string& storage = container->Storage().Uid();
    if (storage == "Belt" || (storage == "Equipment" && !alsoWorn)) return {};
    return {&_putInPlayer, [this] { _putInPlayer.Fire(); }};
}

// The picked thing can be used; what a slot merely shows can't.
BaseDescription* ItemDescriptionManager::Show(BaseObjectDescription& object) {
    const auto* slot = object.Get<AbstractUpgradableResultSlot>();
    const Cell* picked = slot ? nullptr : _selection.Selected();
    const Item* item = slot ? slot->Item() : picked ? picked->Thing : nullptr;
    if (!item) return nullptr;

    const std::string& uid = item->Uid.Uid;
    const std::string title = engine::Upper(_localization.Get(uid, "Name")),
                      text = _localization.Get(uid, "Description");
    const ItemDescriptionType layout = LayoutOf(*item);
    if (layout == ItemDescriptionType::Food) {
        _view->_foodDescription->Init(title, text, item->Icon, _effects.GetWindowView(uid), picked != nullptr);
        _currentActive = _view->_foodDescription.Get();
        return _currentActive.Get();
    }

    ItemBubbleActions actions{.CanDrop = true};
    if (layout == ItemDescriptionType::Item && picked) actions.OnMake = _whereMade.Make(uid);
    if (layout == ItemDescriptionType::Tools) actions.CanDrop = uid != "Hook" && uid != "MetalHook";
    if (layout == ItemDescriptionType::Backpack)
        actions.CanDrop = picked && _selection.SelectedContainer()->Storage().Uid() != "Belt";
    if (layout != ItemDescriptionType::Item && layout != ItemDescriptionType::Station)
        actions.OnEquip = Equip(layout == ItemDescriptionType::Backpack);
    if (layout == ItemDescriptionType::Cloth) _view->_clothDescription->SetEffects(_effects.GetWindowView(uid));
    ItemDescription& bubble =
        layout == ItemDescriptionType::Cloth ? *_view->_clothDescription : *_view->_itemDescription;
    bubble.Init(title, text, item->Icon, std::move(actions));
    _currentActive = &bubble;
    return &bubble;
}

}  // namespace items

COMPONENT(items::ItemDescriptionView)
TABLE(items::DescriptionBase, "DescriptionBase")
SERVICE(items::ObjectDescriptionManager)
SERVICE(items::FoodDescriptionManager)
SERVICE(items::LinkDescriptionManager)
SERVICE(items::ItemDescriptionManager)
