#include "game/items/viewer/Items3dPanelManager.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/utilities/ScreenShape.h"
#include "game/items/viewer/Item3dController.h"
#include "game/items/viewer/Items3dData.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>

namespace items {

void ItemParameterView::Set(const std::string& name, int value) {
    _name->SetText(name);
    _value->SetText(engine::ToText(value));
}
void ItemCharacteristicView::Set(const std::string& title, const std::string& description) {
    if (_title) _title->SetText(title);
    _description->SetText(description);
}
void ItemCharacteristicView::SetParametersActive(bool on) { _parametersContainer->SetActive(on); }
void ItemCharacteristicView::SetParameter(std::size_t index, const std::string& name, int value) {
    if (index < _parameters.size()) _parameters[index]->Set(name, value);
}

void Items3dPanel::Attach(engine::Transform& parent) {
    AbstractPanel::Attach(parent);
    using framework::AspectRatioUtils;
    const bool isTablet =
        AspectRatioUtils::ZippedAspect(GetWorld().Get<engine::Window>().Size()) == framework::AspectRatio::R4x3;
    _4x3ItemImage->Object().SetActive(isTablet);
    _16x9ItemImage->Object().SetActive(!isTablet);
}
void Items3dPanel::Listen(engine::Callback<> left, engine::Callback<> right, framework::IJoypad::AxisListener moveX) {
    _leftButton->Listen(std::move(left));
    _rightButton->Listen(std::move(right));
    _uiTouchpad->Listen(std::move(moveX), {});
}
void Items3dPanel::Unlisten() {
    _leftButton->Unlisten();
    _rightButton->Unlisten();
    _uiTouchpad->Unlisten();
}
void Items3dPanel::SetTexture(const std::shared_ptr<engine::Texture>& texture) {
    _4x3ItemImage->SetTexture(texture);
    _16x9ItemImage->SetTexture(texture);
}
void Items3dPanel::SetTitle(const std::string& title) { _title->SetText(title); }
void Items3dPanel::DoTextFade(bool show) { ui::UISupport::DoAlpha(*_canvasGroup, show ? 1 : 0, _switchTime / 2); }

void Items3dPanelManager::Attach(engine::Transform& parent) {
    PanelManager::Attach(parent);
    if (!_view) return;
    OnSwitch(_item3dController.CurrItem());
    _view->SetTexture(_item3dController.RenderTexture());
}
void Items3dPanelManager::Listen() {
    if (!_view) return;
    _view->Listen({this, &Items3dPanelManager::OnLeftClick}, {this, &Items3dPanelManager::OnRightClick},
                  {this, &Items3dPanelManager::OnMoveX});
}
void Items3dPanelManager::OnLeftClick() {
    _view->DoTextFade(false);
    _item3dController.PreviousItem(_view->SwitchTime(), {this, &Items3dPanelManager::OnSwitch});
}
void Items3dPanelManager::OnRightClick() {
    _view->DoTextFade(false);
    _item3dController.NextItem(_view->SwitchTime(), {this, &Items3dPanelManager::OnSwitch});
}
void Items3dPanelManager::OnMoveX(float delta) {
    if (delta != 0) _item3dController.Rotate(delta);
}
void Items3dPanelManager::OnSwitch(Item3dView& item) {
    if (!_view) return;
    _view->DoTextFade(true);
    const auto told = std::ranges::find(_data.Values(), item.Uid(), &ItemCharacteristicValue::Uid);
    if (told == _data.Values().end())
        return engine::LogError("[Items3dPanelManager] Cannot find characteristics for item [" + item.Uid() + "]");
    const std::string title = _localizationManager.Get(told->TitleLocalization());
    _view->SetTitle(title);
    _view->Characteristic().Set(title, _localizationManager.Get(told->DescriptionLocalization()));
    _view->Characteristic().SetParametersActive(!told->Parameters().empty());
    for (std::size_t i = 0; const ItemParameterValue& each : told->Parameters())
        _view->Characteristic().SetParameter(i++, _localizationManager.Get(each.NameLocalization()), each.Value());
}

}  // namespace items

TABLE(items::Items3dData, "Items3dData")
COMPONENT(items::ItemParameterView)
COMPONENT(items::ItemCharacteristicView)
COMPONENT(items::Items3dPanel)
SERVICE(items::Items3dPanelManager)
