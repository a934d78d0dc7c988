#pragma once
#include "engine/core/Fields.h"
#include "engine/scene/Component.h"

namespace enemies {

ENUM(EnemyPartType, NotDefined, Head, Body, RightLegUp, LeftLegUp, RightArmUp, LeftArmUp, RightLegDown, LeftLegDown,
     RightArmDown, LeftArmDown)

// On a collider of an enemy's body: which part of it that is.
class IndependentEnemyPart final : public engine::Component {
public:
    EnemyPartType Part = EnemyPartType::NotDefined;
    FIELDS(Part)
};

}  // namespace enemies
