#pragma once
#include "engine/scene/Component.h"

namespace gunfight {

// A point of the player's way, which leads from one to the next as they stand in the scene.
class GunFightMovePoint final : public engine::Component {};

}  // namespace gunfight
