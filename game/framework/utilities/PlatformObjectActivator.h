#pragma once
#include "engine/core/Fields.h"
#include "engine/scene/Component.h"

#include <vector>

namespace framework {

// Removes its object on all platforms but those named.
class PlatformObjectActivator final : public engine::Component {
public:
    MEMBER_ENUM(Platform, Any, Android, Ios, Metro)
    FIELDS(destroy, enabledIn)

private:
    void Awake() override;
    static constexpr Platform Current = Platform::Android;
    bool destroy = true;
    std::vector<Platform> enabledIn;
};

// Marks objects that only the makers of scenes see.
class PreviewCulling final : public engine::Component {};

}  // namespace framework
