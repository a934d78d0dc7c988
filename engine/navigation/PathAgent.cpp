#include "engine/navigation/PathAgent.h"

#include "engine/navigation/WalkGraphState.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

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
    _speed = 0, _velocity = {};
}

// The way around others: out of those too near, and past those ahead. Close to its destination nothing keeps it off.
Vector3 PathAgent::Aside(Vector3 way, float left) const {
    const Vector3 at = GetTransform().Position();
    Vector3 aside;
    for (const PathAgent* other : GetWorld().Get<WalkGraph>().GetState().Agents) {
        const Vector3 to = other->GetTransform().Position() - at;
        const float apart = to.xz().Length(), least = Radius + other->Radius, seen = least + _speed;
        if (other == this || apart > seen || std::abs(to.y) > 2) continue;
        const Vector3 across{way.z, 0, -way.x};  // to the right
        const float side = Dot(to, across), ahead = Dot(to, way);
        const float care = Clamp01(left / least - 1);
        if (apart < least) aside += Vector3{-to.x, 0, -to.z}.Normalized() * (care * 5 * (1 - apart / least));
        if (ahead > 0 && std::abs(side) < least) aside += across * ((side > 0 ? -care : care) * (1 - apart / seen));
    }
    return aside;
}

void PathAgent::Update() {
    const float seconds = GetWorld().GetClock().Delta();
    const WalkGraph::State& graph = GetWorld().Get<WalkGraph>().GetState();
    Transform& transform = GetTransform();
    const Vector3 at = transform.Position();
    _velocity = {};
    if (!CanMove || seconds <= 0) return;

    const Vector3 to{Destination.x - at.x, 0, Destination.z - at.z};
    const float left = to.Length();
    const bool goes = !Stopped && MaxSpeed > 0 && left > 0.01f;
    _speed = goes ? std::min(_speed + Acceleration * seconds, MaxSpeed) : 0;
    const WalkGraph::State::Node node = graph.Nearest(at, 2);
    _onGraph = bool(node);
    if (!goes || !node) return;

    const Vector3 way = to / left;
    const Vector3 heading = (way + Aside(way, left)).Normalized();
    const WalkGraph::State::Node next = graph.Walk(node, node.At + heading * std::min(_speed * seconds, left));
    if (!next) return;
    const Vector3 there = graph.OnGround(next.At);
    transform.SetPosition(there);
    _velocity = (there - at) / seconds;
    if (Turns)
        transform.SetRotation(
            Quaternion::RotateTowards(transform.Rotation(), Quaternion::Look(heading), TurnSpeed * seconds));
}

}  // namespace engine

COMPONENT(engine::PathAgent)
