#include "game/chains/engine/ChainStartSystem.h"

#include "engine/container/Service.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/checks/PlayerStateValidator.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/chains/engine/ChainsState.h"

namespace chains {

ChainStartSystem::ChainStartSystem(app::StatisticsHappened& statisticsHappened, TriggerChain& triggerChain,
                                   ChainsState& chains, PlayerStateValidator& player)
    : _chains(chains), _player(player) {
    statisticsHappened.Listen(this, &ChainStartSystem::OnStatistics);
    triggerChain.Listen(this, &ChainStartSystem::OnTriggerChain);
}

void ChainStartSystem::Initialize() {
    using enum ChainPlace;
    for (const ChainPlace place : {Triggered, Active, Background, Interrupted, Finished})
        if (_chains.Find(place)) return;
    if (IChain* first = _chains.Find(Pending)) _chains.TriggerChain(*first);
}

void ChainStartSystem::OnStatistics(const std::string& key, int) {
    if (key.empty()) return;
    std::vector<IChain*> called;  // first all of them: what starts may wait again at once
    _chains.Find(ChainPlace::Pending, [&](IChain& each) {
        if (each.StartCondition() == key) called.push_back(&each);
        return false;
    });
    for (IChain* chain : called) StartOrTrigger(*chain);
}
void ChainStartSystem::OnTriggerChain(const std::string& uid, bool isTriggered) {
    if (!isTriggered) {
        _chains.EndChain(uid);
        _chains.UnTriggerChain(uid);
    } else if (IChain* chain =
                   _chains.Find(ChainPlace::Pending, [&](const IChain& each) { return each.Uid() == uid; })) {
        StartOrTrigger(*chain);
    }
}
void ChainStartSystem::StartOrTrigger(IChain& chain) {
    CanStart(chain) ? _chains.StartChain(chain) : _chains.TriggerChain(chain);
}

bool ChainStartSystem::CanStart(IChain& chain) const {
    if (!_isLoaded || _chains.HasActiveChain()) return false;
    const IChainStep* step = chain.CurrentStep();
    const bool isBackground = (step ? step : chain.Steps().front().get())->IsBackground();
    return (isBackground || !_player.IsBusy()) && (!chain.RequiresItem() || _player.HasItem(chain.RequiredItem())) &&
           (!chain.RequiresThingGroup() || _player.HasItem(chain.RequiredThingGroup())) && chain.CanStart();
}

void ChainStartSystem::Tick() {
    if (app::SaveFlags::SandboxEnabled) return;  // no story there
    _isLoaded = true;
    if (IChain* chain = _chains.Find(ChainPlace::Triggered, [this](IChain& each) { return CanStart(each); }))
        _chains.StartChain(*chain);
    const auto canResume = [](IChain& each) { return each.IsInterrupted() && each.CanResume(); };
    for (const ChainPlace place : {ChainPlace::Active, ChainPlace::Interrupted})
        if (IChain* chain = _chains.Find(place, canResume)) _chains.ResumeChain(*chain);
}

}  // namespace chains

SERVICE(chains::ChainStartSystem)
