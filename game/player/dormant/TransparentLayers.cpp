/*
 * Passes pointer events from an invisible layer to the controls under it, found by a raycast
 * through the HUD. Button events are looked up afresh each time, so press, release and click go to
 * whatever lies there at that moment. A drag is different: its list is chosen at the start and
 * kept to the end.
 */
#include "game/player/dormant/TransparentLayers.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/ScrollView.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowLayers.h"

namespace player {
namespace {

template <class T>
std::vector<engine::Ref<T>> Below(const ui::UIHudInterface& hud, engine::Vector2 pixel) {
    // Collected in full before any handler runs, so a handler that changes the window can't
    // disturb the loop over the result.
    std::vector<engine::Ref<T>> all;
    for (engine::SceneObject* hit : hud.GraphicRaycaster().Hits(pixel))
        for (T* each : hit->GetAll<T>()) all.emplace_back(each);
    return all;
}

}  // namespace

void TransparentButtonClick::OnPointerDown(engine::PointerEvent& event) {
    for (const auto& button : Below<ui::UISimpleButton>(*_hud, event.Position))
        if (button) button->OnPointerDown(event);
}
void TransparentButtonClick::OnPointerUp(engine::PointerEvent& event) {
    for (const auto& button : Below<ui::UISimpleButton>(*_hud, event.Position))
        if (button) button->OnPointerUp(event);
}
void TransparentButtonClick::OnPointerClick(engine::PointerEvent& event) {
    for (const auto& button : Below<ui::UISimpleButton>(*_hud, event.Position))
        if (button) button->OnPointerClick(event);
}

void TransparentItemScroll::OnBeginDrag(engine::PointerEvent& event) {
    // Searched where the press began, since the pointer may have left the list by the time it
    // counts as a drag.
    for (const auto& list : Below<engine::ScrollView>(*_hud, event.PressPosition)) {
        _itemsScrollRect = list;
        // The list never saw the press itself, so it gets the preparing call here, ahead of the
        // start.
        list->OnPotentialDrag(event);
        list->OnBeginDrag(event);
    }
}
void TransparentItemScroll::OnDrag(engine::PointerEvent& event) {
    // Goes to the remembered list even when the pointer is no longer over it; a drag that began
    // over none is ignored.
    if (_itemsScrollRect) _itemsScrollRect->OnDrag(event);
}
void TransparentItemScroll::OnEndDrag(engine::PointerEvent& event) {
    if (_itemsScrollRect) _itemsScrollRect->OnEndDrag(event);
    // Forgotten here, so that the next drag can't move this list if it starts elsewhere.
    _itemsScrollRect = nullptr;
}

}  // namespace player

COMPONENT(player::TransparentButtonClick)
COMPONENT(player::TransparentItemScroll)
