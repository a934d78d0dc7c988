#include "game/actions/gathering/ToolTarget.h"

#include "engine/scene/ComponentType.h"
#include "game/items/table/Item.h"
#include "game/loot/nodes/ResComponentMarker.h"

namespace actions {

void ToolTarget::SetResComponentMarker(loot::ResComponentMarker* marker) { _resComponentMarker = marker; }

}  // namespace actions

COMPONENT(actions::ToolTarget)
