#include "game/creatures/noise/FillLine.h"

#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"

namespace creatures {

float FillLine::Max() {
    if (_max < 0 && Rect) _max = Rect->Width();
    return _max;
}
void FillLine::Set(float amount) { Rect->SetWidth(GetSize(amount)); }

void FillLineWithMinSize::Set(float amount) {
    if (GetSize(amount) > _minSize) FillLine::Set(amount);
}

void FillLineRadial::Set(float amount) { _line->SetFillAmount(_min + (_max - _min) * amount); }

}  // namespace creatures

COMPONENT(creatures::FillLine)
COMPONENT(creatures::FillLineWithMinSize)
COMPONENT(creatures::FillLineRadial)
