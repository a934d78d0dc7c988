#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace chains {

ENUM(UsefulHintsType, None, Fuel, Axe, PickAxe, Health, Water, Food, Antidot, Log)

// The player lacks something: offers a quick way to it.
struct UsefulHintsShow : engine::Signal<UsefulHintsType> {};

// The quick way to one kind of thing.
struct IUsefulHintAction {
    virtual ~IUsefulHintAction() = default;
    virtual UsefulHintsType Type() const = 0;
    virtual int Price() const = 0;       // in dublons; 0 where it isn't sold
    virtual bool HasNormal() const = 0;  // the story has opened that way
    virtual void OnVideo() = 0;
    virtual void OnDublon() = 0;
    virtual void OnNormal() = 0;
};

}  // namespace chains
