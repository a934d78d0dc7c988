#pragma once
#include "engine/container/Container.h"
#include "game/chains/engine/IChain.h"
#include "game/chains/steps/StepGates.h"

#include <functional>

namespace app {
struct StatisticsAdd;
}

namespace chains {

class ChainCraftConditionChecker;
class ChainFabric;
class ChainSaveService;
class InterruptBehaviours;
enum class EChainStatus;
struct ChainSaveValue;
struct IChainsDataService;

// Where a chain is. It is in one place at a time.
enum class ChainPlace {
    Pending,      // waits for its start condition
    Triggered,    // waits for a good moment
    Starting,     // its first step is on the way
    Active,       // has the player's attention: no other starts meanwhile
    Background,   // runs beside the others
    Interrupted,  // was in the background when the game ended, and goes on as soon as it can
    Finished
};

struct ChainsStateNeeds {
    using FromContainer = void;
    ChainFabric& _fabric;
    ChainSaveService& _save;
    IChainsDataService& _data;
    InterruptBehaviours& _behaviours;
    ChainCraftConditionChecker& _craftCondition;
    app::StatisticsAdd& _statisticsAdd;
    StepGates _gates;
};

// Owns the chains, and keeps where each one is.
class ChainsState final : public engine::Implements<engine::IInitializable>, ChainsStateNeeds {
public:
    explicit ChainsState(ChainsStateNeeds needs);
    ~ChainsState();
    void Initialize() override;  // makes them, and puts each where the save left it

    IChain* Find(ChainPlace place, const std::function<bool(IChain&)>& holds = {}) const;  // the table's first one
    IChain* ActiveChain() const { return Find(ChainPlace::Active); }
    bool HasActiveChain() const { return ActiveChain() != nullptr; }

    void TriggerChain(IChain& chain);
    void StartChain(IChain& chain);
    void ResumeChain(IChain& chain);  // one that was broken off, from the beginning of its step
    void UnTriggerChain(const std::string& uid);
    void EndChain(const std::string& uid);  // does nothing to one that doesn't run

private:
    struct Entry {
        std::unique_ptr<IChain> Chain;
        ChainPlace Place = ChainPlace::Pending;
    };
    void Restore();
    void Restore(Entry& entry, const ChainSaveValue& saved);
    void Listen(IChain& chain);
    bool Put(IChain& chain, ChainPlace place, EChainStatus status);

    void OnChainActive(IChain& chain);
    void OnChainBackground(IChain& chain);
    void OnChainEnd(IChain& chain);
    void OnChainSkip(IChain& chain);

    std::vector<Entry> _chains;  // in the table's order
};

}  // namespace chains
