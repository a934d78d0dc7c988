#include "engine/render/Sky.h"

#include "engine/container/Container.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/scene/Scenes.h"

namespace engine {

void SkyRecord::Describe(Fields& fields) {
    fields.Field("Fog", Fog);
    fields.Field("FogColor", FogColor);
    fields.Field("FogEnd", FogEnd);
    fields.Field("Ambient", Ambient);
    fields.Field("Material", Material);
}

void SceneSky::Awake() {
    if (GetWorld().Get<Scenes>().All().size() == 1) GetWorld().Get<Sky>().SetRecord(_record);
}

}  // namespace engine

SYSTEM(engine::Sky)
COMPONENT(engine::SceneSky)
