#include "game/assembly/migrations/ErasingChanger.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/assembly/migrations/UpdateChoice.h"
#include "game/assembly/save/SendAllItemsToMail.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/statistics/GameDataSaver.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/app/save/PlayerManager.h"
#include "game/shop/mail/MailManager.h"

namespace assembly {

ErasingChanger::ErasingChanger(const Plan& plan, framework::IDataService& dataService,
                               app::PlayerManager& playerManager, SendAllItemsToMail& sendAllItemsToMail,
                               items::ContainersFactory& containersFactory, app::StatisticsManager& statisticsManager,
                               app::GameDataSaver& gameDataSaver)
    : _plan(plan),
      _dataService(dataService),
      _playerManager(playerManager),
      _sendAllItemsToMail(sendAllItemsToMail),
      _containersFactory(containersFactory),
      _statisticsManager(statisticsManager),
      _gameDataSaver(gameDataSaver) {}

// All of it is written within one frame, so that the store holds the old save or the new one with the mail.
void ErasingChanger::PreUpdateAction() {
    if (_dataService.Has(Key(".done"))) return;
    if (const app::PlayerJson* player = _playerManager.GetPlayerJson()) {
        Erase(player->Dublon);
        if (_plan.Player == Plan::Reloads) {
            _playerManager.Initialize();
        } else {
            _playerManager.Delete();
            _containersFactory.ClearEntries();
            if (_plan.Player == Plan::DeletesWithStorages) _containersFactory.RemoveAllContainers();
        }
    } else {
        engine::Log("pure install");
        _pureInstall = true;
    }
    _dataService.SetBool(Key(".done"), true);
    _dataService.Save();
}

void ErasingChanger::Erase(int money) {
    if (_plan.MarksArtefacts) _sendAllItemsToMail.ChangeAllItemsToArtefact();
    if (_plan.SendsItems) _sendAllItemsToMail.SaveAllItems();

    const std::string version = _dataService.GetString(ApplyUpdateChanges::SAVE_VERSION);
    const int extended = _dataService.GetInt("extend.is.done");
    const auto mail = _dataService.GetObject<shop::MailMessages>(shop::MailManager::SAVE_KEY);
    auto place = _plan.KeepsPlace ? _dataService.GetObject<app::BootstrapSceneVo>("bootstrapScene") : std::nullopt;

    _dataService.Clear();
    _gameDataSaver.Load();  // else what was repaired would stay so
    _dataService.SetString(ApplyUpdateChanges::SAVE_VERSION, version);
    _dataService.SetInt("extend.is.done", extended);
    if (mail) _dataService.SetObject(shop::MailManager::SAVE_KEY, *mail);
    if (place) place->name = place->_name, _dataService.SetObject("bootstrapScene", *place);
    _dataService.SetInt(Key(_plan.MoneyKey), money);
    if (_plan.FillsStamina) _dataService.SetBool("craft.stamina.add.to.full", true);

    if (_plan.SendsCurrency) _sendAllItemsToMail.SaveAllCurrency();
    if (_plan.SendsItems) _sendAllItemsToMail.SendToMail();
}

void ErasingChanger::PostUpdateAction() {
    if (_pureInstall) return;
    if (_plan.ClearsStatistics) _statisticsManager.ClearAll();
    const int money = _dataService.GetInt(Key(_plan.MoneyKey));
    if (app::PlayerJson* player = _playerManager.GetPlayerJson(); player && money > 0) player->Dublon = money;
    if (_plan.SavesPlayer) _playerManager.Save();
}

namespace {

using Plan = ErasingChanger::Plan;

constexpr Plan Early(const char* max, const char* name, bool fillsStamina = true) {
    return {.Max = max, .Version = max, .Name = name, .FillsStamina = fillsStamina};
}
constexpr Plan Late(const char* max, const char* version, const char* name) {
    return {.Max = max,
            .Version = version,
            .Name = name,
            .MarksArtefacts = true,
            .SendsCurrency = true,
            .FillsStamina = true,
            .Player = Plan::DeletesWithStorages};
}

template <const Plan& plan>
class Erasing : public ErasingChanger {
public:
    Erasing(framework::IDataService& dataService, app::PlayerManager& playerManager, SendAllItemsToMail& mail,
            items::ContainersFactory& containersFactory, app::StatisticsManager& statisticsManager,
            app::GameDataSaver& gameDataSaver)
        : ErasingChanger(plan, dataService, playerManager, mail, containersFactory, statisticsManager, gameDataSaver) {}
};

constexpr Plan plan022{.Max = "0.22", .Version = "0.22", .Name = "022", .SendsItems = false, .Player = Plan::Reloads};
constexpr Plan plan026 = Early("0.26", "026", false);
constexpr Plan plan027 = Early("0.27", "027", false);
constexpr Plan plan028 = Early("0.28", "028", false);
constexpr Plan plan029 = Early("0.29", "029", false);
constexpr Plan plan030 = Early("0.29", "030");
constexpr Plan plan032 = Early("0.32", "032");
constexpr Plan plan032_1_2 = Early("0.32", "032.1");
constexpr Plan plan032_2 = Early("0.32", "032.2");
constexpr Plan plan032_3 = Early("0.32.3", "032.3");
constexpr Plan plan032_4 = Early("0.32.4", "032.4");
constexpr Plan plan033_2 = [] {
    Plan plan = Late("0.32.4", "0.33.5", "033_5");
    plan.SendsCurrency = false;
    return plan;
}();
constexpr Plan plan033_8 = [] {
    Plan plan = Late("0.33.8", "0.33.8", "033_8");
    plan.MarksArtefacts = false, plan.MoneyKey = ".data.ruby", plan.SavesPlayer = true;
    return plan;
}();
constexpr Plan plan034 = Late("0.34", "0.34", "034");
constexpr Plan plan034_3 = [] {
    Plan plan = Late("0.34.3", "0.34.3", "034_3");
    plan.ClearsStatistics = true;
    return plan;
}();
constexpr Plan plan035 = [] {
    Plan plan = Late("0.35.1", "0.35.10", "035.10");
    plan.ClearsStatistics = plan.KeepsPlace = true;
    return plan;
}();

}  // namespace

class UpdateChange022 final : public Erasing<plan022> { using Erasing::Erasing; };
class UpdateChange026 final : public Erasing<plan026> { using Erasing::Erasing; };
class UpdateChange027 final : public Erasing<plan027> { using Erasing::Erasing; };
class UpdateChange028 final : public Erasing<plan028> { using Erasing::Erasing; };
class UpdateChange029 final : public Erasing<plan029> { using Erasing::Erasing; };
class UpdateChange030 final : public Erasing<plan030> { using Erasing::Erasing; };
class UpdateChange032 final : public Erasing<plan032> { using Erasing::Erasing; };
class UpdateChanger032_1_2 final : public Erasing<plan032_1_2> { using Erasing::Erasing; };
class UpdateChanger032_2 final : public Erasing<plan032_2> { using Erasing::Erasing; };
class UpdateChanger032_3 final : public Erasing<plan032_3> { using Erasing::Erasing; };
class UpdateChanger032_4 final : public Erasing<plan032_4> { using Erasing::Erasing; };
class UpdateChanger033_2 final : public Erasing<plan033_2> { using Erasing::Erasing; };
class UpdateChanger033_8 final : public Erasing<plan033_8> { using Erasing::Erasing; };
class UpdateChanger034 final : public Erasing<plan034> { using Erasing::Erasing; };
class UpdateChanger034_3 final : public Erasing<plan034_3> { using Erasing::Erasing; };
class UpdateChanger035 final : public Erasing<plan035> { using Erasing::Erasing; };

}  // namespace assembly

SERVICE(assembly::UpdateChange022)
SERVICE(assembly::UpdateChange026)
SERVICE(assembly::UpdateChange027)
SERVICE(assembly::UpdateChange028)
SERVICE(assembly::UpdateChange029)
SERVICE(assembly::UpdateChange030)
SERVICE(assembly::UpdateChange032)
SERVICE(assembly::UpdateChanger032_1_2)
SERVICE(assembly::UpdateChanger032_2)
SERVICE(assembly::UpdateChanger032_3)
SERVICE(assembly::UpdateChanger032_4)
SERVICE(assembly::UpdateChanger033_2)
SERVICE(assembly::UpdateChanger033_8)
SERVICE(assembly::UpdateChanger034)
SERVICE(assembly::UpdateChanger034_3)
SERVICE(assembly::UpdateChanger035)
