#pragma once
#include "engine/core/Fields.h"

namespace world {

// How much craft stamina the hook takes, and what it costs to restore it.
class RecallSettings final : public engine::Trackable {
public:
    FIELDS(_recallCost, _restorePortionSize, _restoreToMaxCostForOneStamina, _failedRecallsBeforeOffer)
    int RecallCost() const { return _recallCost; }
    int RestorePortionSize() const { return _restorePortionSize; }  // for one video
    int RestoreToMaxCostForOneStamina() const { return _restoreToMaxCostForOneStamina; }
    int FailedRecallsBeforeOffer() const { return _failedRecallsBeforeOffer; }

private:
    int _recallCost = 0, _restorePortionSize = 0, _restoreToMaxCostForOneStamina = 2, _failedRecallsBeforeOffer = 3;
};

}  // namespace world
