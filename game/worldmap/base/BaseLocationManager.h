#pragma once
#include "engine/container/Container.h"

namespace worldmap {

// Brings the yard to life each time the player comes there: it hears when its place is made. It doesn't yet.
class BaseLocationManager final : public engine::Implements<> {};

}  // namespace worldmap
