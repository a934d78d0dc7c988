#pragma once
// The rope on the HUD, and the offer that follows its last catch.

#include "game/ui/windows/Hud.h"

namespace actions {
class Movement;
}
namespace ads {
class AdvertiseShow;
}
namespace engine {
class Text;
}
namespace money {
namespace dublon {
struct Subtract;
}
}  // namespace money
namespace ui {
class ParametrizedHintStatusComponent;
class UISimpleButton;
class WindowsController;
class WindowsOpenSequencer;
struct HintStatusData;
}  // namespace ui
namespace world {
class FlyView;
}

namespace player {

class FallInsuranceChargeModel;
class UiEffectPanel;
struct FallInsuranceSettings;

// Shows after the effects how often the rope still holds, and when it does again; but only where it would catch him.
class FallInsuranceStatusView final : public ui::AbstractPanel {
public:
    void Inject(FallInsuranceChargeModel& chargeModel, FallInsuranceSettings& settings, world::FlyView* flyView,
                actions::Movement* player);
    FIELDS_AFTER(ui::AbstractPanel, _hint, _status, _reloadTimer, _reloadTimerText, _chargeCounterText)
    void Listen(engine::Callback<> buy);  // one more, from the hint that a tap opens

private:
    void Update() override;
    bool IsActive() const;
    void OnHint();
    engine::Ref<ui::ParametrizedHintStatusComponent> _hint;
    engine::Ref<engine::SceneObject> _status, _reloadTimer;
    engine::Ref<engine::Text> _reloadTimerText, _chargeCounterText;
    FallInsuranceChargeModel* _chargeModel = nullptr;
    FallInsuranceSettings* _settings = nullptr;
    engine::Ref<world::FlyView> _flyView;
    engine::Ref<actions::Movement> _player;
};

class FallInsuranceStatusController final
    : public engine::Extends<ui::PanelManager<FallInsuranceStatusView>, ui::IHud> {
public:
    FallInsuranceStatusController(FallInsuranceStatusView* view, UiEffectPanel* effects,
                                  FallInsuranceChargeModel& chargeModel, FallInsuranceSettings& settings,
                                  money::dublon::Subtract& pay)
        : Extends(view), _effectPanel(effects), _chargeModel(chargeModel), _settings(settings), _pay(pay) {}
    std::string Uid() const override { return "FallInsuranceStatus"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}

private:
    void BuyInstantReload();
    UiEffectPanel* const _effectPanel;
    FallInsuranceChargeModel& _chargeModel;
    FallInsuranceSettings& _settings;
    money::dublon::Subtract& _pay;
};

class FallInsuranceReloadOfferView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, closeButton, buyButton, watchVideoButton, reloadCoastText, chargesForAddText)
    void Listen(const engine::Callback<>& close, engine::Callback<> buy, engine::Callback<> video);
    void Unlisten() override;
    void Set(int cost, int chargesForVideo);

private:
    engine::Ref<ui::UISimpleButton> closeButton, buyButton, watchVideoButton;
    engine::Ref<engine::Text> reloadCoastText, chargesForAddText;
};

// Sells all charges for dublons, or gives one for a video.
class FallInsuranceReloadOfferController final
    : public engine::Extends<ui::WindowManager<FallInsuranceReloadOfferView>, ui::IPopUp> {
public:
    FallInsuranceReloadOfferController(FallInsuranceReloadOfferView* view, FallInsuranceChargeModel& chargeModel,
                                       FallInsuranceSettings& settings, ads::AdvertiseShow& advertiseShow,
                                       money::dublon::Subtract& pay, ui::WindowsController& windows)
        : Extends(view),
          _chargeModel(chargeModel),
          _settings(settings),
          _advertiseShow(advertiseShow),
          _pay(pay),
          _windows(windows) {}
    void Listen() override;

private:
    int Cost() const;
    void HandleBuy();
    void HandleWatchVideo();
    void Give(int charges);
    FallInsuranceChargeModel& _chargeModel;
    FallInsuranceSettings& _settings;
    ads::AdvertiseShow& _advertiseShow;
    money::dublon::Subtract& _pay;
    ui::WindowsController& _windows;
};

struct ShowFallInsuranceReloadOfferSignal;
class ShowFallInsuranceListener final : public engine::Implements<> {
public:
    ShowFallInsuranceListener(ShowFallInsuranceReloadOfferSignal& show, ui::WindowsOpenSequencer& sequencer);
};

}  // namespace player
