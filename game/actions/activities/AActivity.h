#pragma once
#include "engine/container/Container.h"
#include "game/actions/activities/IActivity.h"

namespace actions {

// An activity that sets _isUse while it runs.
class AActivity : public engine::Implements<IActivity> {
public:
    const engine::Value<bool>& OnUseChanged() const final { return _isUse; }

protected:
    engine::Value<bool> _isUse;
};

}  // namespace actions
