#include "game/worldmap/menumap/LocationView.h"

#include "engine/animation/Animator.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace worldmap {

engine::Vector3 LocationView::Position() const { return _prefab->Position(); }
void LocationView::SetState(bool on) {
    if (_canvasAnimator) _canvasAnimator->Set("IsEnabled", on);
}
void LocationView::Unlisten() {
    if (_button) _button->Unlisten();
}

}  // namespace worldmap

COMPONENT(worldmap::LocationView)
SERVICE(worldmap::LocationController)
