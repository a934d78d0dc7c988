#include "game/markers/stations/FieldMarker.h"

#include "engine/gui/Image.h"
#include "engine/scene/SceneObject.h"
#include "game/markers/stations/StationProgress.h"
#include "game/ui/support/UISupport.h"

namespace markers {

void FieldMarker::Show(const CellProgress* cell) {
    _back->Object().SetActive(cell);
    if (!cell) return;
    SetProgress(cell->Progress);
    ui::UISupport::SetSprite(_icon.Get(), cell->Icon);
}
void FieldMarker::SetProgress(float share) { _fill->SetFillAmount(share); }
void FieldMarker::ChangeBack(const std::string& sprite) { ui::UISupport::SetSprite(_back.Get(), sprite); }

}  // namespace markers
