#pragma once
#include "engine/container/Container.h"

namespace world {

struct OpenGlobalMapSignal;
struct TurnSwitcher;

// The mended wheel opens the map.
class SteeringWheelManager final : public engine::Implements<engine::IInitializable> {
public:
    SteeringWheelManager(TurnSwitcher& turnSwitcher, OpenGlobalMapSignal& openGlobalMap)
        : _turnSwitcher(turnSwitcher), _openGlobalMap(openGlobalMap) {}
    void Initialize() override;

private:
    TurnSwitcher& _turnSwitcher;
    OpenGlobalMapSignal& _openGlobalMap;
};

}  // namespace world
