#pragma once
// What the player does with his hands.

#include "engine/time/Value.h"

#include <string>

namespace actions {

struct IActivity {
    virtual ~IActivity() = default;
    virtual const engine::Value<bool>& OnUseChanged() const = 0;
    bool IsUse() const { return OnUseChanged(); }
};

// Something to do with what he looks at.
struct IInteractionActivity : virtual IActivity {
    virtual std::string Icon() const = 0;
    virtual std::string GetUid() const = 0;  // of what he looks at
};

}  // namespace actions
