#pragma once
#include "engine/core/Fields.h"

namespace offers {

ENUM(CoinsType, Ferrite, Soft, Hard)

}  // namespace offers
