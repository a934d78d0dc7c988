#include "engine/render/Sky.h"

#include "engine/container/Container.h"
#include "engine/scene/References.h"

namespace engine {

Sky::Sky(World& world) : System(world), _material(std::make_shared<engine::Material>("Sky", "Sky")) {}

void Sky::Describe(Fields& fields) {
    fields.Field("Fog", _fog);
    fields.Field("FogColor", _fogColor);
    fields.Field("FogEnd", _fogEnd);
    fields.Field("Ambient", _ambient);
    fields.Field("Material", _material);
}

}  // namespace engine

SYSTEM(engine::Sky)
