#pragma once
// A ring over the float shrinks and grows. Who presses while it is small enough has a fish.

#include "engine/core/Curve.h"
#include "engine/core/Random.h"
#include "engine/time/Tween.h"
#include "game/ui/windows/Hud.h"

namespace engine {
class Image;
}
namespace ui {
class PulsingIcon;
class UISimpleButton;
}  // namespace ui

namespace actions {

class ArmsDrawer;
class FishingDrawer;

class UIFishingBobber final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _buttonSprite, _uiSprite, _image, _simpleButton, _defaultColor, _actionColor,
                 _curve, _pulsing)
    void Listen(engine::Callback<> onClick, engine::Callback<bool> onCatch);
    void Unlisten() override;
    void Activate(FishingDrawer& fishingDrawer);
    void Deactivate();
    void StartAnimate();
    void FirstFishingAnimate();  // slower, and it waits for him
    void Stop();                 // as small as it is now
    bool IsSmallEnough() const;  // to catch something now

private:
    void LateUpdate() override;
    void Follow();
    engine::Ref<engine::Image> _buttonSprite, _uiSprite, _image;
    engine::Ref<ui::UISimpleButton> _simpleButton;
    engine::Color _defaultColor, _actionColor{0.5f, 0.9f, 0.4f, 1};
    engine::Curve _curve;                   // how small the ring gets after so many seconds
    engine::Ref<ui::PulsingIcon> _pulsing;  // the button's ring
    bool _isPulse = false;
    engine::Ref<FishingDrawer> _fishingDrawer;
    engine::Random _random{1};  // of its own: the game's other dice don't follow it
    engine::Tween _tween;
    engine::Handle _next;
    float _endScale = 1;  // the ring's size at which it matches the button's
    engine::Callback<bool> _onCatch;
};

class HudFishingBobber final : public engine::Extends<ui::PanelManager<UIFishingBobber>, ui::IHud> {
public:
    HudFishingBobber(UIFishingBobber* view, ArmsDrawer& arms) : Extends(view), _arms(arms) {}
    std::string Uid() const override { return "FishingBobber"; }
    void Listen() override;
    void Unlisten() override;
    void OnFishing(FishingDrawer& fishingDrawer, bool first);
    void Act();  // pulls the rod, and then there is a fish, or none
    void Deactivate();

    engine::Callback<bool /*success*/> OnClickAction;
    engine::Callback<bool /*there is something to catch*/> OnCatchAction;

private:
    void OnPulled();
    ArmsDrawer& _arms;
    bool _isFishing = false, _isPulling = false;
};

}  // namespace actions
