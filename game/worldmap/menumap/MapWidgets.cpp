#include "game/worldmap/menumap/MapWidgets.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace worldmap {

using engine::Tweens;

void MapCloud::OnEnable() {
    _drift.Complete();
    engine::Transform& place = GetTransform();
    _drift = GetWorld()
                 .Get<Tweens>()
                 .MoveLocal(place, engine::Axis::Z, place.LocalPosition().z + _length, _duration)
                 .SetEase(engine::Ease::Linear)
                 .SetLoops(-1);
}
void MapSelectionCircle::OnEnable() {
    constexpr float full = 6;
    _pulse.Kill();
    GetTransform().SetLocalScale(engine::Vector3::One() * _scale);
    _pulse = GetWorld().Get<Tweens>().Scale(GetTransform(), full, _duration).SetEase(_animation).SetLoops(-1);
}
void MapRaftMovement::OnEnable() {
    _move.Kill();
    auto& tweens = GetWorld().Get<Tweens>();
    _move = tweens.Sequence(this)
                .Append(tweens.Move(GetTransform(), {0, _height, 0}, _duration).SetEase(engine::Ease::InCubic))
                .Append(tweens.Move(GetTransform(), {}, _duration).SetEase(engine::Ease::OutCubic))
                .SetLoops(-1);
}

}  // namespace worldmap

COMPONENT(worldmap::MapCloud)
COMPONENT(worldmap::MapSelectionCircle)
COMPONENT(worldmap::MapRaftMovement)
