#pragma once
#include "engine/scene/Component.h"
#include "game/world/flight/TurnSwitcher.h"

namespace world {

// On the collider of a lever.
class AbstractSwitcher : public engine::Component {
public:
    FIELDS(Type)
    TypeSwitchers Type = TypeSwitchers::Burner;
    virtual void Select(bool isSelect, bool isEnabled) = 0;  // under the crosshair, and can be used
};

// What moves when a lever is used.
class AbstractSwitcherShower : public engine::Component {
public:
    virtual void Show() = 0;
};

}  // namespace world
