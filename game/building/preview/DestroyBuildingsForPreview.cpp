#include "game/building/preview/DestroyBuildingsForPreview.h"

#include "engine/container/Service.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"

namespace building {

using engine::Vector3;

void DestroyBuildingsForPreview::DestroyFoundationIfNeeded(const NewBuildValue& placed) {
    const NewConstructionsValue* row = _constructions.Find(placed.Uid);
    if (!row) return;
    if (row->Type == NewConstructionTypes::SupportFloor) DestroyFoundationAtPos(placed.Position);
    if (row->Type != NewConstructionTypes::Ladder) return;
    const Vector3 above = placed.Position + Vector3::Up() * row->Size.y;
    const Vector3 ahead = engine::Quaternion::Euler(placed.Angle) * Vector3::Forward();
    for (float cell = 1 - row->Size.z / 2; cell < row->Size.z / 2; cell += 2)
        DestroyFoundationAtPos(above + ahead * cell);
}
void DestroyBuildingsForPreview::DestroyFoundationAtPos(Vector3 position) {
    constexpr auto raft = NewBuildKey::Raft_Island;
    for (const NewBuildFullValue& each : _newBuild.GetAllBuildings(raft))
        if (each.Type == NewConstructionTypes::Floor && Distance(each.Value->Position, position) < 0.25f)
            return _newBuild.Destroy(each.Value->InstanceId, raft);
}

}  // namespace building

SERVICE(building::DestroyBuildingsForPreview)
