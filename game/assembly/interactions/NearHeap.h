#pragma once
#include "game/actions/aim/BeforeHim.h"
#include "game/actions/gathering/PickWithEmptyHands.h"

namespace actions {

// Takes from the heap or plant that the player stands before: whoever runs up to it looks over it in the end. Whatever
// else he can use here comes first, and what he has no room for is left aside.
class NearHeap final : public PickWithEmptyHands {
public:
    NearHeap(PickWithEmptyHandsNeeds needs, BeforeHim before) : PickWithEmptyHands(needs), _before(before) {}
    int Priority() const override { return 105; }
    bool Check() override;
    bool IsForFist() const override { return false; }

private:
    BeforeHim _before;
};

}  // namespace actions
