#include "game/items/cells/UIDragItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/ui/support/UISupport.h"

namespace items {

void UIDragItem::SetItem(const std::string& sprite, const std::string& amount) {
    _flight.Kill();
    Object().SetActive(!sprite.empty());
    ui::UISupport::SetSprite(_icon.Get(), sprite);
    if (_amount) _amount->SetText(amount);
    Object().GetTransform().SetLastSibling();
}
void UIDragItem::SetPosition(engine::Vector2 pixel) {
    Object().GetTransform().SetPosition(GetWorld().Get<engine::Interface>().FromScreen(pixel));
}
void UIDragItem::FlyBack(engine::Vector3 place) {
    _flight = GetWorld().Get<engine::Tweens>().Move(GetTransform(), place, 0.16f).OnEnd(this, &UIDragItem::Hide);
}

}  // namespace items

COMPONENT(items::UIDragItem)
