#include "game/markers/scene/RotateToPlayer.h"

#include "engine/gui/Canvas.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace markers {

void RotateToPlayer::Start() {
    if (const engine::SceneObject* player = GetWorld().FindTagged("Player")) _player = &player->GetTransform();
}
// A text is read from behind, so its forward looks away from the player.
void RotateToPlayer::Update() {
    if (!_player) return;
    const engine::Vector3 way = GetTransform().Position() - _player->Position();
    GetTransform().SetForward({way.x, 0, way.z});
    constexpr float tooNear = 2;  // metres: there they would cover the sky
    const float far = _readableFrom * GetTransform().Scale().x - way.Length(), near = way.xz().Length() - tooNear;
    if (_words) _words->SetAlpha(engine::Clamp01(std::min(far, near)));
}

}  // namespace markers

COMPONENT(markers::RotateToPlayer)
