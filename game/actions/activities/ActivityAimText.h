#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <string>

namespace framework {
struct ILocalization;
}

namespace actions {

struct IActivityNonThing;

// What the crosshair says that a press would do, in capitals.
class ActivityAimText final : public engine::Implements<> {
public:
    static inline engine::Global<std::string> AIM_TEXT{{}, engine::Renew::WithScene};

    explicit ActivityAimText(framework::ILocalization& localization) : _localization(localization) {}
    void SetText(const IActivityNonThing& activity);
    void SetText(const std::string& key);

private:
    framework::ILocalization& _localization;
};

}  // namespace actions
