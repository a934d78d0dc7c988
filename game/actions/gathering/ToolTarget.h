#pragma once
#include "engine/scene/Component.h"

namespace items {
enum class ThingGroup;
}
namespace loot {
class ResComponentMarker;
}

namespace actions {

ENUM(EToolTarget, Source, FreeLoot, Fragments)  // a hit gives what it holds, one portion, or removes it

// What a group of tools works on.
class ToolTarget final : public engine::Component {
public:
    FIELDS(_resComponentMarker, _toolType, _targetType)
    items::ThingGroup ToolType() const { return _toolType; }
    void SetToolType(items::ThingGroup tools) { _toolType = tools; }
    EToolTarget TargetType() const { return _targetType; }
    bool IsResource() const { return ResComponentMarker(); }
    loot::ResComponentMarker* ResComponentMarker() const { return _resComponentMarker.Get(); }
    void SetResComponentMarker(loot::ResComponentMarker* marker);

private:
    engine::Ref<loot::ResComponentMarker> _resComponentMarker;
    items::ThingGroup _toolType{};
    EToolTarget _targetType = EToolTarget::Source;
};

}  // namespace actions
