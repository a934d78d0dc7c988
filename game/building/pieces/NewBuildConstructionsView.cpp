/*
 * Makes piece objects from prefabs beneath this component's own object and remembers them by
 * object id. That id is the instance id by which the other methods find or destroy a piece. A new
 * object is returned inactive, so the caller finishes it and then switches it on.
 */
#include "game/building/pieces/NewBuildConstructionsView.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/building/pieces/NewBuildValue.h"

namespace building {

engine::SceneObject& NewBuildConstructionsView::Create(engine::Container& container, const engine::SceneObject& prefab,
                                                       const NewBuildValue& piece, bool isLocalPosition) {
    engine::SceneObject& object = engine::Instantiate(container, prefab, {.Parent = &Object(), .Active = false});
    engine::Transform& place = object.GetTransform();
    // Local positions follow the parent when it moves; otherwise position and angle are set in the
    // world, wherever the parent is.
    if (isLocalPosition) {
        place.SetLocalPosition(piece.Position);
        place.SetLocalEulerAngles(piece.Angle);
    } else {
        place.SetPlace(piece.Position, engine::Quaternion::Euler(piece.Angle));
    }
    _buildings[object.Id()] = &object;
    return object;
}
engine::SceneObject* NewBuildConstructionsView::GetBuilding(int instanceId) const {
    const auto found = _buildings.find(instanceId);
    return found == _buildings.end() ? nullptr : found->second.Get();
}
void NewBuildConstructionsView::DestroyBuilding(int instanceId) {
    // An unknown id does no harm: nothing is destroyed, and erase finds nothing.
    if (engine::SceneObject* object = GetBuilding(instanceId)) object->Destroy();
    _buildings.erase(instanceId);
}

}  // namespace building

COMPONENT(building::NewBuildConstructionsView)
