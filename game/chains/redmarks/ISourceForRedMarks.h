#pragma once
#include "engine/core/Fields.h"

namespace chains {

ENUM(RedMarkType, Perks, Skills)

// Tells a button's red mark how much waits behind the button.
struct ISourceForRedMarks {
    virtual ~ISourceForRedMarks() = default;
    virtual RedMarkType Type() const = 0;
    virtual int GetValue() const = 0;
    virtual void Listen(engine::Callback<RedMarkType, int> listener) = 0;
    virtual void UnListen(engine::Callback<RedMarkType, int> listener) = 0;
};

}  // namespace chains
