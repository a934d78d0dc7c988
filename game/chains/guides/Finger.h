#pragma once
// A finger that points at the button to press next.

#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace chains {

struct FingersFTUEEvent {
    std::string StartKey, FinishKey;  // statistics
    FIELDS(StartKey, FinishKey)
    bool operator==(const FingersFTUEEvent&) const = default;
};
struct FingersFTUEValue {
    std::string ButtonUid;
    int Priority = 0;
    std::string Text;  // beside the finger; may be empty
    std::vector<FingersFTUEEvent> Events;
    FIELDS(ButtonUid, Priority, Text, Events)
    bool operator==(const FingersFTUEValue&) const = default;
};

struct Finger {
    FingersFTUEValue Value;  // of the button to press now
    bool BlockButtonClick = false, WithShadow = false;
    bool operator==(const Finger&) const = default;
};

struct RunFingerValue {
    std::string Uid;         // of the button
    bool IsForInfo = false;  // it can't be pressed: a tap on the shadow will do
    bool WithoutShadow = false;
};

}  // namespace chains
