#pragma once
// Where one can walk: one graph for all loaded places, built beside the game from their still solids and terrain.
// Bodies, characters, agents and what is Unwalkable are left out. A fence or gate that comes or goes is in it within a
// second.

#include "engine/scene/World.h"

#include <memory>
#include <optional>

namespace engine {

class WalkGraph final : public System {
public:
    explicit WalkGraph(World& world);
    ~WalkGraph();

    // Whether the nearest nodes, up to 100 m off, are joined. No until the graph is ready. Cheap: regions are numbered.
    bool CanReach(Vector3 from, Vector3 to);
    std::optional<Vector3> Nearest(Vector3 point, float within = 100);  // on the ground
    Vector3 Straight(Vector3 from, Vector3 to);  // how far one comes who walks straight on, along what stops him

    bool Ready();                  // all ground that is there has been looked at once
    bool Settled();                // and again where it has changed: another place may have come
    void Finish();                 // waits for that and for all changes: for tests and loading screens
    void WaitForTiles(bool wait);  // each is there in the frame after it was begun: such runs repeat exactly

    void BeginFrame() override;

    struct State;  // for seekers and agents
    State& GetState() const { return *_state; }

private:
    std::unique_ptr<State> _state;
};

// Nobody finds a way over what hangs below its object: for the raft, which flies.
class Unwalkable final : public Component {};

// A way that is no ground, like a ladder: between two points near the ground, told in its object's frame. Switched off,
// or hidden, it joins nothing.
class WalkLink final : public Component {
public:
    Vector3 From, To;
    FIELDS(From, To)

private:
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace engine
