/*
 * Holds the model of the piece to be placed and, for some pieces, a second one for slanting
 * places; SetPlace shows one of the two. Create must come first, then CreateTrigger, whose box is
 * added after the model's own colliders were switched off. From then on the manager sets place and
 * material as the player looks around. Places are given in the parent's frame, while Position
 * answers in the world.
 */
#include "game/building/preview/NewBuildPreviewView.h"

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/building/pieces/Turns.h"
#include "game/building/preview/IDisabledComponentInBuildPreview.h"
#include "game/building/preview/PreviewTrigger.h"
#include "game/player/figure/ISkinsDataService.h"

namespace building {

using engine::Inactive, engine::SceneObject;

// The copy is made inactive and stays so until SetPlace. Its own colliders go off, so that only
// the trigger box added later touches anything.
SceneObject& NewBuildPreviewView::CreateObject(engine::Container& container, const SceneObject& prefab) {
    SceneObject& object = engine::Instantiate(container, prefab, {.Parent = &Object(), .Active = false});
    object.SetLayer("Default");
    for (engine::Collider* collider : object.GetAllBelow<engine::Collider>(Inactive::Include))
        collider->SetEnabled(false);
    for (auto* component : object.GetAll<IDisabledComponentInBuildPreview>()) component->Disable();
    for (engine::Renderer* renderer : object.GetAllBelow<engine::Renderer>(Inactive::Include)) {
        auto materials = renderer->Materials();
        // An empty slot after the piece's own materials, for SetMaterial to fill: two of its own
        // make three, and the third is the preview's.
        materials.push_back(nullptr);
        renderer->SetMaterials(std::move(materials));
        renderer->SetCastsShadow(false);
    }
    return object;
}
void NewBuildPreviewView::Create(engine::Container& container, const SceneObject& prefab, const SceneObject* corner) {
    if (_obj) _obj->Destroy();
    if (_cornerObj) _cornerObj->Destroy();
    _obj = &CreateObject(container, prefab);
    _cornerObj = corner ? &CreateObject(container, *corner) : nullptr;
    // The new copies have empty slots. Without this, SetMaterial would take the same material for
    // already set and skip them.
    _material = nullptr;
}
PreviewTrigger& NewBuildPreviewView::CreateTrigger(engine::Vector3 size, float base) {
    _obj->GetOrAdd<engine::Body>().SetKinematic(true);
    auto& box = _obj->Add<engine::BoxCollider>();
    box.SetTrigger(true);
    // Four fifths of the size, so that neighbours which only touch don't count: a width of 2
    // leaves 0.2 free on each side.
    box.SetSize(size * 0.8f);
    box.SetCenter({0, base + size.y / 2, 0});
    return _obj->Add<PreviewTrigger>();
}

void NewBuildPreviewView::SetPlace(engine::Vector3 position, float angle) {
    if (!_obj) return;
    const bool isDiagonal = _cornerObj && IsDiagonal(angle);
    for (SceneObject* object : {_obj.Get(), _cornerObj.Get()}) {
        if (!object) continue;
        object->GetTransform().SetLocalPosition(position);
        object->GetTransform().SetLocalEulerAngles({0, angle, 0});
        // Without a corner model isDiagonal is false and the main one shows; with both, exactly
        // one does.
        object->SetActive((object == _cornerObj.Get()) == isDiagonal);
    }
}
void NewBuildPreviewView::SetMaterial(std::shared_ptr<engine::Material> material) {
    if (material == _material) return;
    _material = std::move(material);
    for (SceneObject* object : {_obj.Get(), _cornerObj.Get()}) {
        if (!object) continue;
        for (engine::Renderer* renderer : object->GetAllBelow<engine::Renderer>(Inactive::Include)) {
            auto materials = renderer->Materials();
            if (materials.empty()) continue;
            materials.back() = _material;
            renderer->SetMaterials(std::move(materials));
        }
    }
}
void NewBuildPreviewView::SetSkin(engine::Color color) {
    for (SceneObject* object : {_obj.Get(), _cornerObj.Get()})
        if (auto* coloured = object ? object->Get<player::ISkinComponent>() : nullptr) coloured->Set(color);
}
engine::Vector3 NewBuildPreviewView::Position() const {
    return _obj ? _obj->GetTransform().Position() : engine::Vector3();
}

}  // namespace building

COMPONENT(building::NewBuildPreviewView)
