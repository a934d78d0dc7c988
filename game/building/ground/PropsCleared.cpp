// What lies loose where a piece comes to stand gives way.

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/building/preview/IDisabledComponentInBuildPreview.h"
#include "game/world/places/LocationInteractionObject.h"

namespace building {
namespace {

constexpr const char* Loose = "DestroyIfNeed";

void Clear(engine::SceneObject& prop) {
    if (auto* onMap = prop.Get<world::LocationInteractionObject>()) {
        onMap->FireDestroy();
        prop.SetActive(false);
    } else {
        prop.Destroy();
    }
}

}  // namespace

class ExtendBuildDestroyIntoBuilding final : public engine::Implements<> {
public:
    ExtendBuildDestroyIntoBuilding(BuildNow& buildNow, NewConstructions& constructions, engine::Physics& physics) {
        buildNow.Listen(this, [&](const NewBuildValue& piece, engine::SceneObject& object) {
            const NewConstructionsValue* row = constructions.Find(piece.Uid);
            if (!row || row->Type != NewConstructionTypes::Extended) return;
            const auto inTheWay = engine::Probe::Box(object.GetTransform().Position(), row->Size);
            for (engine::Collider* other : physics.Overlap(inTheWay))
                if (other->Object().Tag() == Loose) Clear(other->Object());
        });
    }
};

// On a piece: clears also what rolls against it later.
class ExtendBuildingEnvironmentDestroyer final : public engine::Component,
                                                 public engine::ITouch,
                                                 public IDisabledComponentInBuildPreview {
public:
    void Disable() override { Destroy(); }

private:
    void OnEnter(engine::Collider& other) override {
        static const int resources = engine::Layers::Number("ResOnIsland");
        engine::SceneObject& prop = other.Object();
        if (prop.Tag() != Loose || prop.Layer() == resources) return;
        engine::Log("сработал destroyer на " + Object().Name() + ", уничтожил " + prop.Name());
        Clear(prop);
    }
    void OnTouch(engine::Collider& other, engine::Vector3) override { OnEnter(other); }
};

}  // namespace building

SERVICE(building::ExtendBuildDestroyIntoBuilding)
COMPONENT(building::ExtendBuildingEnvironmentDestroyer)
