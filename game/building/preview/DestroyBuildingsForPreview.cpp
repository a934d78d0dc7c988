#include "game/building/preview/DestroyBuildingsForPreview.h"

#include "engine/container/Service.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"

#include <algorithm>

namespace building {

using engine::Vector3;

void DestroyBuildingsForPreview::DestroyFoundationIfNeeded(const NewBuildValue& placed) {
    const NewConstructionsValue* row = _constructions.Find(placed.Uid);
    if (!row) return;
    using enum NewConstructionTypes;
    if (row->Type == SupportFloor) DestroyAt(placed.Position, {Floor});
    if (row->Type != Ladder) return;
    const Vector3 above = placed.Position + Vector3::Up() * row->Size.y;
    const Vector3 ahead = engine::Quaternion::Euler(placed.Angle) * Vector3::Forward();
    for (float cell = 1 - row->Size.z / 2; cell < row->Size.z / 2; cell += 2)
        DestroyAt(above + ahead * cell, {Floor, FloorHalf, SupportFloor});
}
void DestroyBuildingsForPreview::DestroyAt(Vector3 position, const std::vector<NewConstructionTypes>& kinds) {
    constexpr auto raft = NewBuildKey::Raft_Island;
    for (const NewBuildFullValue& each : _newBuild.GetAllBuildings(raft))  // two half floors may share a place
        if (std::ranges::count(kinds, each.Type) && Distance(each.Value->Position, position) < 0.25f)
            _newBuild.Destroy(each.Value->InstanceId, raft);
}

}  // namespace building

SERVICE(building::DestroyBuildingsForPreview)
