#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "engine/time/Routine.h"
#include "game/actions/gathering/IToolUseService.h"

#include <optional>

namespace loot {
class ResComponentMarker;
}
namespace worldmap {
struct IToolTargetPool;
}

namespace actions {

class Movement;
class PickUtil;
class ToolTarget;

class ToolUseService final : public engine::Implements<IToolUseService> {
public:
    ToolUseService(Movement& movement, PickUtil& pickUtil, worldmap::IToolTargetPool& targets,
                   engine::Routines& routines)
        : _movement(movement), _pickUtil(pickUtil), _targets(targets), _routines(routines) {}
    bool Use(items::ThingGroup tool, int outputAmount) override;

private:
    ToolTarget* FindTarget(items::ThingGroup tool) const;
    engine::Routine ShowBlow(engine::Ref<loot::ResComponentMarker> node);
    bool Mark(loot::ResComponentMarker& node, std::optional<engine::Vector3> viewPoint);
    engine::Vector3 ViewPoint(engine::Vector3 node) const;

    Movement& _movement;
    PickUtil& _pickUtil;
    worldmap::IToolTargetPool& _targets;
    engine::Routines& _routines;
    engine::Handle _blow;
};

}  // namespace actions
