#include "engine/container/Service.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/objects/ICorrectorPosition.h"

namespace world {

class CorrectorPositionForZarrow final : public engine::Implements<ICorrectorPosition> {
public:
    engine::Vector3 GetCorrectionPosition() const override { return FlyManager::Position; }
    float GetCorrectionAngle() const override { return FlyManager::Angle; }
};

}  // namespace world

SERVICE(world::CorrectorPositionForZarrow)
