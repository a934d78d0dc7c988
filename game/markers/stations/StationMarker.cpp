#include "game/markers/stations/StationMarker.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/markers/stations/StationProgress.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>

namespace markers {

void StationMarker::SetIcon(const std::string& sprite) {
    engine::SpriteRenderer& icon = *_icons.back();
    icon.SetSprite(ui::UISupport::GetSprite(GetWorld(), sprite));
    if (!icon.Sprite()) return;
    const float scale = GetCoef(icon.Sprite()->Size.x);
    icon.GetTransform().SetLocalScale({scale, scale, 1});
}
void StationMarker::SetColor(engine::Color color) { _icons.back()->SetColor(color.WithAlpha(_icons.back()->Alpha())); }
void StationMarker::SetIconAlpha(float alpha) {
    for (const auto& icon : _icons) icon->SetAlpha(alpha);
}

void StationMarker::ChangeGear(bool on) {
    if (std::exchange(_isGear, on) == on) return;
    for (const auto& icon : _icons) icon->Object().SetActive(on);
    _canvas->SetActive(!on);
    _changeState(GetState());
}

bool StationMarker::SetData(StationProgress& progress) {
    ChangeGear(progress.IsEmpty);
    if (progress.IsEmpty) return false;
    if (progress.IsNeedSort) std::ranges::stable_sort(progress.Cells, std::less());
    for (std::size_t i = 0; i < _fields.size(); ++i) {
        const CellProgress* cell = i < progress.Cells.size() ? &progress.Cells[i] : nullptr;
        if (progress.IsNeedSort)
            ShowCell(_fields[i], cell && !cell->IsEmpty ? cell : nullptr, progress);
        else if (cell && cell->IsProduce)
            ShowCell(_fields[i], cell, progress);
    }
    ShowTime(progress);
    return progress.IsNeedSort;
}

void StationMarker::ShowCell(FieldMarker& field, const CellProgress* cell, const StationProgress& of) {
    field.Show(cell);
    if (cell) field.ChangeBack(of.IsTimerActive && cell->Progress < 1 ? _notFullBack : _fullBack);
}
void StationMarker::ShowTime(const StationProgress& progress) {
    OnDone(!progress.IsTimerActive);
    _time->Object().SetActive(progress.IsTimerActive);
    if (progress.IsTimerActive && !progress.Cells.empty()) _time->SetText(progress.Cells.front().TimeLeft());
}

}  // namespace markers

COMPONENT(markers::StationMarker)
COMPONENT(markers::DropContainerMarker)
