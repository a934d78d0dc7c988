#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "game/stations/model/UIStationComponent.h"

#include <vector>

namespace menus {

// What ripens in a station: its objects are as large as they have grown.
class Grow final : public engine::Component, public stations::IChangesOnStation {
public:
    FIELDS(_growObject)
    void Change(float percent) override;  // at 0 there is nothing yet

private:
    void Awake() override { Remember(); }
    void Remember();
    std::vector<engine::Ref<engine::SceneObject>> _growObject;
    std::vector<engine::Vector3> _scales;  // of ripe ones
};

}  // namespace menus
