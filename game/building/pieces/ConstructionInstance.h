#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace building {

// Marks what belongs to a piece: "WoodenFoundation".
class ConstructionInstance final : public engine::Component {
public:
    FIELDS(_element)
    const std::string& Element() const { return _element; }

private:
    std::string _element;
};

}  // namespace building
