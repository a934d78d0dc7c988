/*
 * Turns a tapped element into a filled bubble about its thing. The element's name serves twice: as
 * the stem of the localization keys and as the uid by which WhereMade looks for a recipe.
 * DescriptionManager picks this service by its Type and draws what Show returns.
 */
#include "game/items/bubbles/ItemFindDescriptionManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/items/bubbles/BaseObjectDescription.h"
#include "game/items/bubbles/ItemFindDescription.h"
#include "game/items/bubbles/WhereMade.h"

namespace items {

ItemFindDescriptionManager::ItemFindDescriptionManager(ItemFindDescription* view,
                                                       framework::LocalizationManager& localization,
                                                       WhereMade& whereMade)
    : _view(view), _localization(localization), _whereMade(whereMade) {}
ObjectDescriptionType ItemFindDescriptionManager::Type() const { return ObjectDescriptionType::ItemFind; }

BaseDescription* ItemFindDescriptionManager::Show(BaseObjectDescription& object) {
    if (!_view) return nullptr;
    // For the name "Rope" the keys are "Rope.Name", put in capitals, and "Rope.Description"; Make
    // gets the bare "Rope".
    const std::string name = object.Name();
    _view->Init(engine::Upper(_localization.GetText(name + ".Name")), _localization.GetText(name + ".Description"),
                object.Icon(), _whereMade.Make(name));
    return _view.Get();
}

}  // namespace items

SERVICE(items::ItemFindDescriptionManager)
