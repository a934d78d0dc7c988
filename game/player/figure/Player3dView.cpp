#include "game/player/figure/Player3dView.h"

#include "engine/animation/Figure.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"

namespace player {

void Player3dView::Awake() {
    _cameraMain->SetTarget(engine::Texture::Target(480, 624));
    Look(false);
}
const std::shared_ptr<engine::Texture>& Player3dView::TargetTexture() const { return _cameraMain->Target(); }
void Player3dView::SetAngle(float degrees) {
    const engine::Vector3 turn = _playerRoot->EulerAngles();
    _playerRoot->SetEulerAngles({turn.x, degrees, turn.z});
}
void Player3dView::Look(bool on) { _cameraMain->SetEnabled(on), _playerRoot->Object().SetActive(on); }

engine::Transform* Player3dView::GetRoot(const std::string& name) const {
    for (auto* marker : Object().GetAllBelow<RootMarker>(engine::Inactive::Include))
        if (marker->Name == name) return &marker->GetTransform();
    return nullptr;
}

void Player3dView::Reset() {
    engine::Transform& figure = _player->GetTransform();
    figure.SetParent(_playerRoot.Get());
    figure.SetLocalPosition({});
    figure.SetLocalScale(engine::Vector3::One());
    figure.SetLocalEulerAngles({0, 180, 0});
    figure.Object().SetLayerBelow(Object().Layer());
}

}  // namespace player

COMPONENT(player::RootMarker)
COMPONENT(player::Player3dView)
