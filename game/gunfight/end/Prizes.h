#pragma once
// Dublons won in a level wait for the raft.

#include "engine/container/Container.h"

namespace app {
struct AddItemGroup;
}
namespace framework {
struct IDataService;
}

namespace gunfight {

class GunFightBonusCollectorManager;
struct GunFightEventSignal;

constexpr const char* PrizesSaveKey = "saved.prizes.after.gunfight";

class GunFightPrizesCollector final : public engine::Implements<> {
public:
    GunFightPrizesCollector(GunFightEventSignal& events, GunFightBonusCollectorManager& collectors,
                            framework::IDataService& dataService);

private:
    void CollectAfterWin();
    GunFightBonusCollectorManager& _collectors;
    framework::IDataService& _dataService;
};

// On the raft: gives what waits, and forgets it in the same frame.
class GunFightPrizesGiver final : public engine::Implements<engine::IInitializable> {
public:
    GunFightPrizesGiver(app::AddItemGroup& addItemGroup, framework::IDataService& dataService)
        : _addItemGroup(addItemGroup), _dataService(dataService) {}
    void Initialize() override;

private:
    app::AddItemGroup& _addItemGroup;
    framework::IDataService& _dataService;
};

}  // namespace gunfight
