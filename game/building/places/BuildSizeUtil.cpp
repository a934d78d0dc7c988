#include "game/building/places/BuildSizeUtil.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/NewConstructions.h"

#include <cmath>

namespace building {

using engine::Vector3;

BuildSizeUtil::BuildSizeUtil(NewConstructions& constructions, BuildNow& buildNow, MoveNow& moveNow,
                             RemoveNow& removeNow, BuildSizeChanged& changed)
    : _constructions(constructions), _changed(changed) {
    buildNow.Listen(this, [this](const NewBuildValue& value, engine::SceneObject& object) { Add(value, &object); });
    moveNow.Listen(this, [this](const NewBuildValue& value) {
        if (const auto known = _pieces.find(value.InstanceId); known != _pieces.end())
            Add(value, known->second.Object.Get());
    });
    removeNow.Listen(this, [this](const NewBuildValue& value) {
        if (_pieces.erase(value.InstanceId)) Refresh();
    });
}

void BuildSizeUtil::Add(const NewBuildValue& value, engine::SceneObject* object) {
    using enum NewConstructionTypes;
    const NewBuildKey key = ExtendBuildManager::BuildKey;
    const NewConstructionsValue* row = _constructions.Find(value.Uid);
    if (!row || !object || (key != NewBuildKey::Raft_Island && key != NewBuildKey::Raft_Balloon)) return;
    if (row->Type == Extended || row->Type == Extractor || row->Type == Teleporter || row->Type == ForbiddenZone) return;
    if (!_pieces.contains(object->Id())) ++*BUILDINGS;
    if (row->Type == Ordinary) return;
    const Vector3 turned = engine::Quaternion::Euler(value.Angle) * row->Size;
    const Vector3 half{std::abs(turned.x) / 2, 0, std::abs(turned.z) / 2};
    _pieces[object->Id()] = {object, value.Position - half, value.Position + half};
    Refresh();
}

// Pieces of a raft that was put away are gone without a word.
void BuildSizeUtil::Refresh() {
    std::erase_if(_pieces, [](const auto& each) { return !each.second.Object; });
    constexpr float far = 1e6f;
    Vector3 least = Vector3::One() * far, most = Vector3::One() * -far;
    for (const auto& [id, piece] : _pieces) {
        least = {std::min(least.x, piece.Least.x), std::min(least.y, piece.Least.y), std::min(least.z, piece.Least.z)};
        most = {std::max(most.x, piece.Most.x), std::max(most.y, piece.Most.y), std::max(most.z, piece.Most.z)};
    }
    const auto length = [](float from, float to) { return std::ceil(to) - std::floor(from); };
    const Vector3 size = _pieces.empty() ? Vector3()
                                         : Vector3{length(least.x, most.x), length(least.y, most.y),
                                                   length(least.z, most.z)};
    if (size == _size) return;
    _size = size;
    _changed.Fire(size);
}

}  // namespace building

SERVICE(building::BuildSizeUtil)
