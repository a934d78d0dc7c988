#include "game/items/artefacts/ArtefactLevelView.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"

namespace items {

void ArtefactLevelView::Set(int level) {
    if (_levelText) _levelText->SetText(level < 1 ? "?" : engine::Format("Lv.{0}", level));
}

}  // namespace items

COMPONENT(items::ArtefactLevelView)
