#pragma once
// What the WalkGraph keeps, for the engine's seekers and agents. It includes Detour's headers.

#include "engine/core/OrderedMap.h"
#include "engine/navigation/PathSeeker.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/navigation/WalkTile.h"
#include "engine/physics/PhysicsState.h"

#include <DetourNavMesh.h>
#include <DetourNavMeshQuery.h>

#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>

namespace engine {

class PathAgent;

struct WalkGraph::State {
    explicit State(World& world);
    ~State();

    struct Node {
        dtPolyRef Ref = 0;  // none: nowhere near
        Vector3 At;
        explicit operator bool() const { return Ref; }
    };
    Node Nearest(Vector3 point, float within, int region = 0) const;  // of any region, unless told
    int RegionOf(const Node& node) const;
    // Nothing stops who walks straight there, or to so many metres off.
    bool Free(Vector3 from, Vector3 to, float off = 0.03f) const;
    // Straight on over the graph, sliding along its edges.
    Node Walk(const Node& from, Vector3 to) const;
    std::vector<Vector3> PointsBetween(const Node& from, const Node& to) const;
    Vector3 OnGround(Vector3 point) const;  // the true ground under or over a point of the graph

    void Want() { _wanted = true; }  // nothing is built before somebody asks
    bool Ready();
    bool Settled();
    void Update();
    void Finish();

    Path Find(Vector3 from, Vector3 to, float within = 4) const;
    void AnswerSeekers();

    std::vector<Ref<PathSeeker>> Seekers;  // with a request, oldest first
    std::vector<PathAgent*> Agents;
    bool Waits = false;  // for the tiles begun in the frame before
    void Join(const WalkLink& link);
    void Leave(const WalkLink& link);

private:
    struct Still {  // a collider that may be ground or in the way
        Bounds At;
        bool In = false;
        double Moved = 0;
    };
    struct Tile {
        bool Dirty = true, Building = false, Built = false;
        dtTileRef Ref = 0;
        std::vector<solids::BoundsTree::Leaf*> Leaves;
    };
    using Place = std::pair<int, int>;
    static Place PlaceOf(Vector3 point);

    void FollowSpaces(double now);
    void Follow();
    bool IsStill(solids::Entry& entry) const;
    void Touch(const Bounds& bounds);
    void Send(int count);
    std::vector<Vector3> TrianglesOf(Place place);
    void Await();  // all that was sent
    bool Receive();
    void Put(WalkTile& built);
    void Number();
    void Work();

    World& _world;
    Physics::State& _physics;
    bool _wanted = false, _followed = false;
    struct Rest {  // of what moves as one
        unsigned Version = 0;
        double Moved = 0;
        bool Still = false;
    };
    std::map<const solids::Space*, Rest> _rests;
    std::map<unsigned, Still> _still;             // by the serials of their colliders
    std::map<unsigned, solids::Entry*> _resting;  // moved lately: they wait until they rest
    std::map<Place, Tile> _tiles;
    OrderedMap<const WalkLink*, WalkTile::Link> _links;

    dtNavMesh _mesh;
    dtNavMeshQuery _query;
    dtQueryFilter _filter;
    solids::BoundsTree _nodes;
    std::vector<std::vector<int>> _regions;  // by tile and polygon

    // Shared with the thread that builds.
    std::mutex _lock;
    std::condition_variable _woken;
    std::vector<WalkTile> _sent, _done;
    int _underWay = 0;
    bool _ends = false;
    std::thread _thread;
};

}  // namespace engine
