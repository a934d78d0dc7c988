#pragma once
#include "engine/gui/PointerEvents.h"

#include <map>
#include <vector>

namespace engine {
struct Ray;
}
namespace ui {
class UIClickHandler;
}

namespace assembly {

struct RaycastRule;
class RaycastRules;

// Lies behind all buttons, and hands each tap to the thing in the world under the finger.
class UIGameWorldRaycast final : public engine::Component, public engine::IPointerClick {
public:
    void Inject(RaycastRules& rules) { _rules = &rules; }
    FIELDS(_additionalClickHandler)
    void OnPointerClick(engine::PointerEvent& event) override;

private:
    struct RaycastObject {
        engine::Ref<engine::Transform> Thing;
        float Distance = 0;
        const RaycastRule* Rule = nullptr;
    };
    struct Press {
        std::vector<RaycastObject> On;
        double At = 0;
    };
    void Start() override;
    void Update() override;
    std::vector<RaycastObject> GetObjectsOnRay(const engine::Ray& ray) const;  // in the order in which they are asked
    static bool DoObjectAction(const RaycastObject& object);

    engine::Ref<ui::UIClickHandler> _additionalClickHandler;  // takes taps outside of this area
    RaycastRules* _rules = nullptr;
    std::map<int, Press> _pressed;  // by the finger
};

}  // namespace assembly
