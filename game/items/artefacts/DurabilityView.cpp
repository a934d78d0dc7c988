/*
 * Shows wear as a bar whose length and colour follow the share that is left, and hides it when
 * nothing is. The scene parts are optional, so each is checked before use.
 */
#include "game/items/artefacts/DurabilityView.h"

#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/scene/ComponentType.h"

namespace items {

void DurabilityView::Refresh(float normalize) {
    Enable(normalize > 0);
    if (normalize <= 0) return;
    if (_health) _health->SetValue(normalize);
    if (_line) _line->SetColor(GetColor(normalize));
}
engine::Color DurabilityView::GetColor(float normalize) const {
    if (_colors.size() < 3) return engine::Color::White();
    // Both limits belong to the middle colour: 0.3 and 0.6 give index 1, 0.2 gives 0 and 0.7 gives
    // 2.
    return _colors[normalize < 0.3f ? 0 : normalize > 0.6f ? 2 : 1];
}
void DurabilityView::Enable(bool isEnable) {
    if (_health) _health->Object().SetActive(isEnable);
    if (_back) _back->SetActive(isEnable);
}

}  // namespace items

COMPONENT(items::DurabilityView)
