#include "game/offers/subscription/OnBoardingForChainManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/assets/ResourceManager.h"
#include "game/framework/localization/Localization.h"
#include "game/menus/start/GameLaunchCounterState.h"
#include "game/offers/subscription/SubscriptionTypes.h"
#include "game/offers/subscription/SubscriptionWindowValues.h"
#include "game/ui/windows/WindowsController.h"

namespace offers {

class SubscriptionWindowManager;

void OnBoardingWindow::Listen(engine::Callback<> onContinue) {
    _continue->Listen(onContinue);
    ListenClose(std::move(onContinue));
}
void OnBoardingWindow::Set(const std::string& title, const std::string& description,
                           std::shared_ptr<engine::Sprite> picture) {
    _title->SetText(engine::Upper(title));
    _description->SetText(description);
    _image->SetSprite(std::move(picture));
    _privacy->SetActive(!std::exchange(_wasFilled, true));
}

void OnBoardingForChainManager::Open(OnBoardingSettings screen) {
    _view->Set(_localization.Get(screen.TitleLocalizationKey), _localization.Get(screen.DescriptionLocalizationKey),
               _resources.GetAsset<engine::Sprite>(app::ResourceFolders::WindowPremium, screen.SpriteName));
    _windows.WhenGone<OnBoardingForChainManager>({this, [this] { _chain->OpenNextWindow(); }});
}
void OnBoardingForChainManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

void OnBoardingSubscriptionChainService::OpenNextWindow() {
    if (!_isUnderWay && std::exchange(*WasShown, true)) {
        _later.In(this, 0, [this] { _onEnd(); });
        return;
    }
    const OnBoardingSettings* next = _state.GetNextSettings();
    _isUnderWay = next != nullptr;
    if (!next)
        return _windows.Window<SubscriptionWindowManager, SubscriptionWindowValue>().Fire(
            {.Placement = "onboarding", .OnEnd = _onEnd});
    const bool isFirst = _launches.IsFirstLaunch();
    _analytics.SendOnBoardingEvent(isFirst ? ESubscriptionType::first_time : ESubscriptionType::second_time,
                                   _state.SettingsIdx() + 1);
    _windows.Window<OnBoardingForChainManager, OnBoardingSettings>().Fire(*next);
}

}  // namespace offers

COMPONENT(offers::OnBoardingWindow)
SERVICE(offers::OnBoardingForChainManager)
TRAIT(offers::OnBoardingForChainManager, ui::MayLeaveNothing())
SERVICE(offers::OnBoardingSubscriptionChainService)
