#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "game/stations/model/UIStationComponent.h"

#include <vector>

namespace menus {

// Shows how ripe the plants in a station are by their size.
class Grow final : public engine::Component, public stations::IChangesOnStation {
public:
    FIELDS(_growObject)
    void Change(float percent) override;  // at 0 there is nothing yet

private:
    void Awake() override { Remember(); }
    void Remember();
    std::vector<engine::Ref<engine::SceneObject>> _growObject;
    std::vector<engine::Vector3> _scales;  // of ripe plants
};

}  // namespace menus
