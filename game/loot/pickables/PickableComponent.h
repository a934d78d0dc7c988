#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace loot {

// On a thing that drifts by and can be taken.
class PickableComponent final : public engine::Component {
public:
    FIELDS(Uid, Special)
    std::string Uid;         // its row
    bool Special = false;    // given by a signal of its own
    bool IsPickable = true;  // not by two at once
    void Disable();          // nothing meets it any more
};

// It rides on the wind until somebody catches it.
class FloatingItemComponent final : public engine::Component {
public:
    bool IsFloating = true;
};

}  // namespace loot
