#pragma once
#include "game/actions/aim/BeforeHim.h"
#include "game/actions/gathering/PickWithItem.h"

namespace actions {

// Mines the rock that the player stands before: whoever runs up to it looks over it in the end. Whatever else he can use
// or fetch here comes first.
class NearRock final : public PickWithPickaxe {
public:
    NearRock(PickWithItemNeeds needs, BeforeHim before) : PickWithPickaxe(needs), _before(before) {}
    int Priority() const override { return 90; }

private:
    bool SeesNode() override;
    BeforeHim _before;
};

}  // namespace actions
