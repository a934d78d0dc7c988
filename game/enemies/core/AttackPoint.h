#pragma once
#include "engine/scene/Component.h"

namespace enemies {

// The point from which an enemy's blows and shots start. It lies at the chest: from the feet the ground would be in
// their way.
class AttackPoint final : public engine::Component {};

}  // namespace enemies
