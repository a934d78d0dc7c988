#pragma once
// Where one can walk: one graph for all loaded places, built beside the game from their still solids and terrain.
// Bodies, characters and what flies are left out. A fence or gate that comes or goes is in it within a second.

#include "engine/scene/World.h"

#include <memory>
#include <optional>

namespace engine {

class WalkGraph final : public System {
public:
    explicit WalkGraph(World& world);
    ~WalkGraph();

    // Whether the nearest nodes, up to 100 m off, are joined. No until the graph is ready. Cheap: regions are numbered.
    bool CanReach(Vector3 from, Vector3 to) const;
    std::optional<Vector3> Nearest(Vector3 point, float within = 100) const;  // on the ground

    bool Ready() const;
    void Finish();  // waits for all that is being built, for tests and loading screens

    void BeginFrame() override;

private:
    friend class PathSeeker;
    friend class PathAgent;
    struct State;
    std::unique_ptr<State> _state;
};

}  // namespace engine
