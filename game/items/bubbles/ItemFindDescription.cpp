/*
 * Hands the callback to the button and fills in the words and icon; the callback is empty when no
 * station makes the thing.
 */
#include "game/items/bubbles/ItemFindDescription.h"

#include "engine/scene/ComponentType.h"

namespace items {

void ItemFindDescription::Init(const std::string& title, const std::string& text, const std::string& icon,
                               engine::Callback<> onMake) {
    Offer(_make, std::move(onMake));
    Fill(title, text, icon);
}

}  // namespace items

COMPONENT(items::ItemFindDescription)
