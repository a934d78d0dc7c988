#include "game/ui/widgets/RedMarkerView.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>
#include <utility>

namespace ui {

void RedMarkerView::Set(int value) {
    if (std::exchange(_currentValue, value) == value) return;
    Object().SetActive(value > 0);
    if (value > 0) _value->SetText(engine::ToText(std::min(value, 99)));
}

}  // namespace ui

COMPONENT(ui::RedMarkerView)
