#include "game/markers/scene/MarkerHintComponent.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/markers/scene/AbstractListenMarker.h"

namespace markers {

void MarkerHintComponent::Start() {
    if (auto* marker = Get<AbstractListenMarker>()) marker->ListenStateChange({this, [this](StateMarker) { Show(); }});
}
void MarkerHintComponent::SetOn() { _isOn = true, Show(); }
void MarkerHintComponent::AllOff() { _isOn = false, Show(); }

void MarkerHintComponent::Show() {
    const auto* marker = Get<AbstractListenMarker>();
    const bool isUnfolded = marker && marker->GetState() == StateMarker::Extended;
    if (_head) _head->Object().SetActive(_isOn && isUnfolded);
    if (_gear) _gear->Object().SetActive(_isOn && !isUnfolded);
}

}  // namespace markers

COMPONENT(markers::MarkerHintComponent)
