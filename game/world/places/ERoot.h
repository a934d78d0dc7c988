#pragma once
#include "engine/core/Fields.h"

namespace world {

// A place's scene has a root for each: None as the raft sees it, Normal for who walks there.
ENUM(ERoot, None, Normal, Simplified)

}  // namespace world
