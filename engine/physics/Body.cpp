#include "engine/physics/Body.h"

#include "engine/scene/ComponentType.h"

namespace engine {

void Body::SetKinematic(bool kinematic) { _kinematic = kinematic; }
void Body::OnEnable() {}
void Body::OnDisable() {}
void Body::Describe(Fields&) {}

}  // namespace engine

COMPONENT(engine::Body)
