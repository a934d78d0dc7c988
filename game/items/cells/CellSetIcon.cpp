/*
 * Shows a thing's sprite on one of two images, depending on whether it is broken. Shown picks the
 * image by _isBroken, and the other methods go through it. Fading and lifting are kept as separate
 * flags that Shade joins into one alpha.
 */
#include "game/items/cells/CellSetIcon.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/items/storage/Cell.h"
#include "game/ui/support/UISupport.h"

namespace items {

void CellSetIcon::Set(const Cell& cell) {
    // Must come before _isBroken changes: it switches off the image used so far, which Shown could
    // no longer find afterwards.
    Enable(false);
    // Without a broken image the plain one serves, and the extra mark stays off as well.
    _isBroken = cell.IsBroken() && _brokenImage;
    ui::UISupport::SetSprite(Shown(), cell.Thing->Icon);
    // Ends the fading but not the lifting, so a cell set anew during a drag stays dim.
    Focus(true);
    if (_addBrokenImage) _addBrokenImage->SetActive(_isBroken);
}
std::string CellSetIcon::Get() const {
    const engine::Image* shown = Shown();
    return shown ? shown->SpriteName() : "";
}
void CellSetIcon::Enable(bool isEnable) {
    if (engine::Image* shown = Shown()) shown->SetEnabled(isEnable);
    if (_addBrokenImage) _addBrokenImage->SetActive(isEnable && _isBroken);
}
void CellSetIcon::Shade() {
    // The factors multiply: faint and lifted together give 0.2 * 0.3 = 0.06.
    if (engine::Image* shown = Shown()) shown->SetAlpha((_isFaint ? 0.2f : 1) * (_isLifted ? 0.3f : 1));
}

}  // namespace items

COMPONENT(items::CellSetIcon)
