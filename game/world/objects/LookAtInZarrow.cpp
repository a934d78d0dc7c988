#include "engine/container/Service.h"
#include "game/world/objects/ILookAt.h"

namespace world {

class LookAtInZarrow final : public engine::Implements<ILookAt> {
public:
    void Look(engine::Vector3, float) override {}
    void LookGlobal(engine::Vector3, float) override {}
    bool IsLookNow() const override { return false; }
};

}  // namespace world

STAND_IN(world::LookAtInZarrow)
