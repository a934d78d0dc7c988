#include "game/actions/fishing/HudFishingBobber.h"

#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Later.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/fishing/FishingDrawer.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/widgets/Widgets.h"

namespace actions {

void UIFishingBobber::Listen(engine::Callback<> onClick, engine::Callback<bool> onCatch) {
    _simpleButton->Listen(std::move(onClick));
    _onCatch = std::move(onCatch);
}
void UIFishingBobber::Unlisten() { _simpleButton->Unlisten(), _onCatch = {}; }

void UIFishingBobber::Activate(FishingDrawer& fishingDrawer) {
    _fishingDrawer = &fishingDrawer;
    _endScale = _buttonSprite->GetRectangle()->Size().y / _uiSprite->GetRectangle()->Size().y;
    Object().SetActive(true);
    Follow();
}
void UIFishingBobber::Deactivate() {
    Stop();
    for (const auto& ring : {_uiSprite, _buttonSprite}) ring->GetTransform().SetLocalScale(engine::Vector3::One());
    Object().SetActive(false);
    _onCatch(false);
}

void UIFishingBobber::Stop() {
    _tween.Kill(), _next.Cancel();
    if (std::exchange(_isPulse, false)) _pulsing->Kill(), _pulsing->Reset();
}

void UIFishingBobber::StartAnimate() {
    constexpr float pause = 2.5f;
    const float seconds = _random.Float(_curve.Keys().empty() ? 1 : _curve.Keys().front().Time, _curve.Duration());
    const float wide = _curve.Keys().empty() ? 1 : _curve(seconds);
    _tween = GetWorld().Get<engine::Tweens>().Scale(_uiSprite->GetTransform(), _endScale / wide, seconds);
    _tween.OnEnd(this,
                 [this] { _next = GetWorld().Get<engine::Later>().In(this, pause, &UIFishingBobber::StartAnimate); });
}
void UIFishingBobber::FirstFishingAnimate() {
    constexpr float seconds = 3;
    _uiSprite->GetTransform().SetLocalScale(engine::Vector3::One() * (2 * _endScale));
    _tween = GetWorld().Get<engine::Tweens>().Scale(_uiSprite->GetTransform(), _endScale, seconds);
    _tween.OnEnd(this, [this] { _isPulse = bool(_pulsing); });
}
bool UIFishingBobber::IsSmallEnough() const { return _uiSprite->GetTransform().LocalScale().x <= _endScale; }

void UIFishingBobber::LateUpdate() {
    Follow();
    const bool now = IsSmallEnough();
    _buttonSprite->SetColor(now ? _actionColor : _defaultColor);
    _image->Object().SetActive(now);
    _onCatch(now);
    if (_isPulse) _pulsing->Pulse(0.5f), _pulsing->UnPulse(0.5f);
}
// Over the float, while he faces it.
void UIFishingBobber::Follow() {
    const engine::Camera* eyes = engine::Camera::Main(GetWorld());
    if (!eyes || !_fishingDrawer) return;
    const engine::Vector3 place = eyes->ToScreen(_fishingDrawer->GetTransform().Position());
    if (place.z > 0) GetTransform().SetPosition(GetWorld().Get<engine::Interface>().FromScreen(place.xy()));
}

void HudFishingBobber::Listen() {
    if (_view) _view->Listen({this, &HudFishingBobber::Act}, {this, [this](bool now) { OnCatchAction(now); }});
}
void HudFishingBobber::Unlisten() {
    if (_view) Deactivate(), _view->Unlisten();
}
void HudFishingBobber::OnFishing(FishingDrawer& fishingDrawer, bool first) {
    if (!_view || std::exchange(_isFishing, true)) return;
    _view->Activate(fishingDrawer);
    if (first)
        _view->FirstFishingAnimate();
    else
        _view->StartAnimate();
}
void HudFishingBobber::Act() {
    constexpr float seconds = 1;
    if (!_isFishing || std::exchange(_isPulling, true)) return;
    _view->Stop();
    if (!_arms.UseCurrent({this, &HudFishingBobber::OnPulled}, {}, seconds)) OnPulled();
}
void HudFishingBobber::OnPulled() {
    if (!_isFishing) return;
    const bool success = _view->IsSmallEnough();
    Deactivate();
    OnClickAction(success);
}
void HudFishingBobber::Deactivate() {
    _isPulling = false;
    if (std::exchange(_isFishing, false)) _view->Deactivate();
}

}  // namespace actions

COMPONENT(actions::UIFishingBobber)
SERVICE(actions::HudFishingBobber)
