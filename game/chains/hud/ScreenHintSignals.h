#pragma once
#include "engine/core/Signal.h"

#include <string>
#include <vector>

namespace chains {

struct ScreenHintOpenValue {
    std::string HintAnchorUid;        // "Near", beside the controls, or "Aim", at the edge, for what takes minutes
    std::string TextLocalizationKey;  // none shows no bubble
    std::string GraphicUid;           // "Look", "Move", a ring around the button of that name, or none
    std::string Carried;              // the ring waits until he carries this
    std::string Recipe;               // that the player is to make, if it is one
    std::vector<std::string> Made;    // that, and what else ends it: the craft window opens on the first that it has
    std::string TextWithParts;        // told once he carries all that it takes, with a ring around the craft button
    std::string Place;                // "Raft" or "Ground", where it can be done; anywhere without
    std::string Gate;                 // the place of the area to which the way leads: its gate carries a mark
    std::string Point;                // a quest point to which he is led meanwhile
    bool IsTrip = false;              // it asks for nothing but to go somewhere
    std::string Piece;                // that the task needs; if he has torn it down, he is told to make another
};

struct ShowScreenHint : engine::Signal<ScreenHintOpenValue> {};  // takes the place of the one before
struct HideScreenHint : engine::Signal<> {};

}  // namespace chains
