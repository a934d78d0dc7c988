#pragma once
// One move of a character among the solids near by, in the frame of the space that it is in: on a flying raft the deck
// stands still for it.

#include "engine/physics/PhysicsState.h"

namespace engine::solids {

class Walker {
public:
    // `reach`: how far it may get. Nothing that hangs below the character's object is in its way.
    Walker(Physics::State& state, const Entry& character, Vector3 up, float reach);

    void Free();  // out of what has moved into it
    void Walk(Vector3 by, float step, float slopeLimit);
    void Settle(float step);  // onto a floor within a step below
    void Grow(float feet);    // that much downwards, lifted by the floor

    Vector3 By() const { return _by; }     // how far it has got
    bool Below() const { return _below; }  // whether it touched something there

private:
    struct Met {
        float Distance;
        Vector3 Normal, Ground, Point;
    };
    std::optional<Met> Ahead(Vector3 by, bool flat = false) const;  // of all, or of what is flat
    bool Stands() const { return bool(Ahead(_up * -0.02f, true)); }
    void Slide(Vector3 by, bool falls);
    void Climb(Vector3 ahead, float step);
    void Sink(float fall, float step, bool slips);
    bool Flat(Vector3 normal) const { return Dot(normal, _up) >= _flat; }

    Round _body;  // about the origin
    Vector3 _up, _by;
    float _flat = 0.7f;  // the least upward part of a floor's normal
    bool _below = false;
    std::vector<Solid> _solids, _loose;  // loose bodies are in its way too, but give way where they overlap it
};

}  // namespace engine::solids
