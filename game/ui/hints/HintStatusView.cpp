#include "game/ui/hints/HintStatusView.h"

#include "engine/animation/Animator.h"
#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/input/Touches.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/utilities/Objects.h"
#include "game/ui/widgets/PriceButtons.h"
#include "game/ui/windows/WindowLayers.h"

namespace ui {
namespace {

using Activation = framework::ObjectActivationHelpers;

constexpr float ShownFor = 5;  // seconds

}  // namespace

void HintStatusObject::Awake() {
    if (_box) _baseHeight = _box->Height();
}
void HintStatusObject::SetData(const HintStatusData& data) {
    if (_header) _header->SetText(data.Header);
    if (_text) _text->SetText(data.Text);
}
void HintStatusObject::SetHeight(float height) { _box->SetHeight(height); }
void HintStatusObject::Resize() {
    if (!_box || !_textRect) return;
    const float height = _textRect->Height() - _textRect->AnchoredPosition().y + _textRect->OffsetMin().x;
    SetHeight(height);
    if (_direction == HintDirection::RightAbove)
        _box->SetAnchoredPosition({_box->AnchoredPosition().x, (_baseHeight - height) * 0.5f});
}

bool HintStatusObjectButton::HasPaidButton() const {
    return (_button && _button->Object().Active()) || (_paidButton && _paidButton->Object().Active());
}

void HintStatusObjectButton::SetData(const HintStatusData& data) {
    HintStatusObject::SetData(data);
    const bool isPaid = !data.WithFreeButton && data.IsVideoButton, hasIcon = !data.WithFreeButton && data.ButtonIcon;
    Activation::SetActive(_freeButton ? &_freeButton->Object() : nullptr, data.WithFreeButton);
    Activation::SetActive(_paidButton ? &_paidButton->Object() : nullptr, isPaid);
    Activation::SetActive(_button ? &_button->Object() : nullptr, hasIcon);
    if (data.WithFreeButton && _freeButton) _freeButton->Listen(data.OnButtonClick);
    if (_textVideoButton) _textVideoButton->SetText(data.VideoButtonText);
    if (isPaid && _paidButton) {
        _paidButton->Listen(data.OnButtonClick);
        Activation::SetActive(_dublonVariantButton.Get(), data.ButtonIcon != nullptr);
        Activation::SetActive(_videoVariantButton.Get(), !data.ButtonIcon);
        if (_iconPaid) _iconPaid->SetSprite(data.ButtonIcon);
    }
    if (hasIcon && _button) {
        _button->SetData(data.ButtonIcon, 1);
        _button->Listen(data.OnButtonClick);
    }
}

void HintStatusObjectButton::Resize() {
    constexpr float PaidButtonHeight = 72, Gap = 40;
    if (!_box || !_textRect) return;
    float height = _textRect->Height() - _textRect->AnchoredPosition().y + _textRect->OffsetMin().x;
    const bool isFree = _freeButton && _freeButton->Object().Active(), isPaid = HasPaidButton();
    if (isPaid) height += PaidButtonHeight;
    if (isFree) height += _freeButton->GetRectangle()->Height() / 1.5f;
    SetHeight(height);
    if (!isPaid && !isFree) return;
    // Where it would leave the screen below, it opens above.
    constexpr float TipLength = 41;
    const float edge = -GetWorld().Get<engine::Interface>().Size().y / 2;
    const bool isAbove = Object().Parent()->GetTransform().Position().y - Gap - height < edge;
    _box->SetAnchoredPosition({_box->AnchoredPosition().x, isAbove ? Gap + 14 : -Gap - height});
    engine::Rectangle& tip = *Object().Child("Tip")->GetRectangle();
    tip.SetAnchors({0.5f, isAbove ? 0.f : 1.f}, {0.5f, isAbove ? 0.f : 1.f});
    tip.SetAnchoredPosition({tip.AnchoredPosition().x, isAbove ? -TipLength : TipLength});
    tip.SetLocalEulerAngles({0, 0, isAbove ? 180.f : 0.f});
}

void HintStatusView::Show() {
    SlidingWindowPrefab::Show({});
    _hudInterface->Hidden(*this);  // the back key stays with the window that it explains
}

void HintStatusView::Show(HintStatusData data, engine::Callback<> onClose) {
    _data = std::move(data);
    _data.OnButtonClick = {this, [this, click = std::move(_data.OnButtonClick)] {
                               if (_isWait) click();  // while it closes, a quick finger may press once more
                           }};
    _onClose = std::move(onClose);
    GetRectangle()->SetOffsets({}, {});
    Choose();
    GetTransform().SetLastSibling();
    _isWait = false;
    if (!_currentHint) return;
    if (auto* animator = _currentHint->Get<engine::Animator>()) animator->Play("Idle");
    _currentHint->SetData(_data);
    GetTransform().SetPosition({_data.Point.x, _data.Point.y, 0});
    Start(Open());
}

void HintStatusView::Choose() {
    if (_currentHint) _currentHint->Object().SetActive(false);
    _currentHint = nullptr;
    for (auto* hints : {&_hints, &_hintsWithoutHeader})
        for (auto& hint : *hints) {
            if (!hint) continue;
            const bool isIt = (hints == &_hints) == _data.WithHeader && hint->Direction() == _data.Direction;
            hint->Object().SetActive(isIt);
            if (isIt) _currentHint = hint;
        }
}

void HintStatusView::Start(engine::Routine routine) {
    auto& routines = GetWorld().Get<engine::Routines>();
    routines.Stop(this);
    routines.Start(this, std::move(routine));
}

engine::Routine HintStatusView::Open() {
    co_await engine::FrameEnd();  // the text has its size by then
    _currentHint->Resize();
    if (auto* animator = _currentHint->Get<engine::Animator>()) animator->Set("visible", true);
    _isWait = true;
    co_await engine::Seconds(ShownFor);
    co_await Closing();
}

engine::Routine HintStatusView::Closing() {
    _isWait = false;
    auto* animator = _currentHint ? _currentHint->Get<engine::Animator>() : nullptr;
    if (animator) {
        animator->Set("visible", false);
        co_await engine::Seconds(animator->State().Length);
    }
    if (_currentHint) _currentHint->Object().SetActive(false);
    const engine::Callback<> onClose = _data.OnClose;
    _onClose();
    onClose();
}

void HintStatusView::Unshow() {
    _isWait = false;
    const engine::Callback<> onClose = _data.OnClose;
    onClose();
}

// A tap closes it, one on itself when it has pressed its button. Who walks or looks round reads on.
void HintStatusView::Update() {
    if (!_isWait || _data.IsNoCloseByPress) return;
    bool closes = false;
    for (const engine::Touch& touch : GetWorld().Get<engine::Touches>().All()) {
        const engine::SceneObject* under = GetWorld().Get<engine::Interface>().Hit(touch.Position);
        const bool isOnIt = under && under->GetAbove<HintStatusObject>() == _currentHint.Get();
        const bool steers = under && under->GetAbove<engine::IDragAtOnce>();
        closes |=
            isOnIt ? touch.Phase == engine::TouchPhase::Ended : !steers && touch.Phase == engine::TouchPhase::Began;
    }
    if (closes) Start(Closing());
}

}  // namespace ui

COMPONENT(ui::HintStatusObject)
COMPONENT(ui::HintStatusObjectButton)
COMPONENT(ui::HintStatusView)
COMPONENT(ui::HintStatusCenterView)
COMPONENT(ui::HintWithButtonView)
