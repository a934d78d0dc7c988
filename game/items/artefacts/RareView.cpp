#include "game/items/artefacts/RareView.h"

#include "engine/scene/ComponentType.h"

namespace items {

void RareView::Show(int rare) {
    Object().SetActive(rare != 0);
    for (int each = 1; const auto& back : _backRare) {
        if (back) back->SetActive(each == rare);
        ++each;
    }
}

}  // namespace items

COMPONENT(items::RareView)
