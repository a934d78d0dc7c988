/*
 * Draws a sign of one icon on a stick, and fades it in and out as the distance crosses the sign's
 * range. PostLookAt compares the range with what is shown now and starts the change, and Animate
 * runs it.
 */
#include "game/markers/scene/SpriteMarker.h"

#include "engine/physics/Colliders.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/ui/support/UISupport.h"

namespace markers {

using engine::Ease;

void SpriteMarker::SetIcon(const std::string& sprite) {
    _icon->SetSprite(ui::UISupport::GetSprite(GetWorld(), sprite));
}
void SpriteMarker::SetMaterial(const std::shared_ptr<engine::Material>& material) {
    for (auto* each : {&_icon, &_bg, &_stick}) (*each)->SetMaterial(material);
}

// Switches itself on again when he is near: its fading ends with switching it off.
bool SpriteMarker::PostLookAt(engine::Vector3 direction, float sqrDistance, engine::Vector3) {
    const bool on = IsNear(sqrDistance);
    if (on != IsShown()) Show(on);
    if (!on) return false;
    ChangeOn(true);
    Face(direction);
    return true;
}

void SpriteMarker::Animate(bool on) {
    auto& tweens = GetWorld().Get<engine::Tweens>();
    const float alpha = on ? 1.f : 0.f;
    auto fade = [&](const auto& sprite) {
        return tweens.Fade(*sprite, alpha, _time).SetEase(on ? Ease::InCubic : Ease::InQuad);
    };
    // The old sequence goes first, so that two of them don't pull the same scale and alphas in
    // opposite directions.
    _sequence.Kill();
    _sequence = tweens.Sequence(this);
    // Stick and fades start together. With the default times the icon is gone after 0.2 s, but the
    // stick shrinks for 1 s, and only then is the sign switched off.
    _sequence
        .Append(tweens.Scale(_stick->GetTransform(), engine::Axis::Y, alpha, _timeStick)
                    .SetEase(on ? Ease::OutBack : Ease::InCubic))
        .Insert(0, fade(_icon))
        .Insert(0, fade(_bg));
    if (!on) _sequence.OnEnd(this, [this] { ChangeOn(false); });
}

}  // namespace markers

COMPONENT(markers::SpriteMarker)
