#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace markers {

// A point where it hangs: a dot from afar, then a teaser, and a panel from near. Nobody makes one yet.
class InteractivePointComponent final : public engine::Component {
public:
    std::string Uid;
    void SetFocused(float /*seconds*/) {}  // of real time: its panel stays open for so long
};

}  // namespace markers
