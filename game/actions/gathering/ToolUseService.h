#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "engine/time/Routine.h"
#include "game/actions/gathering/IToolUseService.h"

#include <optional>

namespace engine {
class Random;
}
namespace items {
enum class ThingGroup;
}
namespace loot {
class ResComponentMarker;
}
namespace ui {
struct AlertsShow;
}
namespace worldmap {
struct IToolTargetPool;
}

namespace actions {

class HelperRaycast;
class Movement;
class PickUtil;
class ToolTarget;

struct ToolUseServiceNeeds {
    using FromContainer = void;
    Movement& _movement;
    const HelperRaycast& _crosshair;
    PickUtil& _pickUtil;
    worldmap::IToolTargetPool& _targets;
    ui::AlertsShow& _alertsShow;
    engine::Routines& _routines;
    engine::Random& _random;
};

class ToolUseService final : public engine::Implements<IToolUseService>, ToolUseServiceNeeds {
public:
    explicit ToolUseService(ToolUseServiceNeeds needs) : ToolUseServiceNeeds(needs) {}
    bool Use(items::Cell& tool) override;

private:
    ToolTarget* FindTarget(items::ThingGroup tool) const;
    int Yield(items::ThingGroup tool) const;  // of a blow at a whole node
    engine::Routine ShowBlow(engine::Ref<loot::ResComponentMarker> node);
    bool Mark(loot::ResComponentMarker& node, std::optional<engine::Vector3> viewPoint);
    engine::Vector3 ViewPoint(engine::Vector3 node) const;
    engine::Handle _blow;
};

}  // namespace actions
