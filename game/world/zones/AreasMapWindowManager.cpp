#include "game/world/zones/AreasMapWindowManager.h"

#include "engine/container/Service.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/hud/ScreenHintManager.h"
#include "game/framework/storage/IDataService.h"
#include "game/offers/timeoffers/TimeOfferIconManager.h"
#include "game/player/tabs/MainWindows.h"
#include "game/quests/hints/ConditionQuestHintManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/zones/LocationZones.h"
#include "game/world/zones/LocationZonesManager.h"
#include "game/world/zones/OpenGlobalMapSignal.h"
#include "game/world/zones/ZoneSignals.h"

namespace world {

void AreasMapWindowManager::Listen() {
    AreasMapWindow::Actions actions{.OnArea = {this, &AreasMapWindowManager::OnArea},
                                    .OnClose = {this, [this] { CloseSelf(); }}};
    const auto offer = [this](engine::Callback<>& button, const char* window) {
        if (_mainWindows.Offers(window)) button = {this, [this, window] { _mainWindows.Open(window); }};
    };
    offer(actions.OnMail, "Mail");
    offer(actions.OnBank, "Shop");
    offer(actions.OnQuest, "Journal");
    offer(actions.OnSettings, "Settings");
    _view->Listen(actions);
    _offerIcon.Listen();
}

void AreasMapWindowManager::Show() {
    Extends::Show();
    _view->SetMailCounter(_mail.CountOnlyNotShowed());
    _view->ShowAreas(_zones);
    _view->SetSelectedArea(LocationZonesManager::CurrentZone);
    _statisticsAdd.Fire("window.open.map", 1);  // may bring the next task, and so its place
    const std::string& aim = _hints.AskedPlace();
    _view->ShowQuestPoint(aim.empty() ? aim : _zones.GetZone(aim));
    _questCard.Attach(_view->QuestCondition());
    _offerIcon.Attach(_view->GetTransform());
}
void AreasMapWindowManager::Hide(engine::Callback<> onComplete) {
    _questCard.Detach();
    _offerIcon.Detach();
    Extends::Hide(std::move(onComplete));
    _statisticsAdd.Fire("window.close.map", 1);
}

void AreasMapWindowManager::OnArea(const std::string& zone) {
    CloseSelf();
    _enterZone.Fire(zone, "", false);
}

int GlobalMapOpenCounterState::Counter() const { return _store.GetInt(SAVE_KEY); }
void GlobalMapOpenCounterState::Set(int count) { _store.SetInt(SAVE_KEY, count); }

AreasMapOpenSystem::AreasMapOpenSystem(OpenGlobalMapSignal& open, ui::WindowsController& windows,
                                       GlobalMapOpenCounterState& counter, app::PlayerManager& player) {
    open.Listen(this, [&windows, &counter, &player] {
        if (app::BlockMechanicsService::IsBlocked(app::EMechanic::GlobalMap) || player.IsDead()) return;
        windows.Window<AreasMapWindowManager>().Fire();
        counter.Set(counter.Counter() + 1);
    });
}

}  // namespace world

SERVICE(world::AreasMapWindowManager)
TRAIT(world::AreasMapWindowManager, ui::RequiredPauseSettings())
SERVICE(world::GlobalMapOpenCounterState)
SERVICE(world::AreasMapOpenSystem)
