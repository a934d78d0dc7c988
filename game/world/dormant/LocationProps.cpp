#include "game/world/dormant/LocationProps.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"

#include <algorithm>
#include <cmath>

namespace world {
namespace {

engine::Vector3 Numbers(const std::string& x, const std::string& y, const std::string& z) {
    engine::Vector3 all;
    engine::Parse(x, all.x);
    engine::Parse(y, all.y);
    engine::Parse(z, all.z);
    return all;
}

}  // namespace

engine::Vector3 TransformJson::GetPosition() const { return Numbers(X, Y, Z); }
engine::Vector3 TransformJson::GetAngle() const { return Numbers(Rx, Ry, Rz); }
engine::Vector3 TransformJson::GetScale() const { return Numbers(Sx, Sy, Sz); }

void InstantiateForLocationProps::Start(std::vector<TransformJson> props, engine::Transform& place,
                                        engine::Callback<> onComplete) {
    if (props.empty()) return;
    _props = std::move(props);
    _place = &place;
    _onComplete = std::move(onComplete);
    _index = 0;
    _isWorking = true;
}
void InstantiateForLocationProps::Tick() {
    if (!_isWorking) return;
    if (!_place) return void(_isWorking = false);
    constexpr std::size_t EachFrame = 10;
    for (const std::size_t end = std::min(_index + EachFrame, _props.size()); _index < end; ++_index)
        Put(_props[_index]);
    if (_index < _props.size()) return;
    _isWorking = false;
    std::exchange(_onComplete, {})();
}
void InstantiateForLocationProps::Put(const TransformJson& prop) {
    engine::SceneObject* original = _find(prop.Pr);
    if (!original) return engine::LogWarning("нет префаба " + prop.Pr);
    engine::Transform& made = engine::Instantiate(*original, &_place->Object()).GetTransform();
    made.SetLocalPosition(prop.GetPosition());
    made.SetLocalEulerAngles(prop.GetAngle());
    made.SetLocalScale(prop.GetScale());
}

bool InstantiateFromJson::Instantiate(const std::string& name, engine::Transform& place,
                                      engine::Callback<SideType, float> onComplete) {
    const auto text = _resources.Read("LocationPrefabs/" + name + ".prefabs");
    ListTransformJson list;
    if (!text || !engine::FromJson(engine::Split(*text, "\n").front(), list)) return false;
    const auto done = [onComplete = std::move(onComplete), side = list.Side, shift = list.ShiftZ] {
        onComplete(side, shift);
    };
    _props.Start(std::move(list.List), place, {this, done});
    return true;
}

void ChangeModelByAngle::Awake() {
    if (_ordinary) _ordinary->SetActive(true);
    if (_rotated) _rotated->SetActive(false);
}
void ChangeModelByAngle::Apply() {
    const float yaw = GetTransform().LocalEulerAngles().y;
    const bool isBetween = std::ranges::any_of(
        _anglesForChange, [&](float each) { return std::abs(engine::DeltaAngle(each, yaw)) < 0.001f; });
    if (_ordinary) _ordinary->SetActive(!isBetween);
    if (_rotated) _rotated->SetActive(isBetween);
}

}  // namespace world

COMPONENT(world::ChangeModelByAngle)
