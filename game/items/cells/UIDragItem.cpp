#include "game/items/cells/UIDragItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/ui/support/UISupport.h"

namespace items {

void UIDragItem::SetItem(const std::string& sprite, const std::string& amount) {
    SetShown(!sprite.empty());
    ui::UISupport::SetSprite(_icon.Get(), sprite);
    if (_amount) _amount->SetText(amount);
    Object().GetTransform().SetLastSibling();
}
void UIDragItem::SetPosition(engine::Vector2 pixel) {
    Object().GetTransform().SetPosition(GetWorld().Get<engine::Interface>().FromScreen(pixel));
}
void UIDragItem::SetShown(bool shown) {
    if (_icon) _icon->SetEnabled(shown);
    if (_amount) _amount->SetEnabled(shown);
}

}  // namespace items

COMPONENT(items::UIDragItem)
