#include "game/ui/hints/HintStatusComponent.h"

#include "engine/gui/Button.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/ui/hints/HintStatusManager.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace ui {

std::vector<HintStatusComponent*> HintStatusComponent::List(engine::World& world) {
    return world.FindAll<HintStatusComponent>(engine::Inactive::Include);
}

void HintStatusComponent::Inject(HintStatusManager* manager) { _manager = manager; }
void HintStatusComponent::Init(HintStatusManager& manager) { _manager = &manager; }

void HintStatusComponent::Awake() {
    if (_viewType != HintViewType::CenterWithButton) Button().Listen(this, &HintStatusComponent::Click);
}
void HintStatusComponent::OnDisable() {
    const bool isAnothers = IsClickDisable && !IShowNow;  // what fades out may have been followed by the next hint
    if (_manager && !isAnothers && !Object().Leaving()) _manager->Close();
}

UISimpleButton& HintStatusComponent::Button() {
    if (!_button) _button = Get<UISimpleButton>();
    if (!_button || _button->IsBlocked()) _button = &Object().Add<UISimpleButton>();
    return *_button;
}

void HintStatusComponent::Click() {
    if (_uid.empty()) return;
    if (_isCellAsItem) return ClickByCellAsItem();
    const auto* cell = Get<IHintCell>();
    if (!cell || !cell->HasItem()) ShowNow();
}
void HintStatusComponent::ClickByCellAsItem() {
    IShowNow = true;
    Show(HintType::Item);
}
void HintStatusComponent::TellShown() {
    for (HintStatusComponent* each : List(GetWorld())) each->IShowNow = each == this;
}
void HintStatusComponent::ShowNow() {
    TellShown();
    Show(Get<IUpgradableResultSlot>() ? HintType::Item : HintType::Status);
}

engine::Vector2 HintStatusComponent::Place() const { return (_point->Position() + Shift).xy(); }

void HintStatusComponent::Show(HintType type) {
    if (_point && _manager)
        _manager->Show(Place(), _uid, _direction, type, _viewType, {this, &HintStatusComponent::CloseHint});
}

void HintStatusComponent::Set(const std::string& uid, engine::Transform& point, engine::Vector3 shift,
                              HintDirection direction) {
    _uid = uid;
    _point = &point;
    Shift = shift;
    _direction = direction;
}
void HintStatusComponent::SetButtonTransformDisable(bool disable) { Button().DisableTransform(disable); }
void HintStatusComponent::UnListen() { Button().Unlisten(); }

void HintStatusComponent::SetHintWithButton(const std::string& uid, const std::string& localKey,
                                            engine::Callback<> onButtonClick,
                                            engine::Callback<const HintStatusData&> onHintClick, bool withHeader) {
    _uid = uid;
    _viewType = HintViewType::CenterWithButton;
    _onButtonClick = std::move(onButtonClick);
    Data = {};
    Data.Uid = uid;
    Data.LocalKey = localKey;
    Data.OnHintClick = std::move(onHintClick);
    Data.OnButtonClick = {this, &HintStatusComponent::OnButtonClick};
    Data.Direction = _direction;
    Data.WithHeader = withHeader;
    Button().Unlisten();
    Button().Listen(this, &HintStatusComponent::ClickForButton);
}

bool HintStatusComponent::PrepareButtonHint() {
    if (IsClickDisable || !_point || !_manager) return false;
    Data.OnHintClick(Data);
    TellShown();
    Data.Point = Data.WithHeader ? _point->Position().xy() : Place();
    Data.OnClose = {this, &HintStatusComponent::CloseHint};
    return true;
}
void HintStatusComponent::ClickForButton() {
    if (PrepareButtonHint()) _manager->ShowHintButton(Data);
}

void ParametrizedHintStatusComponent::Show(HintType type) {
    if (_point && _manager)
        _manager->ShowWithParameters(Place(), _uid, _direction, type, HeaderParameters, DescriptionParameters,
                                     _viewType,
                                     {static_cast<HintStatusComponent*>(this), &HintStatusComponent::CloseHint});
}
void ParametrizedHintStatusComponent::ClickForButton() {
    if (PrepareButtonHint()) _manager->ShowHintButton(Data, HeaderParameters, DescriptionParameters);
}

void HintStatusComponentForScrollRect::OnPotentialDrag(engine::PointerEvent& event) {
    engine::PassUp<engine::IPotentialDrag>(event, Object());
}
void HintStatusComponentForScrollRect::OnBeginDrag(engine::PointerEvent& event) {
    if (_manager) _manager->Close();
    engine::PassUp<engine::IDragBegin>(event, Object());
}
void HintStatusComponentForScrollRect::OnDrag(engine::PointerEvent& event) {
    engine::PassUp<engine::IDragMove>(event, Object());
}
void HintStatusComponentForScrollRect::OnEndDrag(engine::PointerEvent& event) {
    engine::PassUp<engine::IDragEnd>(event, Object());
}

}  // namespace ui

COMPONENT(ui::HintStatusComponent)
COMPONENT(ui::ParametrizedHintStatusComponent)
COMPONENT(ui::HintStatusComponentForScrollRect)
