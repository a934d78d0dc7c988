/*
 * Keeps a light in its world's list exactly between enabling and disabling. The list holds bare
 * pointers, so the removal must match the entry. Its settings are described by name.
 */
#include "engine/render/Light.h"

#include "engine/render/Lists.h"
#include "engine/scene/ComponentType.h"

namespace engine {

void Light::OnEnable() { GetWorld().Get<Graphics>().GetLists().lights.push_back(this); }
void Light::OnDisable() { std::erase(GetWorld().Get<Graphics>().GetLists().lights, this); }

void Light::Describe(Fields& fields) {
    fields.Field("Kind", _kind);
    fields.Field("Color", _color);
    fields.Field("Intensity", _intensity);
    fields.Field("Range", _range);
    fields.Field("Angle", _angle);
    fields.Field("Shadows", _shadows);
}

}  // namespace engine

COMPONENT(engine::Light)
