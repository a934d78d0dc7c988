#pragma once
#include "engine/container/Container.h"

#include <string>

namespace app {
struct StatisticsHappened;
}

namespace chains {

class ChainsState;
class PlayerStateValidator;
struct IChain;
struct TriggerChain;

// Starts each chain at its key if the moment is good, else as soon as it is. At most one starts in a frame.
class ChainStartSystem final : public engine::Implements<engine::IInitializable, engine::ITickable> {
public:
    ChainStartSystem(app::StatisticsHappened& statisticsHappened, TriggerChain& triggerChain, ChainsState& chains,
                     PlayerStateValidator& player);
    void Initialize() override;  // a fresh game begins with the table's first chain
    void Tick() override;

private:
    void OnStatistics(const std::string& key, int quantity);
    void OnTriggerChain(const std::string& uid, bool isTriggered);
    void StartOrTrigger(IChain& chain);
    bool CanStart(IChain& chain) const;

    ChainsState& _chains;
    PlayerStateValidator& _player;
    bool _isLoaded = false;  // all of the game: from the first frame on
};

}  // namespace chains
