#pragma once
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"

namespace ui {

// Makes a sign pulse: every four seconds its rim, a picture of the world or of the interface, swells and fades.
template <class Picture>
engine::Tween Pulse(engine::Tweens& tweens, const engine::Trackable* owner, Picture& rim, float alpha, float widest) {
    using engine::Ease;
    constexpr float narrow = 0.75f, swelling = 5 / 3.f, rest = 7 / 3.f;
    engine::Transform& place = rim.GetTransform();
    place.SetLocalScale({narrow, narrow, 1});
    rim.SetAlpha(0);
    engine::Tween pulse = tweens.Sequence(owner);
    pulse.Append(tweens.Scale(place, {widest, widest, 1}, swelling).SetEase(Ease::InOutSine))
        .Insert(0.3f, tweens.Fade(rim, alpha, 0.2f))
        .Insert(0.5f, tweens.Fade(rim, 0, swelling - 0.5f).SetEase(Ease::InOutQuad))
        .Wait(rest)
        .SetLoops(-1);
    return pulse;
}

}  // namespace ui
