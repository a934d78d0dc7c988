/*
 * Fills the widgets of fight parameter rows, and for a reroll counts the shown number towards its
 * new value. SetUpDown prepares the arrow unseen, SetWithCount starts the count, and Update moves
 * it on and fades the arrow in at the end. SetUpDown must come first, since it cancels a running
 * count. The value text must be set in the scene, while the change text, icon and arrows of a row
 * may be missing.
 */
#include "game/items/artefacts/ParameterInfoView.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/items/artefacts/IArtefactShower.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/support/UISupport.h"

namespace items {

void ParameterInfoView::Set(const WindowView& row) {
    _valueText->SetText(row.Value);
    SetHint(row.Hint);
    if (_addValueText) _addValueText->SetText(row.AddValue), _addValueText->SetColor(row.AddValueColor);
    // A row without an icon leaves the former sprite and colour in place.
    if (!_icon || row.Icon.empty()) return;
    ui::UISupport::SetSprite(_icon.Get(), row.Icon);
    _icon->SetColor(row.IconColor);
}
void ParameterInfoView::SetHint(const std::string& hint) {
    // An empty hint keeps the one set before.
    if (hint.empty()) return;
    if (auto* component = Get<ui::HintStatusComponent>()) component->SetUid(hint);
}
void ParameterInfoViewWithText::Set(const std::string& value, const std::string& image, const std::string& name) {
    _name->SetText(name);
    _valueText->SetText(value);
    ui::UISupport::SetSprite(_icon.Get(), image);
}

void ParameterInfoViewForReroll::SetUpDown(UpDownTypes type) {
    _newValue = _oldValue, _needUpDown = false;  // a find before this one may have been counting
    if (_upDownGroup) _upDownGroup->SetAlpha(0);
    if (_up) _up->SetActive(type == UpDownTypes::Up);
    if (_down) _down->SetActive(type == UpDownTypes::Down);
}
void ParameterInfoViewForReroll::SetWithCount(int oldValue, int newValue) {
    _oldValue = oldValue, _newValue = newValue;
    // Set even when both values are equal, so that the arrow group is still shown on the next
    // Update.
    _needUpDown = true;
    _valueText->SetText(engine::ToText(oldValue));
}
void ParameterInfoViewForReroll::Update() {
    if (_oldValue == _newValue) {
        // The exchange clears the flag, so the fade starts once for each count and not on each
        // frame at rest.
        if (std::exchange(_needUpDown, false) && _upDownGroup) ui::UISupport::DoAlpha(*_upDownGroup, 1, 1);
        return;
    }
    if (GetWorld().GetClock().Real() < _nextTime) return;
    _nextTime += _countPerSecond;  // from the last one: a view that has rested takes a step each frame
    // Moves by one whatever the distance: from 3 to 5 the text shows 3, 4 and 5, and the Update
    // after that starts the fade.
    _oldValue += _newValue < _oldValue ? -1 : 1;
    _valueText->SetText(engine::ToText(_oldValue));
}

}  // namespace items

COMPONENT(items::ParameterInfoView)
COMPONENT(items::ParameterInfoViewWithText)
COMPONENT(items::ParameterInfoViewForReroll)
