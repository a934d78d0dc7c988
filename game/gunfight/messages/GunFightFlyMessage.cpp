#include "game/gunfight/messages/GunFightFlyMessage.h"

#include "engine/render/Text3D.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

namespace gunfight {

void GunFightFlyMessage::Set(const std::string& text, const engine::Transform& player) {
    _text->SetText(text);
    _player = &player;
    FacePlayer();
}
void GunFightFlyMessage::FacePlayer() {
    if (!_player) return;
    const engine::Vector3 away = GetTransform().Position() - _player->Position();
    GetTransform().SetForward({away.x, 0, away.z});
}
void GunFightFlyMessage::Update() {
    constexpr float growth = 0.5f;  // metres a second, each second
    const float seconds = GetWorld().GetClock().Delta();
    FacePlayer();
    if (_risen < _height) {
        _speed += growth * seconds;
        _risen += _speed * seconds;
        return GetTransform().MoveInWorld(engine::Vector3::Up() * (_speed * seconds));
    }
    const engine::Color color = _text->Color();
    _text->SetColor(color.WithAlpha(color.a - _fadeSpeed * seconds));
    if (color.a <= 0) Object().Destroy();
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightFlyMessage)
