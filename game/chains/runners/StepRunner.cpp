#include "game/chains/runners/StepRunner.h"

#include "engine/scene/Transform.h"
#include "game/actions/body/LookSignals.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/craft/crafting/IncreasingIngredientsManager.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/offers/perks/FreePerksService.h"
#include "game/world/flight/FlyView.h"

#include <algorithm>

namespace chains {

using craft::BlockRecipesService, craft::IncreasingIngredientsManager;

StepRunner::StepRunner(EStep type, const StepRunnerNeeds& needs) : StepRunnerNeeds(needs), _type(type) {
    if (!_removeNow) return;
    _removeNow->Listen(this, [this](const building::NewBuildValue& piece) {
        const bool isLast = IncreasingIngredientsManager::Count(piece.Uid) <= 1;
        for (const RunningStep& each : _running)
            if (isLast && std::ranges::count(each.Step->Replaced(), piece.Uid))
                BlockRecipesService::SetFree({piece.Uid});
    });
}

void StepRunner::Run(IChain& chain, IChainStep& step) {
    _analyticsRaft.SendChainStepStart(chain.Uid(), step.Uid());
    GatesOfSteps gates;
    gates.Add(step);
    if (IsDone(step)) {
        _gates.Apply(gates);
        return chain.NextStep();
    }
    step.IsBackground() ? chain.SetBackground() : chain.SetActive();
    Look(step.Flags());
    _gates.Apply(gates);
    const RunningStep running{&chain, &step};
    SetFree(running, true);
    _running.push_back(running);
    bool hasBegun = false;
    engine::Guarded("StepRunner", [&] { Begin(running), hasBegun = true; });
    if (!hasBegun) End(running);  // one that can't be done holds nobody up
}

void StepRunner::End(const RunningStep& running) {
    if (!Forget(running)) return;
    SetFree(running, false);
    if (ReportsEnd()) _analyticsRaft.SendChainStepFinish(running.Chain->Uid(), running.Step->Uid());
    engine::Guarded("StepRunner", [&] { Finish(running); });
    running.Chain->NextStep();
    _chainStepEnded.Fire(*running.Step);
}
void StepRunner::Stop(IChain& chain) {
    const auto found = std::ranges::find(_running, &chain, &RunningStep::Chain);
    if (found == _running.end()) return;
    const RunningStep running = *found;
    Forget(running);
    SetFree(running, false);
    BreakOff(running);
    Finish(running);
    _chainStepEnded.Fire(*running.Step);
}
bool StepRunner::Forget(const RunningStep& running) { return std::erase(_running, running) > 0; }

void StepRunner::SetFree(const RunningStep& running, bool free) {
    const IChainStep& step = *running.Step;
    if (!free) BlockRecipesService::RemoveFree(&step);
    if (free) BlockRecipesService::SetFree(step.FreeRecipes(), &step);
    for (const std::string& piece : step.Replaced())
        if (free && !IncreasingIngredientsManager::Count(piece)) BlockRecipesService::SetFree({piece}, &step);
    using offers::FreePerksService, offers::PerkNames;
    if (step.FreePerk() == PerkNames::NotDefined) return;  // it may be another step's
    FreePerksService::FreePerk = free ? step.FreePerk() : PerkNames::NotDefined;
    FreePerksService::Step = running.Chain->Uid() + "." + step.Uid();
}

void StepRunner::Look(EStepFlags flags) {
    if (!_flyView) return;
    const engine::Vector3 ahead = _flyView->GetTransform().Right() * 10;
    if (Has(flags, EStepFlags::LookToRaftForward)) _playerLookAt.Fire(_flyView->Position() + ahead, 0.2f);
    if (Has(flags, EStepFlags::LookToRaftBackward)) _playerLookAt.Fire(_flyView->Position() - ahead, 0.2f);
}

}  // namespace chains
