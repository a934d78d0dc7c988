#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <vector>

namespace gunfight {

class GunFightCoverPoint final : public engine::Component {
public:
    FIELDS(_bodyHeight)
    float BodyHeight() const { return _bodyHeight; }  // of an enemy who hides here: 0 stands, 1 ducks
    engine::Vector3 Position() const;

private:
    float _bodyHeight = 0;
};

// What an enemy hides behind, and beside which he shoots.
class GunFightCover final : public engine::Component {
public:
    using Points = std::vector<engine::Ref<GunFightCoverPoint>>;
    FIELDS(_hidePoints, _attackPoints)
    const Points& HidePoints() const { return _hidePoints; }
    const Points& AttackPoints() const { return _attackPoints; }
    engine::Vector3 Position() const;

private:
    Points _hidePoints, _attackPoints;
};

}  // namespace gunfight
