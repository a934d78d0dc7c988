#pragma once
#include "engine/core/Fields.h"

namespace world {

// A place's scene has a root for each: None is shown while he is on the raft, Normal while he walks there.
ENUM(ERoot, None, Normal, Simplified)

}  // namespace world
