#include "game/markers/stations/StationCatcherMarker.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/markers/stations/StationProgress.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>

namespace markers {

void StationCatcherMarker::SetIcon(const std::string& sprite) { ui::UISupport::SetSprite(_icon.Get(), sprite); }
void StationCatcherMarker::SetIconAlpha(float alpha) { _icon->SetAlpha(alpha); }

bool StationCatcherMarker::IsBefore(const CellProgress& a, const CellProgress& b) {
    const auto runs = [](const CellProgress& cell) { return cell.Progress > 0 && cell.Progress < 1; };
    if (runs(a) || runs(b)) return runs(a) && !runs(b);
    return a.Progress > b.Progress;
}

bool StationCatcherMarker::SetData(StationProgress& progress) {
    if (progress.IsEmpty || progress.Cells.empty()) return false;
    if (progress.IsNeedSort) std::ranges::stable_sort(progress.Cells, &StationCatcherMarker::IsBefore);
    for (std::size_t i = 0; i < _bullets.size(); ++i)
        _bullets[i]->SetActive(i < progress.Cells.size() && progress.Cells[i].Progress >= 1);
    OnDone(!progress.IsTimerActive);
    _time->Object().SetActive(progress.IsTimerActive);
    _time->SetText(progress.Cells.front().TimeLeft());
    _field.SetProgress(progress.IsTimerActive ? progress.Cells.front().Progress : 1);
    return progress.IsNeedSort;
}

void StationCatcherMarker::PostDone(bool done) {
    _inProcess->SetActive(!done);
    _processDone->SetActive(done);
}
void StationCatcherMarker::Update() {
    constexpr float speed = -34;  // degrees a second
    if (!IsDone() && IsShown()) _gear->Turn({0, 0, speed * GetWorld().GetClock().Delta()});
}

}  // namespace markers

COMPONENT(markers::StationCatcherMarker)
