#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Text3D;
}

namespace gunfight {

// Words over something that has just happened: they rise, face the player, fade and are gone.
class GunFightFlyMessage final : public engine::Component {
public:
    FIELDS(_text, _height, _speed, _fadeSpeed)
    void Set(const std::string& text, const engine::Transform& player);

private:
    void FacePlayer();
    void Update() override;
    engine::Ref<engine::Text3D> _text;
    float _height = 1.2f;     // metres to rise
    float _speed = 0;         // metres a second; it grows
    float _fadeSpeed = 1.5f;  // shares a second
    engine::Ref<const engine::Transform> _player;
    float _risen = 0;
};

}  // namespace gunfight
