/*
 * Fills a row's label, value and sign; the longer forms end in the one that writes the value, and
 * a missing text is skipped.
 */
#include "game/items/descriptions/EffectInfoView.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/support/UISupport.h"

namespace items {

void EffectInfoView::Set(const std::string& label, const std::string& value, const std::string& image) {
    if (_descrText) _descrText->SetText(label);
    Set(value);
    ui::UISupport::SetSprite(_icon.Get(), image);
}
void EffectInfoView::Set(const std::string& value, const std::string& image) {
    // One character gets a space in front: "5" becomes " 5", "12" stays. The form with a label
    // doesn't pad.
    Set(value.size() == 1 ? " " + value : value);
    ui::UISupport::SetSprite(_icon.Get(), image);
}
void EffectInfoView::Set(const std::string& value) {
    if (_valueText) _valueText->SetText(value);
}

}  // namespace items

COMPONENT(items::EffectInfoView)
