#include "engine/physics/Body.h"

#include "engine/physics/PhysicsState.h"
#include "engine/scene/ComponentType.h"

namespace engine {

void Body::SetKinematic(bool kinematic) { _kinematic = kinematic; }
void Body::OnEnable() { GetWorld().Get<Physics>().GetState().Encounters.Join(*this); }
void Body::OnDisable() { GetWorld().Get<Physics>().GetState().Encounters.Leave(*this); }
void Body::Describe(Fields&) {}

}  // namespace engine

COMPONENT(engine::Body)
