/*
 * Stores the difference between the last shown pose and the wanted one when a blend begins, and
 * lays a shrinking rest of it over the poses that follow. Turns shrink along a curve that starts
 * with their measured speed, places along a plain ease. Each result becomes _shown, from which the
 * next blend starts, so Apply wants one call a frame.
 */
#include "engine/animation/Fade.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// How far it has still to go: starts with the given speed, ends at rest and never swings past.
float Remaining(float angle, float speed, float time, float length) {
    // A fast turn gets less time: an angle of 1 at speed -10 is done after 0.5 seconds, even in a
    // longer blend.
    if (speed < 0) length = std::min(length, -5 * angle / speed);
    if (time >= length) return 0;
    // The acceleration at the start; none that would hasten the turn is let in.
    const float l = length, l2 = l * l, push = std::max(0.f, (-8 * speed * l - 20 * angle) / l2);
    const float a = -(push * l2 + 6 * speed * l + 12 * angle) / (2 * l2 * l2 * l),
                b = (3 * push * l2 + 16 * speed * l + 30 * angle) / (2 * l2 * l2),
                c = -(3 * push * l2 + 12 * speed * l + 20 * angle) / (2 * l2 * l);
    return std::max(0.f, ((((a * time + b) * time + c) * time + push / 2) * time + speed) * time + angle);
}

float AngleAbout(Quaternion turn, Vector3 axis) {
    const float angle = 2 * std::atan2(Dot({turn.x, turn.y, turn.z}, axis), turn.w);
    return std::remainder(angle, 2 * Pi);
}

}  // namespace

void Fade::Apply(Pose& wanted, float blend, float seconds) {
    if (blend > 0 && _shown.Turns.size() == wanted.Turns.size()) {
        _length = blend, _time = 0;
        _turns.resize(wanted.Turns.size()), _shifts.resize(wanted.Places.size());
        for (std::size_t i = 0; i < _turns.size(); ++i) {
            Quaternion left = _shown.Turns[i] * wanted.Turns[i].Inverse();
            // Both signs mean the same turn; this one goes the shorter way round, so Angle stays
            // within 0 to Pi.
            if (left.w < 0) left = {-left.x, -left.y, -left.z, -left.w};
            const Vector3 axis{left.x, left.y, left.z};
            const float sine = axis.Length();
            Turn& turn = _turns[i];
            turn = {sine > 1e-6f ? axis / sine : Vector3::Up(), 2 * std::atan2(sine, left.w), 0};
            if (_lastFrame > 0) {
                const float before = AngleAbout(_earlier.Turns[i] * wanted.Turns[i].Inverse(), turn.Axis);
                // Only a difference that is already closing keeps its speed; a growing one starts
                // from rest.
                turn.Speed = std::clamp((turn.Angle - before) / _lastFrame, -15.f, 0.f);
            }
        }
        for (std::size_t i = 0; i < _shifts.size(); ++i) _shifts[i] = _shown.Places[i] - wanted.Places[i];
    } else {
        _time += seconds;
    }
    if (_time < _length) {
        for (std::size_t i = 0; i < _turns.size(); ++i) {
            const Turn& turn = _turns[i];
            if (turn.Angle < 1e-4f) continue;
            const float half = Remaining(turn.Angle, turn.Speed, _time, _length) / 2, sine = std::sin(half);
            wanted.Turns[i] = Quaternion{turn.Axis.x * sine, turn.Axis.y * sine, turn.Axis.z * sine, std::cos(half)} *
                              wanted.Turns[i];
        }
        const float t = _time / _length, left = 1 - t * t * (3 - 2 * t);
        for (std::size_t i = 0; i < _shifts.size(); ++i) wanted.Places[i] += _shifts[i] * left;
    }
    // A frame of 0 seconds leaves _earlier and _lastFrame alone, as no speed can be measured over
    // it.
    if (seconds > 0) std::swap(_earlier, _shown), _lastFrame = seconds;
    _shown = wanted;
}

}  // namespace engine
