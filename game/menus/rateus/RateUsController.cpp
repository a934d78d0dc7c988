#include "game/menus/rateus/RateUsController.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/ModernQuestBlockService.h"
#include "game/quests/core/QuestSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace menus {

class RateUsWindowManager;
class SendMailManager;
class SendMailWindow;

RateUsController::RateUsController(framework::IDataService& dataService, RateUsShow& rateUsShow,
                                   quests::ModernQuestComplete& questComplete)
    : _dataService(dataService) {
    _showCounter = _dataService.GetInt(SAVE_KEY, 0);
    rateUsShow.Listen(this, [this] { Show(); });
    questComplete.Listen(this, [this](const quests::FullInfoQuest&) { Show(); });
}

void RateUsController::Show() { Show(quests::ModernQuestBlockService::CanShowRateUs()); }
void RateUsController::Show(bool mayAsk) {
    if (mayAsk && _showCounter <= 99 && _showCounter % 3 == 0) Keep(_showCounter + 1);
}
void RateUsController::OnRate() { Keep(100); }
void RateUsController::Keep(int count) {
    _showCounter = count;
    _dataService.SetInt(SAVE_KEY, count);
    _dataService.Save();
}

class RateUsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<RateUsShow>();
        Bind<RateUsController>().AtStart();
        Bind<RateUsWindowManager>();
        Bind<SendMailManager>();
        BindWindow<SendMailWindow>("SendMail");
    }
};

}  // namespace menus

SERVICE(menus::RateUsController)
INSTALLER_OF("Game", menus::RateUsInstaller)
