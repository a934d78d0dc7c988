#pragma once
#include "engine/scene/Component.h"
#include "game/building/interaction/IUiBuildingComponent.h"

namespace world {

// Lets the player use the portal as he uses a station.
class UiRecallPointComponent final : public engine::Component, public building::IUiBuildingComponent {
public:
    FIELDS(_recallPoint)
    building::EBuildingType Type() const override { return building::EBuildingType::RecallPoint; }
    std::string Building() const override { return _recallPoint; }

private:
    void OnDestroy() override { Disposed.Fire(); }
    std::string _recallPoint = "RecallPoint";
};

}  // namespace world
