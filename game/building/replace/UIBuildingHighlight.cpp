/*
 * Lays one more material over each renderer below an object, and later puts back the lists of
 * materials that it saved.
 */
#include "game/building/replace/UIBuildingHighlight.h"

#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace building {

void UIBuildingHighlight::SetMaterial(const std::shared_ptr<engine::Material>& material) {
    for (engine::Renderer* part : Object().GetAllBelow<engine::Renderer>()) {
        auto materials = part->Materials();
        // Saved before the new material goes in, or the highlight would come back with the rest.
        _previousMaterials.push_back({part, materials});
        materials.push_back(material);
        part->SetMaterials(std::move(materials));
    }
}
void UIBuildingHighlight::ReturnMaterials() {
    for (const Look& look : _previousMaterials)
        if (look.Part) look.Part->SetMaterials(look.Materials);
    _previousMaterials.clear();
}

}  // namespace building

COMPONENT(building::UIBuildingHighlight)
