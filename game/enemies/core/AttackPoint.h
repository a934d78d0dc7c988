#pragma once
#include "engine/scene/Component.h"

namespace enemies {

// Where an enemy's blows and shots come from: at its chest, else the ground is in their way.
class AttackPoint final : public engine::Component {};

}  // namespace enemies
