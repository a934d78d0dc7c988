#include "game/player/death/NearDeathWindowManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/CoinsValue.h"
#include "game/player/health/IHealth.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/flight/OwnSlider.h"

namespace player {

void NearDeathWindowView::Listen(engine::Callback<> close, engine::Callback<> hardCoins, engine::Callback<> video) {
    _closeButton->Listen(std::move(close));
    _hardCoinsButton->Listen(std::move(hardCoins));
    _videoButton->Listen(std::move(video));
}
void NearDeathWindowView::Unlisten() {
    _closeButton->Unlisten(), _hardCoinsButton->Unlisten(), _videoButton->Unlisten();
}

void NearDeathWindowView::ShowAnim(int maxHp) {
    _maxHpText->SetText("+" + engine::ToText(maxHp));
    _maxHpText->Object().SetActive(false);
    _sliderValue = 0;
    _slider->SetHorizontal(0);
}
void NearDeathWindowView::Update() {
    if (_sliderValue >= 1) return;
    _sliderValue = std::min(1.f, _sliderValue + _sliderSpeed * GetWorld().GetClock().RealDelta());
    _slider->SetHorizontal(_sliderValue);
    if (_sliderValue >= 1) _maxHpText->Object().SetActive(true);
}

NearDeathWindowManager::NearDeathWindowManager(NearDeathWindowView* view, NearDeathWindowManagerNeeds needs)
    : Extends(view), NearDeathWindowManagerNeeds(needs) {
    _application.OnAppFoldWithoutAd().Watch(this, [this](bool isFolded) {
        if (isFolded && _answer) Close(false);
    });
}

void NearDeathWindowManager::Listen() {
    _view->Listen({this, [this] { Close(false); }}, {this, &NearDeathWindowManager::OnHard},
                  {this, &NearDeathWindowManager::OnVideo});
    _view->ShowAnim(engine::RoundToInt(_health.GetMax()));
}

void NearDeathWindowManager::OnHard() {
    _coinsSub.Fire({.Type = money::CoinsType::Hard,
                    .Quantity = COST_HARD_COINS,
                    .Placement = "near_death",
                    .OnSuccessful = {this, [this] { Close(true); }}});
}
void NearDeathWindowManager::OnVideo() {
    _advertiseShow.ShowVideo("near_death", {this, [this] { Close(true); }});
}

void NearDeathWindowManager::Close(bool up) {
    const auto answer = std::exchange(_answer, {});
    _windows.Close<NearDeathWindowManager>();
    answer(up);
}
void NearDeathWindowManager::Hide(engine::Callback<> onComplete) {  // whoever closes it
    Extends::Hide(std::move(onComplete));
    std::exchange(_answer, {})(false);
}

}  // namespace player

TRAIT(player::NearDeathWindowManager, ui::RequiredPauseSettings())
COMPONENT(player::NearDeathWindowView)
SERVICE(player::NearDeathWindowManager)
