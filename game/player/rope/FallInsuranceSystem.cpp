#include "engine/container/Service.h"
#include "game/player/rope/IFallInsuranceSystem.h"

namespace player {

// Nobody is tied on yet.
class FallInsuranceSystem final : public engine::Implements<IFallInsuranceSystem> {
public:
    bool IsInsured() const override { return false; }
    bool IsReturning() const override { return false; }
    void Insure(bool) override {}
};

}  // namespace player

STAND_IN(player::FallInsuranceSystem)
