#include "game/markers/stations/StationSequenceMarker.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/markers/stations/StationProgress.h"

namespace markers {

bool StationSequenceMarker::SetData(StationProgress& progress) {
    ChangeGear(progress.IsEmpty);
    if (progress.IsEmpty) return false;
    auto field = _fields.begin();
    for (const CellProgress& cell : progress.Cells)
        if (!cell.IsEmpty && field != _fields.end()) ShowCell(*field++, &cell, progress);
    while (field != _fields.end()) ShowCell(*field++, nullptr, progress);
    ShowTime(progress);
    return false;
}

}  // namespace markers

COMPONENT(markers::StationSequenceMarker)
