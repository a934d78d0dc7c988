#include "game/shop/cells/AdaptiveHintCell.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/descriptions/DescriptionsClicker.h"
#include "game/ui/hints/HintStatusComponent.h"

namespace shop {

void AdaptiveHintCell::SelectHint(items::ThingClass kind, const std::string& uid) {
    using enum items::ThingClass;
    const bool hasHint = kind == Unusual || kind == Perk || kind == Coins || kind == Idol;
    if (_descriptionsClicker) _descriptionsClicker->SetEnabled(!hasHint);
    if (!_hintStatusComponent) return;
    _hintStatusComponent->SetUid(hasHint ? uid : "");
    _hintStatusComponent->SetCellAsItem();
}

}  // namespace shop

COMPONENT(shop::AdaptiveHintCell)
