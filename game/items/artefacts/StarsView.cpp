#include "game/items/artefacts/StarsView.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"

namespace items {

void StarsView::Show(int stars, bool disableStarsIfZero) {
    Object().SetActive(stars != 0 || !disableStarsIfZero);
    for (int each = 0; const auto& star : _stars) {
        if (star) star->SetColor(each < stars ? _fillColor : _emptyColor);
        ++each;
    }
}

}  // namespace items

COMPONENT(items::StarsView)
