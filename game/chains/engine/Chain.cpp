#include "game/chains/engine/Chain.h"

#include "game/chains/rows/ChainsData.h"
#include "game/chains/triggers/TimeTrigger.h"

#include <algorithm>

namespace chains {

std::string Chain::StartCondition(const ChainValue& row) {
    if (row.Start.IsFirst) return "";
    if (!row.Start.Trigger.empty()) return row.Start.Trigger;
    return row.Start.PreviousChainUid.empty() ? "" : GetChainEndEvent(row.Start.PreviousChainUid);
}

Chain::Chain(const ChainValue& row, int priority, std::vector<std::unique_ptr<IChainStep>> steps,
             std::unique_ptr<chains::TimeTrigger> timeTrigger)
    : _row(row),
      _priority(priority),
      _steps(std::move(steps)),
      _timeTrigger(std::move(timeTrigger)),
      _startCondition(StartCondition(row)),
      _craftCondition("craft.item." + row.FinishOnCraft) {}
Chain::~Chain() = default;

const std::string& Chain::Uid() const { return _row.Uid; }
bool Chain::IsFirst() const { return _row.Start.IsFirst; }
const std::string& Chain::RequiredItem() const { return _row.RequiredItem; }
items::ThingGroup Chain::RequiredThingGroup() const { return _row.RequiredThingGroup; }
bool Chain::RequiresThingGroup() const { return _row.RequiresThingGroup; }

int Chain::IndexOf(const std::string& uid) const {
    return static_cast<int>(std::ranges::find(_steps, uid, &IChainStep::Uid) - _steps.begin());
}
IChainStep* Chain::CurrentStep() const {
    return _current >= 0 && _current < Count() ? _steps[_current].get() : nullptr;
}

void Chain::NextStep() {
    if (IChainStep* step = CurrentStep()) step->UnlistenInterruption();
    _current = std::min(_current + 1, Count());
    StartCurrentStep();
}
void Chain::StartCurrentStep() {
    if (IChainStep* step = CurrentStep())
        step->Start(*this);
    else
        End();
}
bool Chain::CanStart() {
    IChainStep* step = CurrentStep();
    return (step ? step : _steps.front().get())->CanRun(*this);
}
bool Chain::CanResume() { return CurrentStep() && CurrentStep()->CanRun(*this); }

std::string Chain::GetFirstBefore(EInterruptBehaviour behaviour, const std::string& uid) const {
    if (!HasStep(uid)) return "";
    for (int i = IndexOf(uid) - 1; i >= 0; --i)
        if (_steps[i]->InterruptBehaviour() == behaviour) return _steps[i]->Uid();
    return "";
}

}  // namespace chains
