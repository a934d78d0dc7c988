#pragma once
#include "engine/scene/Component.h"
#include "game/building/interaction/IUiBuildingComponent.h"

namespace world {

// By it the portal is used like a station.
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
