#include "game/player/rope/FallInsuranceViews.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/EMechanic.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/effects/UiEffectPanel.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/rope/ReloadOfferSignal.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationManager.h"

namespace player {

void FallInsuranceStatusView::Inject(FallInsuranceChargeModel& chargeModel, FallInsuranceSettings& settings,
                                     world::FlyView* flyView, actions::Movement* player) {
    _chargeModel = &chargeModel, _settings = &settings;
    _flyView = flyView, _player = player;
}

void FallInsuranceStatusView::Listen(engine::Callback<> buy) {
    const auto fill = [this](const ui::HintStatusData&) { OnHint(); };
    _hint->SetHintWithButton("Insurance", "Insurance", std::move(buy), {this, fill}, true);
}
void FallInsuranceStatusView::OnHint() {
    const bool isOffered = !_chargeModel->IsMaxCharges();
    _hint->Data.LocalKey = isOffered ? "Insurance.Reload" : "Insurance";
    _hint->Data.IsVideoButton = isOffered;
    _hint->Data.ButtonIcon = isOffered ? ui::UISupport::GetSprite(GetWorld(), "Dublon") : nullptr;
    _hint->DescriptionParameters = {engine::ToText(_settings->instantReloadChargeCoast)};
}

bool FallInsuranceStatusView::IsActive() const {
    return !app::SaveFlags::SandboxEnabled && !app::BlockMechanicsService::IsBlocked(app::EMechanic::FallInsurance) &&
           _flyView && _flyView->IsOnMaxAltitude() && _player && !_player->IsOutRaftNow() &&
           !world::MapLocationManager::IsBaseNow;
}

void FallInsuranceStatusView::Update() {
    _status->SetActive(IsActive());
    if (!_status->Active()) return;
    _chargeCounterText->SetText(engine::ToText(*_chargeModel->ChargeCounter()) + "/" +
                                engine::ToText(_settings->maxChargeAmount));
    _reloadTimer->SetActive(_chargeModel->IsReloading() && !_chargeModel->IsMaxCharges());
    _reloadTimerText->SetText(framework::TimeUtil::GetHMS(static_cast<int>(_chargeModel->ReloadTimer())));
}

void FallInsuranceStatusController::Attach(engine::Transform& parent) {
    if (!_view) return;
    _view->Attach(_effectPanel ? _effectPanel->Group() : parent);
    _view->GetTransform().SetLastSibling();
    _view->Listen({this, &FallInsuranceStatusController::BuyInstantReload});
}
void FallInsuranceStatusController::BuyInstantReload() {
    if (!_chargeModel.IsMaxCharges())
        _pay.Fire(_settings.instantReloadChargeCoast, {this, [this] { _chargeModel.AddCharges(1); }}, {},
                  "FallInsuranceInstantReloadHint");
}

void FallInsuranceReloadOfferView::Listen(const engine::Callback<>& close, engine::Callback<> buy,
                                          engine::Callback<> video) {
    closeButton->Listen(close), buyButton->Listen(std::move(buy)), watchVideoButton->Listen(std::move(video));
    ListenClose(close);
}
void FallInsuranceReloadOfferView::Unlisten() {
    closeButton->Unlisten(), buyButton->Unlisten(), watchVideoButton->Unlisten();
}
void FallInsuranceReloadOfferView::Set(int cost, int chargesForVideo) {
    reloadCoastText->SetText(engine::ToText(cost));
    chargesForAddText->SetText("+" + engine::ToText(chargesForVideo));
}

int FallInsuranceReloadOfferController::Cost() const {
    return _settings.instantReloadChargeCoast * _settings.maxChargeAmount;
}
void FallInsuranceReloadOfferController::Listen() {
    _view->Set(Cost(), _settings.chargesForAdd);
    _view->Listen({this, [this] { _windows.Close<FallInsuranceReloadOfferController>(); }},
                  {this, &FallInsuranceReloadOfferController::HandleBuy},
                  {this, &FallInsuranceReloadOfferController::HandleWatchVideo});
}
void FallInsuranceReloadOfferController::HandleBuy() {
    _pay.Fire(Cost(), {this, [this] { Give(_settings.maxChargeAmount); }}, {}, "FallInsuranceReloadOffer");
}
void FallInsuranceReloadOfferController::HandleWatchVideo() {
    _advertiseShow.ShowVideo("fall_insurance", {this, [this] { Give(_settings.chargesForAdd); }});
}
void FallInsuranceReloadOfferController::Give(int charges) {
    _chargeModel.AddCharges(std::min(charges, _settings.maxChargeAmount - *_chargeModel.ChargeCounter()));
    _windows.Close<FallInsuranceReloadOfferController>();
}

ShowFallInsuranceListener::ShowFallInsuranceListener(ShowFallInsuranceReloadOfferSignal& show,
                                                     ui::WindowsOpenSequencer& sequencer) {
    show.Listen(this, [&sequencer] { sequencer.AddInQueue<FallInsuranceReloadOfferController>(); });
}

class FallInsuranceUIInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<ShowFallInsuranceReloadOfferSignal>();
        Bind<FallInsuranceSettings>();
        Bind<FallInsuranceChargeModel>();
        Bind<FallInsuranceStatusController>();
        BindWindow<FallInsuranceStatusView>("FallInsuranceStatus");
        Bind<ShowFallInsuranceListener>().AtStart();
        Bind<FallInsuranceReloadOfferController>();
        BindWindow<FallInsuranceReloadOfferView>("FallInsuranceReloadOffer");
    }
};

}  // namespace player

TRAIT(player::FallInsuranceReloadOfferController, ui::RequiredPauseSettings())
COMPONENT(player::FallInsuranceStatusView)
COMPONENT(player::FallInsuranceReloadOfferView)
SERVICE(player::FallInsuranceStatusController)
SERVICE(player::FallInsuranceReloadOfferController)
SERVICE(player::ShowFallInsuranceListener)
INSTALLER_OF("Game", player::FallInsuranceUIInstaller)
