#include "game/menus/start/MainScreenManagers.h"

#include "engine/container/Service.h"
#include "engine/device/Device.h"
#include "game/ads/privacy/PrivacyUpdateWindowManager.h"
#include "game/app/settings/AbTestManager.h"
#include "game/app/startup/LevelManager.h"
#include "game/framework/storage/IDataService.h"
#include "game/menus/start/GameLaunchCounterState.h"
#include "game/menus/start/Geo.h"
#include "game/menus/start/StartGameService.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

#include <algorithm>
#include <array>
#include <string_view>

namespace gunfight {
class SelectStageWindowManager;
}

namespace menus {

class MainScreenWindowManager2;

bool BadBehaviourModels::IsBadBehaviourModels(const engine::Device& device) {
    constexpr std::array<std::string_view, 7> models = {"Xiaomi M2006C3LG", "Xiaomi M2006C3MNG", "Xiaomi M2006C3MG",
                                                        "OPPO CPH2471",     "OPPO CPH2477",      "OPPO CPH2239",
                                                        "TECNO TECNO BF7"};
    return std::find(models.begin(), models.end(), device.Model()) != models.end();
}

AMainScreenManager::AMainScreenManager(ui::WindowsController& windows, ui::WindowsOpenSequencer& sequencer,
                                       framework::IDataService& dataService, IGameLaunchCounterState& launchCounter,
                                       app::LevelManager& levelManager, IStartGameService& startGame,
                                       app::AbTestManager& abTests, Geo& geo, engine::Device& device)
    : _device(device),
      _windows(windows),
      _sequencer(sequencer),
      _dataService(dataService),
      _launchCounter(launchCounter),
      _levelManager(levelManager),
      _startGame(startGame),
      _abTests(abTests),
      _geo(geo) {}

void AMainScreenManager::Initialize() {
    if (!IsFastFirstStart()) return ContinueShow();
    ShowOffer({this, [this] {
                   _startGame.DetectGraphics({this, [this] {
                                                  const engine::Callback<> start(
                                                      this, [this] { _startGame.StartGameImmediately(); });
                                                  AskPrivacy(start, start);
                                              }});
               }});
}

bool AMainScreenManager::IsFastFirstStart() const {
    return !BadBehaviourModels::IsBadBehaviourModels(_device) &&
           _abTests.GetGroupForTest("First_Start") == app::AbTestGroupName::Fast_First_Start &&
           _launchCounter.IsFirstLaunch() && _startGame.IsFirstStart();
}

void AMainScreenManager::ContinueShow() {
    _windows.Window<MainScreenWindowManager2>().Fire();
    // After a level of Pell's tales the choice of the next one opens over the menu.
    if (_levelManager.LastScene().find("Loc_GunFight") != std::string::npos)
        return _windows.Window<gunfight::SelectStageWindowManager>().Fire();
    ShowOffer({this, [this] { AskPrivacy({}, {}); }});  // one after the other
}

// The lookup runs in any case: others want to know the country, too.
void AMainScreenManager::AskPrivacy(engine::Callback<> onAccept, engine::Callback<> notNeeded) {
    _geo.GetGdpr({this, [this, onAccept = std::move(onAccept), notNeeded = std::move(notNeeded)](bool needed) {
                      if (!needed || IsPrivacyShow()) return notNeeded();
                      _sequencer.AddInQueue<ads::PrivacyUpdateWindowManager>(onAccept);
                  }});
}

bool AMainScreenManager::IsPrivacyShow() const {
    return _dataService.GetBool(ads::PrivacyUpdateWindowManager::IS_PRIVACY_SHOWN_KEY, false);
}

void AndroidMainScreenManager::ShowOffer(engine::Callback<> onEndOffer) {
    if (_subscription.HasSubscription() || _subscription.HasProVersion() ||
        BadBehaviourModels::IsBadBehaviourModels(_device))
        return onEndOffer();
    _onBoarding.SetEndSubscriptionShow(std::move(onEndOffer));
    _onBoarding.OpenNextWindow();
}

}  // namespace menus

SERVICE(menus::AndroidMainScreenManager)
SERVICE(menus::IOSMainScreenManager)
