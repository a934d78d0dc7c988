/*
 * Names the perks, with NotDefined for none of them.
 */
#pragma once
#include "engine/core/Fields.h"

namespace offers {

ENUM(PerkNames, NotDefined, Catcher, Unbreakable, Readiness, Neatness, Strength, Liveliness)

}  // namespace offers
