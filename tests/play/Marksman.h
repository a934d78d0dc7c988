/*
 * Fights through the touches that a player has. Until calls Act once a frame: it keeps or picks a
 * target, drags the view towards it with finger 1 and taps the fire button with finger 2 when the
 * point is under the crosshair and enough time has passed. Decide settles beforehand whether the
 * next shot misses or goes for the head, drawing from a Random with a given seed. The drag stays
 * down from frame to frame until LetGo, which Act calls when there is nothing to hit.
 */
#pragma once
// Plays a level of the gunfight by touches: one finger turns the view, another one shoots.

#include "engine/core/Random.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/gunfight/player/GunFightMovement.h"
#include "game/gunfight/targets/GunFightTarget.h"
#include "tests/support/Play.h"

class Marksman : public engine::Trackable {
public:
    struct Skill {
        float Hits = 1, Heads = 0.125f;  // shares of his shots
        double Aims = 0.6;               // seconds
        std::uint64_t Seed = 1;
    };
    explicit Marksman(engine::Play& game, Skill skill) : _game(game), _skill(skill), _random(skill.Seed) {}

    // Plays until then; false when it takes longer.
    bool Until(const std::function<bool()>& over, double seconds = 120) {
        // Measured on the game's clock. With Hits at 0 he does nothing and the frames just go by.
        const double end = Now() + seconds;
        while (!over() && Now() < end) {
            if (_skill.Hits > 0) Act();
            _game.Frames(1);
        }
        return over();
    }
    // Turns the view by a drag; true when the point is under the crosshair.
    bool AimAt(engine::Vector3 point) {
        constexpr float degreesOfPixel = 0.07f * 3, fastest = 1400;  // pixels a second
        const engine::Transform& eyes = Eyes().GetTransform();
        // In the view's own space the angles off the crosshair follow directly. Being 21 degrees
        // off asks for 100 pixels; in a frame of 0.02 seconds at most 28 of them are moved.
        const engine::Vector3 way = eyes.PointToLocal(point);
        const engine::Vector2 off{std::atan2(way.x, way.z) * engine::ToDegrees,
                                  std::atan2(way.y, std::hypot(way.x, way.z)) * engine::ToDegrees};
        engine::Finger finger = _game.Finger(1);
        if (!_isTurning) finger.Down(Middle()), _isTurning = true;
        const float most = fastest * _game.GetWorld().GetClock().Delta();
        const engine::Vector2 move = off / degreesOfPixel;
        finger.MoveBy(move.Length() > most ? move.Normalized() * most : move);
        // Judges the angle from before this move, so true comes one call after the view has
        // arrived.
        return off.Length() < 0.6f;
    }
    void LetGo() {
        // The flag is cleared as it is read, so the finger goes up once however often this is
        // called.
        if (std::exchange(_isTurning, false)) _game.Finger(1).Up();
    }
    void Shoot() { _game.Finger(2).Tap(_game.At("GunFightControll/Fire")); }

    // What he could hit from here: the dearest first.
    gunfight::GunFightTarget* Choose() {
        gunfight::GunFightTarget* best = nullptr;
        for (auto* target : _game.GetWorld().FindAll<gunfight::GunFightTarget>())
            if (CanHit(*target) && (!best || Worth(*target) > Worth(*best))) best = target;
        return best;
    }
    static engine::Vector3 MiddleOf(const gunfight::GunFightTarget& target) {
        return target.Object().Get<engine::Collider>()->Bounds().Center;
    }

private:
    double Now() { return _game.GetWorld().GetClock().Game(); }
    engine::Camera& Eyes() { return *engine::Camera::Main(_game.GetWorld()); }
    engine::Vector2 Middle() { return Eyes().PictureSize() * 0.5f; }

    static int Worth(const gunfight::GunFightTarget& target) {
        using enum gunfight::GunFightTargetType;
        const auto type = target.Type();
        return type == Enemy ? 5 : type == EnemyHead ? 4 : type == MedKit ? 3 : type == Coin ? 2 : 1;
    }
    bool CanHit(const gunfight::GunFightTarget& target) {
        constexpr float reach = 24, limit = 29;
        const auto* collider = target.Object().Get<engine::Collider>();
        // MiddleOf reads the collider without a check, so a target that has none must be turned
        // away before it.
        if (!collider || !collider->Running()) return false;
        const engine::Vector3 eyes = Eyes().GetTransform().Position(), middle = MiddleOf(target);
        const engine::Transform& body = _game.Get<gunfight::GunFightMovement>().GetTransform();
        const engine::Vector3 way = middle - eyes;
        if (way.Length() > reach || engine::Angle(body.Forward(), {way.x, 0, way.z}) > limit) return false;
        const auto hits = _game.GetWorld().Get<engine::Physics>().SweepAll(
            engine::Probe::Sphere(eyes, 0.1f), way.Normalized(),
            {.Length = reach, .Mask = engine::Layers::All(), .Triggers = false});
        // The first hit that is not the player decides: anything else in front hides the target.
        // This relies on the hits coming nearest first.
        for (const engine::Hit& hit : hits)
            if (hit.Object()->Tag() != "Player") return hit.Object() == &target.Object();
        return false;
    }

    void Act() {
        auto* target = _target && CanHit(*_target) ? _target.Get() : Choose();
        if (!target) return _target = nullptr, LetGo();
        if (_target.Get() != target) {
            _target = target;
            _since = Now();
            Decide();
        }
        engine::Vector3 point = MiddleOf(*target);
        if (_isHead && target->Type() == gunfight::GunFightTargetType::Enemy) point.y += 0.5f;
        // The wait counts from the choice of the target or from the last shot, whichever came
        // later.
        if (!AimAt(point + _miss) || Now() - _since < _skill.Aims) return;
        Shoot();
        _since = Now();
        Decide();
    }
    void Decide() {
        _miss = {};
        // A miss is aimed on purpose: 0.9 to one side and 0.4 up, along the world's axes.
        if (!_random.Chance(_skill.Hits)) _miss = {_random.Chance(0.5f) ? 0.9f : -0.9f, 0.4f, 0};
        _isHead = _random.Chance(_skill.Heads);
    }

    engine::Play& _game;
    const Skill _skill;
    engine::Random _random;
    engine::Ref<gunfight::GunFightTarget> _target;
    double _since = 0;
    bool _isTurning = false, _isHead = false;
    engine::Vector3 _miss;
};
