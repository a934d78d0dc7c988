/*
 * Keeps the raft's extent along three axes up to date while pieces are built, moved and removed.
 * Each counted piece puts the whole-metre ends of its box into sorted sets, so measuring reads
 * only the outermost entries instead of walking over the pieces. Listeners hear of a size only
 * when it differs from the last one.
 */
#include "game/building/places/BuildSizeUtil.h"

#include "engine/container/Service.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/NewConstructions.h"

namespace building {

using engine::Vector3;

BuildSizeUtil::BuildSizeUtil(NewConstructions& constructions, BuildNow& buildNow, MoveNow& moveNow,
                             RemoveNow& removeNow, BuildSizeChanged& buildSizeChanged)
    : _constructions(constructions), _buildSizeChanged(buildSizeChanged) {
    buildNow.Listen(this, [this](const NewBuildValue& piece, engine::SceneObject&) {
        // Furniture is counted here, since RowOf lets it pass; only Add drops it.
        if (RowOf(piece)) ++*BUILDINGS;
        Add(piece);
    });
    moveNow.Listen(this, &BuildSizeUtil::Add);
    removeNow.Listen(this, [this](const NewBuildValue& piece) {
        Remove(piece.InstanceId);
        Measure();
    });
}
// The old size stays until the next Measure, which compares the new raft with it.
void BuildSizeUtil::Clear() {
    _ends = {};
    _pieces.clear();
}

const NewConstructionsValue* BuildSizeUtil::RowOf(const NewBuildValue& piece) const {
    using enum NewConstructionTypes;
    const NewBuildKey key = ExtendBuildManager::BuildKey;
    const NewConstructionsValue* row = _constructions.Find(piece.Uid);
    const bool isOnRaft = key == NewBuildKey::Raft_Island || key == NewBuildKey::Raft_Balloon;
    if (!row || !isOnRaft) return nullptr;
    return row->Type == Extended || row->Type == Extractor || row->Type == Teleporter || row->Type == ForbiddenZone
               ? nullptr
               : row;
}
void BuildSizeUtil::Add(const NewBuildValue& piece) {
    const NewConstructionsValue* row = RowOf(piece);
    if (!row || row->Type == NewConstructionTypes::Ordinary) return;
    // A moved piece comes here too. Its old ends must go before _pieces forgets them, or they
    // would stretch the raft for good.
    Remove(piece.InstanceId);
    const Vector3 half = engine::Abs(engine::Quaternion::Euler(piece.Angle) * row->Size) * 0.5f, at = piece.Position;
    const auto up = [](float value) { return static_cast<int>(std::ceil(value - 0.001f)); };
    const auto down = [](float value) { return static_cast<int>(std::floor(value + 0.001f)); };
    // A piece at z 1.5 with half 1 spans 0.5 to 2.5 and so reaches from 0 to 3. The 0.001 keeps an
    // end at 2.0004 from becoming 3. Height takes the position alone, not the piece's own size.
    const std::array<Reach, 3> reach{
        {{up(at.x - half.x), up(at.x + half.x)}, {down(at.y), up(at.y)}, {down(at.z - half.z), up(at.z + half.z)}}};
    for (int axis = 0; axis < 3; ++axis) {
        _ends[axis].Lower.emplace(reach[axis].Lower, piece.InstanceId);
        _ends[axis].Upper.emplace(reach[axis].Upper, piece.InstanceId);
    }
    _pieces[piece.InstanceId] = reach;
    Measure();
}
// Doesn't measure, because Add calls it halfway and listeners would hear of a raft without the
// piece.
void BuildSizeUtil::Remove(int instanceId) {
    const auto piece = _pieces.find(instanceId);
    if (piece == _pieces.end()) return;
    for (int axis = 0; axis < 3; ++axis) {
        // The id in the pair keeps apart pieces that end at the same metre.
        _ends[axis].Lower.erase({piece->second[axis].Lower, instanceId});
        _ends[axis].Upper.erase({piece->second[axis].Upper, instanceId});
    }
    _pieces.erase(piece);
}
void BuildSizeUtil::Measure() {
    const auto length = [](const Ends& ends) {
        return ends.Lower.empty() ? 0.f : static_cast<float>(ends.Upper.rbegin()->first - ends.Lower.begin()->first);
    };
    const Vector3 size{length(_ends[0]), length(_ends[1]), length(_ends[2])};
    // The new size is stored before the signal, so GetSize already agrees with it inside a
    // listener.
    if (std::exchange(_size, size) != size) _buildSizeChanged.Fire(size);
}

}  // namespace building

SERVICE(building::BuildSizeUtil)
