#include "game/chains/engine/ChainsState.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/checks/ChainCraftConditionChecker.h"
#include "game/chains/engine/ChainFabric.h"
#include "game/chains/interrupts/InterruptBehaviours.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/save/ChainSaveService.h"
#include "game/chains/triggers/TimeTrigger.h"

#include <algorithm>

namespace chains {

ChainsState::ChainsState(ChainsStateNeeds needs) : ChainsStateNeeds(needs) {}
ChainsState::~ChainsState() = default;

// --- Made, and put where they were ---

void ChainsState::Initialize() {
    int priority = 0;
    for (const ChainValue& row : _data.GetAll())
        if (auto chain = _fabric.CreateChain(priority++, row)) _chains.push_back({std::move(chain)});
    Restore();
    for (const Entry& each : _chains) {
        Listen(*each.Chain);
        if (TimeTrigger* trigger = each.Chain->TimeTrigger(); trigger && each.Place != ChainPlace::Finished)
            trigger->Activate();
    }
}

void ChainsState::Restore() {
    for (Entry& each : _chains)
        if (const ChainSaveValue* saved = _save.TryGetSavedChain(each.Chain->Uid())) Restore(each, *saved);

    // A chain that came with an update, and waits for the end of one that is finished already, would wait for ever.
    for (Entry& each : _chains)
        if (!_save.TryGetSavedChain(each.Chain->Uid()) && Find(ChainPlace::Finished, [&](const IChain& chain) {
                return GetChainEndEvent(chain.Uid()) == each.Chain->StartCondition();
            }))
            Put(*each.Chain, ChainPlace::Triggered, EChainStatus::Triggered);

    // A newer table may open more than the player's steps did, so all are applied again. Chains that aren't finished
    // come last: they decide on what is closed.
    GatesOfSteps passed;
    for (const Entry& each : _chains)
        if (each.Place == ChainPlace::Finished)
            for (const auto& step : each.Chain->Steps()) passed.Add(*step);
    for (const Entry& each : _chains)
        if (const IChainStep* current = each.Chain->CurrentStep())
            for (const auto& step : each.Chain->Steps()) {
                passed.Add(*step);
                if (step.get() == current) break;
            }
    _gates.Apply(passed);
}

void ChainsState::Restore(Entry& entry, const ChainSaveValue& saved) {
    IChain& chain = *entry.Chain;
    const bool runs = saved.ChainStatus == EChainStatus::Active || saved.ChainStatus == EChainStatus::Background;
    if (saved.ChainStatus != EChainStatus::Finished && chain.HasStep(saved.StepUid))
        chain.SetStep(saved.StepUid);
    else if (runs)
        chain.SetStep(chain.Steps().front()->Uid());  // the table has other steps now
    chain.SetIsInterrupted(runs);
    switch (saved.ChainStatus) {
        case EChainStatus::Active:
            entry.Place = ChainPlace::Active;
            break;
        case EChainStatus::Background:
            entry.Place = ChainPlace::Interrupted;
            break;
        case EChainStatus::Finished:
            entry.Place = ChainPlace::Finished;
            break;
        case EChainStatus::Pending:
            entry.Place = ChainPlace::Pending;
            break;
        case EChainStatus::Triggered:
            entry.Place = ChainPlace::Triggered;
            break;
    }
}

void ChainsState::Listen(IChain& chain) {
    chain.OnActive().Listen(this, &ChainsState::OnChainActive);
    chain.OnBackground().Listen(this, &ChainsState::OnChainBackground);
    chain.ChainFinish().Listen(this, &ChainsState::OnChainEnd);
    chain.OnChainSkip().Listen(this, &ChainsState::OnChainSkip);
}

// --- Asked ---

IChain* ChainsState::Find(ChainPlace place, const std::function<bool(IChain&)>& holds) const {
    for (const Entry& each : _chains)
        if (each.Place == place && (!holds || holds(*each.Chain))) return each.Chain.get();
    return nullptr;
}

void ChainsState::TriggerChain(IChain& chain) { Put(chain, ChainPlace::Triggered, EChainStatus::Triggered); }

void ChainsState::StartChain(IChain& chain) {
    std::ranges::find(_chains, &chain, [](const Entry& each) { return each.Chain.get(); })->Place =
        ChainPlace::Starting;
    if (_craftCondition.IsConditionValid(chain.CraftCondition()))
        _behaviours.Finish(chain);
    else
        chain.NextStep();
}
void ChainsState::ResumeChain(IChain& chain) {
    chain.SetIsInterrupted(false);  // it may be broken off again at once
    chain.StartCurrentStep();
}

void ChainsState::UnTriggerChain(const std::string& uid) {
    if (IChain* chain = Find(ChainPlace::Triggered, [&](const IChain& each) { return each.Uid() == uid; }))
        Put(*chain, ChainPlace::Pending, EChainStatus::Pending);
}
void ChainsState::EndChain(const std::string& uid) {
    const auto isMeant = [&](const IChain& each) { return each.Uid() == uid; };
    IChain* chain = nullptr;
    for (const ChainPlace place : {ChainPlace::Active, ChainPlace::Background, ChainPlace::Interrupted})
        if (!chain) chain = Find(place, isMeant);
    if (chain) _behaviours.Finish(*chain);
}

// --- Told by the chains ---

// A chain that was skipped remembers at which step, and later begins behind it. What is finished stays so, whoever
// calls: the end of a step may have ended its chain.
bool ChainsState::Put(IChain& chain, ChainPlace place, EChainStatus status) {
    Entry& entry = *std::ranges::find(_chains, &chain, [](const Entry& each) { return each.Chain.get(); });
    if (entry.Place == ChainPlace::Finished) return false;
    entry.Place = place;
    const IChainStep* step = chain.CurrentStep();
    _save.Save(chain.Uid(), step ? step->Uid() : "", status);
    return true;
}

void ChainsState::OnChainActive(IChain& chain) { Put(chain, ChainPlace::Active, EChainStatus::Active); }
void ChainsState::OnChainBackground(IChain& chain) { Put(chain, ChainPlace::Background, EChainStatus::Background); }
void ChainsState::OnChainSkip(IChain& chain) { Put(chain, ChainPlace::Pending, EChainStatus::Pending); }
void ChainsState::OnChainEnd(IChain& chain) {
    if (!Put(chain, ChainPlace::Finished, EChainStatus::Finished)) return;
    if (TimeTrigger* trigger = chain.TimeTrigger()) trigger->Deactivate();
    _statisticsAdd.Fire(GetChainEndEvent(chain.Uid()), 1);
}

}  // namespace chains

SERVICE(chains::ChainsState)
