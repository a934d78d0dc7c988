#pragma once
#include "engine/core/Fields.h"
#include "engine/scene/Component.h"

namespace enemies {

ENUM(EnemyPartType, NotDefined, Head, Body, RightLegUp, LeftLegUp, RightArmUp, LeftArmUp, RightLegDown, LeftLegDown,
     RightArmDown, LeftArmDown)

// Tells which part of an enemy's body a collider is.
class IndependentEnemyPart final : public engine::Component {
public:
    EnemyPartType Part = EnemyPartType::NotDefined;
    FIELDS(Part)
};

}  // namespace enemies
