#include "game/offers/idols/UIGachiSlot.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/items/artefacts/RareView.h"

namespace offers {

void UIGachiSlot::Set(const items::ItemForAdd& thing) {
    UISimpleCell::Set(thing);
    _name->Set(thing.Uid + ".Name");
}

}  // namespace offers

COMPONENT(offers::UIGachiSlot)
