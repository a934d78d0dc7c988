#pragma once
#include "engine/core/Fields.h"

namespace actions {

ENUM(EAttackMode, Advanced, Simplified)  // the player attacks by button, or by himself

}  // namespace actions
