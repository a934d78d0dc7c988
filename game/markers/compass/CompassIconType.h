/*
 * Lists the kinds of things the compass tells apart.
 */
#pragma once
#include "engine/core/Fields.h"

namespace markers {

ENUM(CompassIconType, PlayerRaft, Location, DropOnLocation, DropInHouse, SmallLocation, PlayerDrop, PerkCard)

}  // namespace markers
