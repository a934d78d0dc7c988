#include "game/actions/aim/Caster.h"

#include "engine/container/Service.h"
#include "engine/render/Camera.h"

namespace actions {

engine::Hit Caster::CastHit(float distance, engine::Layers mask) const {
    const engine::Camera* eyes = engine::Camera::Main(_physics.GetWorld());
    return eyes ? _physics.Ray(eyes->RayThrough(eyes->PictureSize() / 2), {.Length = distance, .Mask = mask})
                : engine::Hit();
}

}  // namespace actions

SERVICE(actions::Caster)
