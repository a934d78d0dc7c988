#pragma once
#include "engine/core/Fields.h"
#include "engine/scene/Component.h"

#include <string>

namespace loot {

ENUM(MarkerIconNameType, Axe, PickAxe, EmptyHand)

// Tells by an icon what a node takes.
class MarkerIconName final : public engine::Component {
public:
    FIELDS(_type)
    MarkerIconNameType Type() const { return _type; }
    void SetType(MarkerIconNameType type) { _type = type; }
    std::string Icon() const;  // a sprite

private:
    MarkerIconNameType _type = MarkerIconNameType::Axe;
};

}  // namespace loot
