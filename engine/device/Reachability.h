#pragma once
#include "engine/core/Life.h"

namespace engine {

// Whether the device has any way to the internet.
class Reachability : public Trackable {
public:
    virtual ~Reachability() = default;
    virtual bool Reachable() const = 0;
};

}  // namespace engine
