/*
 * Shows and hides a station's sign, a head on a stick, and dims it towards the edge of the screen.
 * PostLookAt decides each time whether it is seen and how dim it is. Animate moves separate alphas
 * for icon, stick and canvas, and LateUpdate multiplies each by the dimming, so that the two never
 * overwrite each other.
 */
#include "game/markers/stations/AbstaractStationMarker.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"

#include <algorithm>

namespace markers {

void AbstaractStationMarker::Awake() { _headTransform->Object().SetActive(false); }
void AbstaractStationMarker::SetScale(float scale) {
    // This multiplies the present scale, so calls add up: 2 and then 2 again gives 4 times the
    // size.
    _headTransform->SetLocalScale(_headTransform->LocalScale() * scale);
}

bool AbstaractStationMarker::PostLookAt(engine::Vector3 direction, float sqrDistance, engine::Vector3 screenPoint) {
    const bool on = Running() && IsNear(sqrDistance) && screenPoint.z >= 0;
    // Once the sign is off, the last value stays, so it fades out from the brightness it had.
    if (on) _alpha = AlphaAt(screenPoint.xy());
    if (on != IsShown()) Show(on);
    if (!on) return false;
    // A sign dimmed to nothing still counts as shown, but must not catch taps.
    SetTappable(_alpha > 0);
    Face(direction);
    return true;
}
float AbstaractStationMarker::AlphaAt(engine::Vector2 point) const {
    const engine::Vector2 min = _insideRect.Min(), max = _insideRect.Max();
    const engine::Vector2 inside{std::clamp(point.x, min.x, max.x), std::clamp(point.y, min.y, max.y)};
    // Full inside the rectangle, then falling evenly to 0 at _radiusRect from it: with a radius of
    // 100, a point 50 outside gets 0.5.
    return engine::Clamp01(1 - engine::Distance(point, inside) / _radiusRect);
}

// The stick grows, then the head appears. What is hidden costs nothing.
void AbstaractStationMarker::Animate(bool on) {
    auto& tweens = GetWorld().Get<engine::Tweens>();
    const auto fade = [&](float& alpha, float to) {
        return tweens.Number(this, alpha, to, _timeFade, [&alpha](float now) { alpha = now; }).SetEase(on ? _in : _out);
    };
    engine::Transform& stick = _stick->GetTransform();
    _sequence.Kill();
    _sequence = tweens.Sequence(this);
    if (on) {
        _isPlaying = true;
        _headTransform->Object().SetActive(true);
        // Stick and canvas start together after _timer, and the icon follows _timeFade later.
        _sequence.Wait(_timer)
            .AppendCall(this, [this] { _alphaStick = 0.2f; })
            .Append(tweens.Scale(stick, engine::Axis::Y, 1, _timeStick).SetEase(_inStick))
            .Insert(_timer, fade(_alphaCanvas, 1))
            .Insert(_timer + _timeFade, fade(_alphaIcon, _iconsAlpha));
        return;
    }
    _sequence
        .Append(tweens.Number(this, _alphaStick, 0, _timeStick, [this](float now) { _alphaStick = now; })
                    .SetEase(_outStick))
        .Insert(0, fade(_alphaIcon, 0))
        .Insert(_timeFade, fade(_alphaCanvas, 0))
        .OnEnd(this, [this, &stick] {
            // While hiding, the stick only fades; its height drops to 0 here, so that the next
            // showing grows it from the ground.
            stick.SetLocalScale({1, 0, 1});
            _headTransform->Object().SetActive(false);
            _isPlaying = false;
        });
}

void AbstaractStationMarker::LateUpdate() {
    // This stays true all the while the sign is shown, not just during a tween, because the
    // dimming changes as the view moves.
    if (!_isPlaying) return;
    SetIconAlpha(_alphaIcon * _alpha);
    _stick->SetAlpha(_alphaStick * _alpha);
    _canvasAlpha->SetAlpha(_alphaCanvas * _alpha);
}

void AbstaractStationMarker::OnDone(bool done) {
    if (std::exchange(_isDone, done) == done) return;
    if (_isNeedChangeDistanceOnDone) {
        // The usual range is kept before the done one replaces it: with squares of 16 and 4, done
        // saves 16 and sets 4, and undone brings 16 back. The early return above matters here, as
        // a second `done` would save the 4.
        if (done) _startSqrDistance = _maxSqrDistance;
        _maxSqrDistance = done ? _doneSqrDistance : _startSqrDistance;
        _canvasAlpha->Object().SetLayer(done ? "Player" : "Marker");
    }
    PostDone(done);
}

}  // namespace markers

COMPONENT(markers::AbstaractStationMarker)
