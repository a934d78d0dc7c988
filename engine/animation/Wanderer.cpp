/*
 * Runs an animal as a state machine, stepped once per Update. The nearest of the others within
 * Awareness decides whether it flees, chases or strikes; with nobody near it alternates between
 * resting and wandering. Enter makes the state changes and tells the animator. To move, GoTo asks
 * the seeker for a path, OnPath stores the answer and Follow hands its points to the agent one by
 * one. Nothing leads out of Dead.
 */
#include "engine/animation/Wanderer.h"

#include "engine/animation/Animator.h"
#include "engine/navigation/PathAgent.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

void Wanderer::Awake() {
    // Seeding by the object's id gives different animals different habits, yet the same id the
    // same ones.
    _random = Random(static_cast<std::uint64_t>(Object().Id()));
    SetHealth(_health);
    _breath = Stamina;
    _seeker = &Object().GetOrAdd<PathSeeker>();
    _agent = &Object().GetOrAdd<PathAgent>();
    _animator = Object().GetBelow<Animator>(Inactive::Include);
    // It starts in Idle already, where Enter would return at once, so the rest time and the stop
    // are set by hand.
    _left = _random.Float(IdleFrom, IdleTo);
    Stop();
}

// Home is where it was put, and that may be after it was made.
void Wanderer::Start() { _home = GetTransform().Position(); }

void Wanderer::SetHealth(float health) {
    _health = health;
    _whole = std::max(health, 1.f);
}

bool Wanderer::Damage(float amount) {
    if (_state == Does::Dead) return false;
    _health -= amount;
    if (_health > 0) return false;
    Enter(Does::Dead);
    return true;
}

// The limit is Awareness until someone is found, then the distance of the best so far. The pointer
// leads into `_others` and ends with the next SetOthers.
const Wanderer::Other* Wanderer::Nearest() const {
    const Vector3 here = GetTransform().Position();
    const Other* nearest = nullptr;
    for (const Other& other : _others)
        if (other.Who && Distance(here, other.At) < (nearest ? Distance(here, nearest->At) : Awareness))
            nearest = &other;
    return nearest;
}

// With Boldness 0.5 and a whole health of 100 it fights down to 50 and flees below that.
bool Wanderer::Fights() const { return Boldness > 0 && _health >= _whole * (1 - Boldness); }

const std::string& Wanderer::Shown(Does state) const {
    // Stands in the order of the Does enum, whose value is the index.
    const std::string* const shown[] = {&Idle, &Wander, &Chase, &Evade, &Attack, &Dead};
    return *shown[static_cast<int>(state)];
}

void Wanderer::Enter(Does state) {
    if (state == _state) return;
    auto show = [&](Does of, bool on) {
        if (_animator && of != Does::Attack && !Shown(of).empty()) _animator->Set(Shown(of), on);
    };
    // Off comes before on, because two states may share a name: from Chase to Evade, both "Run",
    // the bool must end up true.
    show(_state, false);
    _state = state;
    show(_state, true);
    // Lets the next GoTo search at once instead of waiting out the half second.
    _sinceSearch = 1e3f;
    if (state == Does::Idle) _left = _random.Float(IdleFrom, IdleTo);
    if (state == Does::Idle || state == Does::Attack || state == Does::Dead) Stop();
}

void Wanderer::Stop() {
    _way.clear();
    if (_agent) _agent->MaxSpeed = 0;
}

void Wanderer::GoTo(Vector3 goal, float speed) {
    if (_agent) _agent->MaxSpeed = speed;
    // Chases call this every frame, so a new search starts only when the last is answered and half
    // a second old. The speed above applies regardless.
    if (!_seeker || _seeker->Busy() || _sinceSearch < 0.5f) return;
    _sinceSearch = 0;
    _seeker->Request(GetTransform().Position(), goal, {this, &Wanderer::OnPath});
}

void Wanderer::OnPath(const Path& path) {
    // After a failed search it keeps to the way it had.
    if (!path.Error.empty()) return;
    _way = path.Points;
    _next = 0;
}

bool Wanderer::Follow() {
    const Vector3 here = GetTransform().Position();
    while (_next < _way.size() && Distance(here.xz(), _way[_next].xz()) < 0.3f) ++_next;
    if (_next >= _way.size()) return false;
    if (_agent) _agent->Destination = _way[_next];
    return true;
}

void Wanderer::Update() {
    if (_state == Does::Dead) return;
    const float seconds = GetWorld().GetClock().Delta();
    _sinceStrike += seconds, _sinceSearch += seconds;
    const bool runs = _state == Does::Chase || _state == Does::Evade;
    // Running costs one second of breath per second, and rest gives back half: 10 s of running
    // take 20 s to regain. A spent animal walks until it leaves Chase or Evade, as these go on
    // draining.
    _breath = std::clamp(_breath + (runs ? -seconds : seconds * 0.5f), 0.f, Stamina);
    const float speed = _breath > 0 ? RunSpeed : WalkSpeed;

    const Vector3 here = GetTransform().Position();
    if (const Other* other = Nearest()) {
        if (!Fights()) {
            Enter(Does::Evade);
            const Vector3 away = (here - other->At).Normalized();
            GoTo(here + Vector3{away.x, 0, away.z} * Awareness, speed);
            Follow();
        } else if (Distance(here, other->At) > Reach) {
            Enter(Does::Chase);
            GoTo(other->At, speed);
            Follow();
        } else {
            Enter(Does::Attack);
            GetTransform().SetForward({other->At.x - here.x, 0, other->At.z - here.z});
            if (_sinceStrike < Pause) return;
            _sinceStrike = 0;
            if (_animator && !Attack.empty()) _animator->Fire(Attack);
            // The copy keeps the reference valid if a listener calls SetOthers.
            Struck.Fire(Ref<Trackable>(other->Who), Power);
        }
        return;
    }
    switch (_state) {
        case Does::Wander:
            // An empty way means that the path hasn't come yet, so it waits.
            if (!_way.empty() && !Follow()) Enter(Does::Idle);
            if ((_left -= seconds) < 0) Enter(Does::Idle);  // no way, or none that ends
            break;
        case Does::Idle: {
            if ((_left -= seconds) > 0) break;
            const Vector2 aside = _random.InCircle() * Territory;
            const Vector3 goal = _home + Vector3{aside.x, 0, aside.y};
            _left = 1;  // else it looks for another place a little later
            if (!GetWorld().Get<WalkGraph>().CanReach(here, goal)) break;
            // Must precede GoTo, since it resets the search timer that GoTo checks.
            Enter(Does::Wander);
            // The time limit for the walk: a Territory of 25 at speed 1 allows 100 s.
            _left = 4 * Territory / std::max(WalkSpeed, 0.1f);
            GoTo(goal, WalkSpeed);
            break;
        }
        // Whoever it chased, fled or fought is gone.
        default:
            Enter(Does::Idle);
    }
}

void Wanderer::Describe(Fields& fields) {
    fields.Field("Health", _health);
    // The names and the values below must keep the same order.
    DescribeFields(
        fields,
        "Awareness, Territory, WalkSpeed, RunSpeed, IdleFrom, IdleTo, Stamina, Boldness, Reach, Power, Pause, "
        "Idle, Wander, Chase, Evade, Attack, Dead",
        Awareness, Territory, WalkSpeed, RunSpeed, IdleFrom, IdleTo, Stamina, Boldness, Reach, Power, Pause, Idle,
        Wander, Chase, Evade, Attack, Dead);
}

}  // namespace engine

COMPONENT(engine::Wanderer)
