#include "game/quests/core/ModernQuest.h"

#include <algorithm>

namespace quests {

bool ModernQuestSaveValue::IsDone() const { return std::ranges::all_of(Remaining, &Condition::IsDone); }

int FullInfoQuest::CurrentStep() const {
    const auto& remaining = SaveValue->Remaining;
    const std::size_t step = std::ranges::find_if_not(remaining, &Condition::IsDone) - remaining.begin();
    return step < std::min(remaining.size(), DbValue->EndConditions.size()) ? static_cast<int>(step) : -1;
}

const Condition* FullInfoQuest::CurrentCondition() const {
    const int step = CurrentStep();
    return step < 0 ? nullptr : &DbValue->EndConditions[step];
}

}  // namespace quests
