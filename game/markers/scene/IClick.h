#pragma once
#include "engine/core/Life.h"

namespace markers {

// What a tap on a thing in the world reaches, on the thing itself or above it.
struct IClick {
    virtual ~IClick() = default;
    virtual void Click(bool always) = 0;  // even while it is hidden
};

struct IListen {
    virtual ~IListen() = default;
    virtual void Listen(engine::Callback<> onClick) = 0;  // in place of what it had
    virtual void Unlisten() = 0;
};

}  // namespace markers
