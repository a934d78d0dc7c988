#include "engine/physics/Colliders.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"

namespace engine {
namespace {

void AddCollider(SceneObject& object, const ShapeCollider& collider) {
    switch (collider.Is) {
        case ShapeCollider::Box: {
            auto& box = object.Add<BoxCollider>();
            box.SetCenter(collider.Center);
            box.SetSize(collider.Size);
            break;
        }
        case ShapeCollider::Sphere: {
            auto& sphere = object.Add<SphereCollider>();
            sphere.SetCenter(collider.Center);
            sphere.SetRadius(collider.Size.x / 2);
            break;
        }
        case ShapeCollider::Mesh:
            object.Add<MeshCollider>().SetSurface(collider.Triangles);
            break;
    }
}

void PutPart(SceneObject& object, const ShapePart& part) {
    if (part.Near) {
        auto& renderer = object.GetOrAdd<MeshRenderer>();
        renderer.SetMesh(part.Near);
        renderer.SetMaterials(part.Materials);
    }
    for (const ShapeCollider& collider : part.Colliders) AddCollider(object, collider);
    if (part.Exact) {
        auto& exact = object.Add<MeshCollider>();
        exact.SetEnabled(false);
        exact.SetSurface(part.Exact);
    }
    std::vector<SceneObject*> there = object.Children();
    for (const ShapePart& child : part.Children) {
        const auto known =
            std::find_if(there.begin(), there.end(), [&](SceneObject* each) { return each->Name() == child.Name; });
        SceneObject* target = known == there.end() ? nullptr : *known;
        if (target) {
            there.erase(known);
        } else {
            target = &object.AddChild(child.Name);
            target->GetTransform().SetLocalPosition(child.At);
            target->GetTransform().SetLocalRotation(child.Turn);
        }
        PutPart(*target, child);
    }
}

}  // namespace

void Shape::PutOn(SceneObject& object) const { PutPart(object, _body); }

}  // namespace engine
