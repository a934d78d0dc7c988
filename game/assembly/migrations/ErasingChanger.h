#pragma once
#include "engine/container/Container.h"
#include "game/assembly/migrations/IUpdateChanger.h"

namespace app {
class GameDataSaver;
class PlayerManager;
class StatisticsManager;
}  // namespace app
namespace framework {
struct IDataService;
}
namespace items {
class ContainersFactory;
}

namespace assembly {

class SendAllItemsToMail;

// Gives up a save that is too old to be mended. The player begins a new game, and finds his old things in the mail and
// his dublons in his purse.
class ErasingChanger : public engine::Implements<IUpdateChanger> {
public:
    struct Plan {
        const char *Max, *Version;  // it is for any version below Max
        const char* Name;           // part of the keys that it saves under
        bool SendsItems = true, MarksArtefacts = false, SendsCurrency = false;
        bool FillsStamina = false;
        enum { Reloads, Deletes, DeletesWithStorages } Player = Deletes;
        bool KeepsPlace = false;  // the place where the player was
        bool ClearsStatistics = false;
        const char* MoneyKey = ".data";
        bool SavesPlayer = false;
    };

    std::string MinVersionInclusive() const override { return ""; }
    std::string MaxVersionExclusive() const override { return _plan.Max; }
    std::string Version() const override { return _plan.Version; }
    void PreUpdateAction() override;
    void PostUpdateAction() override;

protected:
    ErasingChanger(const Plan& plan, framework::IDataService& dataService, app::PlayerManager& playerManager,
                   SendAllItemsToMail& sendAllItemsToMail, items::ContainersFactory& containersFactory,
                   app::StatisticsManager& statisticsManager, app::GameDataSaver& gameDataSaver);

private:
    void Erase(int money);
    std::string Key(const char* end) const { return std::string("update.") + _plan.Name + end; }
    const Plan& _plan;
    framework::IDataService& _dataService;
    app::PlayerManager& _playerManager;
    SendAllItemsToMail& _sendAllItemsToMail;
    items::ContainersFactory& _containersFactory;
    app::StatisticsManager& _statisticsManager;
    app::GameDataSaver& _gameDataSaver;
    bool _pureInstall = false;
};

}  // namespace assembly
