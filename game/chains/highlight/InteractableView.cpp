#include "game/chains/highlight/InteractableView.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/chains/highlight/InteractableSelecter.h"

namespace chains {

InteractableSelecter& InteractableView::Selecter() {
    if (!_selecter) _selecter = engine::Instantiate(_selecterPref->Object(), &Object()).Get<InteractableSelecter>();
    return *_selecter;
}

}  // namespace chains

COMPONENT(chains::InteractableView)
