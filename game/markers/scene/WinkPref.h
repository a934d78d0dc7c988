#pragma once
#include "engine/scene/Component.h"

namespace markers {

// On every outline. The template's mesh renderer tells what outlines look like.
class WinkPref final : public engine::Component {};

}  // namespace markers
