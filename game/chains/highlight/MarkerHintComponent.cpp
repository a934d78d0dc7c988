#include "game/chains/highlight/MarkerHintComponent.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace chains {

engine::Vector3 MarkerHintComponent::HeadPos() const { return (_head ? *_head : GetTransform()).Position(); }
void MarkerHintComponent::SetOn() {
    if (_head) _head->Object().SetActive(true);
}
void MarkerHintComponent::AllOff() {
    if (_head) _head->Object().SetActive(false);
    if (_gear) _gear->Object().SetActive(false);
}

}  // namespace chains

COMPONENT(chains::MarkerHintComponent)
