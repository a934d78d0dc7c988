#pragma once
#include "engine/container/Container.h"

#include <string>

namespace chains {

// Shows the most important one of the fingers that were asked for. Nobody asks yet.
class ShowFingersManager final : public engine::Implements<> {
public:
    bool HasActiveFinger() const { return false; }
    const std::string& LastShowed() const { return _lastShowed; }  // the button that it points at; empty without one

private:
    std::string _lastShowed;
};

}  // namespace chains
