/*
 * Moves the carried picture with a pointer and reacts to what lies under it. SetPosition remembers
 * the pointer, and Update reads from it which cell to enlarge and which list to scroll. When the
 * object is disabled, both are released along with the pointer.
 */
#include "game/items/cells/UIDragItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/ui/support/UISupport.h"

namespace items {

void UIDragItem::SetItem(const std::string& sprite, const std::string& amount) {
    // A flight still under way would hide the new picture when it ends.
    _flight.Kill();
    Object().SetActive(!sprite.empty());
    ui::UISupport::SetSprite(_icon.Get(), sprite);
    if (_amount) _amount->SetText(amount);
    Object().GetTransform().SetLastSibling();
}
void UIDragItem::SetPosition(engine::PointerEvent& finger) {
    _finger = &finger;
    GetTransform().SetPosition(GetWorld().Get<engine::Interface>().FromScreen(finger.Position));
}
// Held at the upper or lower edge of a list, it brings up what is hidden there.
void UIDragItem::Update() {
    constexpr float edge = 46, patience = 0.3f, most = 450;
    const engine::SceneObject* under = _finger ? _finger->Entered.Get() : nullptr;
    HoverOver(under ? under->Get<AbstractDragCell>() : nullptr);
    auto* list = under ? under->GetAbove<engine::ScrollView>() : nullptr;
    float speed = 0;
    if (list && list->Content() && list->Content()->Height() > list->GetRectangle()->Height()) {
        const engine::Rect place = list->GetRectangle()->LocalRect();
        const float y = list->GetTransform().PointToLocal(GetTransform().Position()).y, shown = list->Position().y;
        // The margins of 0.002 stop the roll at either end of the content, where there is nothing
        // more to bring up.
        if (y < place.Min().y + edge && shown > 0.002f) speed = most;
        if (y > place.Max().y - edge && shown < 0.998f) speed = -most;
    }
    // Counts up while there is a speed and falls to 0 without one. With frames of 0.2 seconds the
    // list starts at the second, as 0.4 exceeds 0.3.
    _atEdge = speed == 0 ? 0 : _atEdge + GetWorld().GetClock().RealDelta();
    _atEdge > patience ? Roll(list, speed) : Roll(nullptr, 0);
}
void UIDragItem::HoverOver(AbstractDragCell* cell) {
    if (_over == cell) return;
    if (_over) _over->GetTransform().SetLocalScale(engine::Vector3::One());
    _over = cell;
    // Adds 8 units of width whatever the cell's size: a width of 80 gives a scale of 1.1, and 160
    // gives 1.05.
    if (cell) cell->GetTransform().SetLocalScale(engine::Vector3::One() * (1 + 8 / cell->GetRectangle()->Width()));
}
void UIDragItem::Roll(engine::ScrollView* list, float speed) {
    // The list left behind gets a velocity of zero before it is forgotten, as nothing here could
    // stop it later.
    if (_rolls && _rolls != list) _rolls->SetVelocity({});
    _rolls = list;
    if (list) list->SetVelocity({0, speed});
}
void UIDragItem::FlyBack(engine::Vector3 place) {
    _flight = GetWorld().Get<engine::Tweens>().Move(GetTransform(), place, 0.16f).OnEnd(this, &UIDragItem::Hide);
}

}  // namespace items

COMPONENT(items::UIDragItem)
