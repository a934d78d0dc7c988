/*
 * Declares the service that tells about things of the type ItemFind. DescriptionManager receives
 * it among all the BaseDescriptionManager implementations and reaches it through Type and Show.
 */
#pragma once
#include "game/items/bubbles/DescriptionManager.h"

namespace framework {
class LocalizationManager;
}

namespace items {

class ItemFindDescription;
class WhereMade;

// Fills the bubble about a thing that a window shows.
class ItemFindDescriptionManager final : public engine::Implements<BaseDescriptionManager> {
public:
    ItemFindDescriptionManager(ItemFindDescription* view, framework::LocalizationManager& localization,
                               WhereMade& whereMade);
    ObjectDescriptionType Type() const override;
    BaseDescription* Show(BaseObjectDescription& object) override;

private:
    // May be null; Show then returns null, and no bubble is raised.
    const engine::Ref<ItemFindDescription> _view;
    framework::LocalizationManager& _localization;
    WhereMade& _whereMade;
};

}  // namespace items
