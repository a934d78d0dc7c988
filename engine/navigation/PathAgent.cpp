/*
 * Each frame Update moves the object one step towards the point that Next picks: the destination
 * itself when the ground is clear, else the next corner of a found way. Aside bends that step
 * around the other agents, and Walk keeps it on the graph. Agents see each other through the list
 * in the graph's state, which they join when enabled and leave when disabled. Steep legs of a way
 * are climbed in a straight line, off the graph.
 */
#include "engine/navigation/PathAgent.h"

#include "engine/navigation/WalkGraphState.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

void PathAgent::Awake() { Destination = GetTransform().Position(); }

void PathAgent::OnEnable() {
    WalkGraph::State& graph = GetWorld().Get<WalkGraph>().GetState();
    graph.Want();
    graph.Agents.push_back(this);
    GetWorld().Get<Physics>().GetState().Encounters.Join(*this);
}

void PathAgent::OnDisable() {
    std::erase(GetWorld().Get<WalkGraph>().GetState().Agents, this);
    GetWorld().Get<Physics>().GetState().Encounters.Leave(*this);
    _speed = _held = 0, _velocity = {};
}

// The way around others: out of those too near, and past those ahead. Close to its destination nothing keeps it off,
// and who was held for long squeezes through.
Vector3 PathAgent::Aside(Vector3 way, float left) const {
    const Vector3 at = GetTransform().Position();
    Vector3 aside;
    for (const PathAgent* other : GetWorld().Get<WalkGraph>().GetState().Agents) {
        const Vector3 to = other->GetTransform().Position() - at;
        // It looks one second of walking ahead: at 3 m/s, two agents with radius 0.5 notice each
        // other from 4 m.
        const float apart = to.xz().Length(), least = Radius + other->Radius, seen = least + _speed;
        if (other == this || apart > seen || std::abs(to.y) > 2) continue;
        const Vector3 across{way.z, 0, -way.x};  // to the right
        const float side = Dot(to, across), ahead = Dot(to, way);
        // With least at 1 m, care is full from 2 m before the destination, half at 1.5 m and none
        // at 1 m. Being held lowers it too, from full at 1 s to none at 2 s.
        const float care = Clamp01(left / least - 1) * Clamp01(2 - _held);
        if (apart < least) aside += Vector3{-to.x, 0, -to.z}.Normalized() * (care * 5 * (1 - apart / least));
        // With the other one dead ahead, side is 0 and it goes right. Two who meet head-on thus
        // part, as each goes to its own right.
        if (ahead > 0 && std::abs(side) < least) aside += across * ((side > 0 ? -care : care) * (1 - apart / seen));
    }
    return aside;
}

// Where it walks straight to now: callers look some metres ahead on their path, and a corner may be between.
Vector3 PathAgent::Next(Vector3 at) {
    const WalkGraph::State& graph = GetWorld().Get<WalkGraph>().GetState();
    // Halfway up a link it is off the graph and still has a way, so this shortcut must not throw
    // that way away.
    if (!FindsWay && (_onGraph || _way.empty()) && graph.Free(at, Destination, 1)) {
        _way.clear();
        return Destination;
    }
    const double now = GetWorld().GetClock().Game();
    const auto lost = [&] { return _way.empty() || (_onGraph && !graph.Free(at, _way.back())); };
    // A destination that moved over 0.3 m is searched for at once, a lost way at most every half
    // second.
    if (Distance(_goal, Destination) > 0.3f || (now > _asked + 0.5 && lost())) {
        _goal = Destination, _asked = now;
        _way = graph.Find(at, Destination).Points;
        std::reverse(_way.begin(), _way.end());
        _passed = at;
    }
    // Nobody cuts a corner that would hold him.
    const auto passes = [&](Vector3 point) {
        // Under 0.4 m a corner is passed early, if the point after it is free from here. The
        // loop's size check keeps that index valid.
        const float off = std::max(Distance(point.xz(), at.xz()), std::abs(point.y - at.y) - 0.2f);
        return off <= 0.01f || (off < 0.4f && graph.Free(at, _way[_way.size() - 2]));
    };
    while (_way.size() > 1 && passes(_way.back())) {
        _passed = _way.back();
        _way.pop_back();
    }
    return !_way.empty() ? _way.back() : FindsWay ? at : Destination;
}

void PathAgent::Update() {
    const float seconds = GetWorld().GetClock().Delta();
    const WalkGraph::State& graph = GetWorld().Get<WalkGraph>().GetState();
    Transform& transform = GetTransform();
    const Vector3 at = transform.Position();
    _velocity = {};
    if (!CanMove || seconds <= 0) return;

    const bool wants = !Stopped && MaxSpeed > 0;
    const Vector3 next = wants ? Next(at) : at, to{next.x - at.x, 0, next.z - at.z};
    const float left = to.Length();
    const bool goes = wants && left > 0.01f;
    _speed = goes ? std::min(_speed + Acceleration * seconds, MaxSpeed) : 0;
    const Vector3 leg = next - _passed;
    // A leg that rises more than it runs, and more than 0.5 m, can't be walked. _onGraph goes
    // false so that Next keeps the way during the climb.
    if (!_way.empty() && wants && std::abs(leg.y) > std::max(leg.xz().Length(), 0.5f)) {  // on a link
        const Vector3 there = MoveTowards(at, next, MaxSpeed * seconds);
        transform.SetPosition(there);
        _velocity = (there - at) / seconds;
        _onGraph = false;
        return;
    }
    const WalkGraph::State::Node node = graph.Nearest(at, 2);
    _onGraph = bool(node);
    if (!goes || !node) return;

    const Vector3 way = to / left;
    const Vector3 aside = Aside(way, Distance(at.xz(), Destination.xz())), heading = (way + aside).Normalized();
    const float length = std::min(_speed * seconds, left);
    const WalkGraph::State::Node step = graph.Walk(node, node.At + heading * length);
    if (!step) return;
    const Vector3 there = graph.OnGround(step.At);
    // Gaining a quarter of the step counts as getting on, and wears _held off at half speed. A
    // wall alone doesn't raise it, as aside is zero then.
    if (left - Distance(there.xz(), next.xz()) > length / 4)
        _held = std::max(_held - seconds / 2, 0.f);
    else if (aside != Vector3{})
        _held += seconds;
    transform.SetPosition(there);
    _velocity = (there - at) / seconds;
    if (Turns)
        transform.SetRotation(
            Quaternion::RotateTowards(transform.Rotation(), Quaternion::Look(heading), TurnSpeed * seconds));
}

}  // namespace engine

COMPONENT(engine::PathAgent)
