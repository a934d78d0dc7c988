#pragma once
#include "engine/scene/Component.h"
#include "game/offers/idols/IIdolSpawnPoint.h"

namespace loot {

// Where a treasure or an idol may lie.
class TreasurePlace final : public engine::Component, public offers::IIdolSpawnPoint {
public:
    bool ReverseAngle = false;
    bool InGivenPlace = false;  // just so, and not on the ground below
    FIELDS(ReverseAngle, InGivenPlace)

    std::string& IdolUid() override { return _idolUid; }
    engine::Vector3 Pos() const override;
    engine::Transform& Transform() const override { return GetTransform(); }

private:
    std::string _idolUid;
};

}  // namespace loot
