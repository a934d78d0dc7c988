#pragma once
// The last chance: to live on with full health, for a video or dublons. It always answers, and once.

#include "engine/time/Value.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AdvertiseShow;
}
namespace app {
class ApplicationProxy;
}
namespace engine {
class Text;
}
namespace money {
struct CoinsSub;
}
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui
namespace world {
class OwnSlider;
}

namespace player {

struct IHealth;

class NearDeathWindowView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _closeButton, _hardCoinsButton, _videoButton, _maxHpText, _slider,
                 _sliderSpeed)
    void Listen(engine::Callback<> close, engine::Callback<> hardCoins, engine::Callback<> video);
    void Unlisten() override;
    void ShowAnim(int maxHp);  // the bar fills, and tells how much he would get

private:
    void Update() override;
    engine::Ref<ui::UISimpleButton> _closeButton, _hardCoinsButton, _videoButton;
    engine::Ref<engine::Text> _maxHpText;
    engine::Ref<world::OwnSlider> _slider;
    float _sliderSpeed = 5, _sliderValue = 1;
};

struct NearDeathWindowManagerNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    ads::AdvertiseShow& _advertiseShow;
    money::CoinsSub& _coinsSub;
    IHealth& _health;
    app::ApplicationProxy& _application;
};

class NearDeathWindowManager final
    : public engine::Extends<ui::WindowManager<NearDeathWindowView>, ui::IPopUp, ui::IOpen<engine::Callback<bool>>>,
      NearDeathWindowManagerNeeds {
public:
    static constexpr int COST_HARD_COINS = 10;
    NearDeathWindowManager(NearDeathWindowView* view, NearDeathWindowManagerNeeds needs);
    void Open(engine::Callback<bool> answer) override { _answer = std::move(answer); }
    void Listen() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    void Close(bool up);
    void OnHard();
    void OnVideo();
    engine::Callback<bool> _answer;  // none once it was given
};

}  // namespace player
