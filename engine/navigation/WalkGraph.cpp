/*
 * Keeps a Detour mesh of the ground in square tiles and answers where one can stand, walk and get
 * to. Each frame Follow marks the tiles dirty whose resting solids changed, Send hands some of
 * them to a worker thread, and Receive puts the built ones into the mesh and the bounds tree.
 * Number then tells which polygons are joined, and the waiting seekers get their answers. The two
 * threads share the queues _sent and _done, the count _underWay and the flag _ends, under _lock.
 * Nothing is followed or built before someone has called Want.
 */
#include "engine/navigation/WalkGraph.h"

#include "engine/container/Container.h"
#include "engine/navigation/PathAgent.h"
#include "engine/navigation/WalkGraphState.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

using namespace solids;

namespace {

constexpr double Rests = 0.25;  // seconds after which what moved counts as still
// Triangles are gathered on the calling thread, so this bounds what one frame spends on them.
constexpr int TilesAFrame = 3;

// A round solid as a few faces: rings about its axis.
void AddRound(const Round& round, std::vector<Vector3>& triangles) {
    // A ball has From equal to To and so no direction of its own; up serves as well as another.
    const Vector3 axis = round.To == round.From ? Vector3::Up() : (round.To - round.From).Normalized();
    const Quaternion turn = Quaternion::FromTo(Vector3::Up(), axis);
    constexpr int sides = 8, rings = 6;
    const auto point = [&](int ring, int side) {
        // The first three rings lie about From, the others about To. Eight straight sides reach
        // only 0.92 of the radius at their middles; widened by 1.05 they reach 0.97, with the
        // corners slightly outside.
        static constexpr float heights[rings] = {-1, -0.7f, 0, 0, 0.7f, 1}, widths[rings] = {0, 0.72f, 1, 1, 0.72f, 0};
        const float angle = side * 2 * Pi / sides, width = widths[ring] * 1.05f;
        const Vector3 out{std::cos(angle) * width, heights[ring], std::sin(angle) * width};
        return (ring < rings / 2 ? round.From : round.To) + turn * out * round.Radius;
    };
    for (int ring = 0; ring + 1 < rings; ++ring)
        for (int side = 0; side < sides; ++side) {
            const Vector3 a = point(ring, side), b = point(ring + 1, side), c = point(ring + 1, side + 1),
                          d = point(ring, side + 1);
            triangles.insert(triangles.end(), {a, b, c, a, c, d});
        }
}

// Two triangles for each of the six sides. Turning u along with side keeps the winding the same as
// seen from outside, on opposite faces too.
void AddBlock(const Block& block, std::vector<Vector3>& triangles) {
    for (int axis = 0; axis < 3; ++axis)
        for (const float side : {1.f, -1.f}) {
            const int next = (axis + 1) % 3, last = (axis + 2) % 3;
            const auto reach = [&](int of) { return block.Axes[of] * (&block.Half.x)[of]; };
            const Vector3 middle = block.Middle + reach(axis) * side, u = reach(next) * side, v = reach(last);
            const Vector3 a = middle - u - v, b = middle + u - v, c = middle + u + v, d = middle - u + v;
            triangles.insert(triangles.end(), {a, b, c, a, c, d});
        }
}

// Detour takes points as three floats in a row, so x, y and z must lie next to each other.
const float* Raw(const Vector3& v) { return &v.x; }

}  // namespace

// The origin stays zero, so Detour's tile numbers agree with PlaceOf. 1024 tiles and 4096 polygons
// take 10 and 12 bits of a 32-bit reference, which leaves 10 for the salt, the least that Detour
// accepts: neither limit can grow by itself.
WalkGraph::State::State(World& world) : _world(world), _physics(world.Get<Physics>().GetState()) {
    dtNavMeshParams params{};
    params.tileWidth = params.tileHeight = WalkTile::Side;
    params.maxTiles = 1024;
    params.maxPolys = 4096;
    _mesh.init(&params);
    _query.init(&_mesh, 8192);
}

WalkGraph::State::~State() {
    {
        // Set under the lock, or the worker could check _ends, miss the change and then sleep
        // through the wake-up. Tiles still queued are dropped.
        const std::lock_guard lock(_lock);
        _ends = true;
    }
    _woken.notify_all();
    if (_thread.joinable()) _thread.join();
}

// --- What it is made from ---

bool WalkGraph::State::IsStill(Entry& entry) const {
    if (entry.Of.Trigger() || !entry.Leaf) return false;
    // Inside a space with a root, an entry is still only when the whole space is. FollowSpaces
    // must have run before, since it fills _rests.
    if (const auto rest = _rests.find(entry.In); entry.In->Root && (rest == _rests.end() || !rest->second.Still))
        return false;
    const Owners& owners = _physics.Spaces.OwnersOf(entry);
    return !owners.Body && !owners.Person && !entry.Of.Object().GetAbove<Unwalkable>();
}

// What moves as one, like a place that was brought here whole, is ground where it rests.
void WalkGraph::State::FollowSpaces(double now) {
    // Built anew each time, so spaces that are gone drop out by themselves.
    std::map<const Space*, Rest> rests;
    for (Space* space : _physics.Spaces.Now()) {
        if (!space->Root || space->Root->Of().Object().GetAbove<Unwalkable>()) continue;
        const auto known = _rests.find(space);
        Rest rest = known == _rests.end() ? Rest{} : known->second;
        const bool moved = rest.Version != space->Version, was = rest.Still;
        if (moved) rest = {space->Version, now, false};
        // A space that last moved at 10.0 s becomes still at 10.25 s, and loses that in the frame
        // in which its version changes.
        rest.Still = !moved && now - rest.Moved >= Rests;
        // Told only when the state flips, and before Follow takes the news.
        if (rest.Still != was) _physics.Spaces.TellBelow(*space->Root);
        rests[space] = rest;
    }
    _rests.swap(rests);
}

// A gate that swings is out of the graph while it moves, and in again where it rests.
void WalkGraph::State::Follow() {
    const double now = _world.GetClock().Game();
    FollowSpaces(now);
    _physics.Spaces.TakeNews(
        [&](Entry& entry) {
            // Must be asked before the next line, which creates the record.
            const bool fresh = !_still.contains(entry.Serial);
            Still& still = _still[entry.Serial];
            // The old place is marked before At is overwritten, else the tiles it left would keep
            // its ground.
            if (std::exchange(still.In, false)) Touch(still.At);
            still.At = Around(entry.Form).Moved(entry.In->At.ToMatrix());
            still.Moved = now;
            if (!IsStill(entry)) return;
            // What is seen for the first time is ground at once; what changed later has to rest
            // first.
            if (fresh)
                still.In = true, Touch(still.At);
            else
                _resting[entry.Serial] = &entry;
        },
        [&](unsigned serial) {
            // _resting holds plain pointers to entries, so a removed one must leave it here.
            const auto gone = _still.find(serial);
            if (gone == _still.end()) return;
            if (gone->second.In) Touch(gone->second.At);
            _still.erase(gone);
            _resting.erase(serial);
        });
    // Further news sets Moved anew, so a gate that keeps swinging keeps waiting. IsStill is asked
    // again because the answer may have changed since it was queued.
    std::erase_if(_resting, [&](const auto& each) {
        Still& still = _still[each.first];
        if (now - still.Moved < Rests) return false;
        if (IsStill(*each.second)) still.In = true, Touch(still.At);
        return true;
    });
    // Until then Ready must say no: with no tiles yet, its check of them all would pass.
    _followed = true;
}

WalkGraph::State::Place WalkGraph::State::PlaceOf(Vector3 point) {
    // Floor, not a plain cast: just below zero is tile -1, while a cast would put it into tile 0.
    const auto place = [](float at) { return static_cast<int>(std::floor(at / WalkTile::Side)); };
    return {place(point.x), place(point.z)};
}

// A tile is built with a border around it, so a solid just outside also shapes it and has to mark
// it. Tiles come into being here too, when something first touches their place.
void WalkGraph::State::Touch(const Bounds& bounds) {
    const Vector3 border{WalkTile::Border, 0, WalkTile::Border};
    const Place low = PlaceOf(bounds.Min() - border), high = PlaceOf(bounds.Max() + border);
    for (int x = low.first; x <= high.first; ++x)
        for (int z = low.second; z <= high.second; ++z) _tiles[{x, z}].Dirty = true;
}

// The ends are taken in world space at this moment. A link belongs to the tile in which it starts,
// so only that one is rebuilt.
void WalkGraph::State::Join(const WalkLink& link) {
    const Transform& at = link.GetTransform();
    const WalkTile::Link made{at.PointToWorld(link.From), at.PointToWorld(link.To)};
    _links[&link] = made;
    _tiles[PlaceOf(made.From)].Dirty = true;
}

// The tile is marked while the link's start is still known. The link must have joined, as at()
// throws otherwise.
void WalkGraph::State::Leave(const WalkLink& link) {
    _tiles[PlaceOf(_links.at(&link).From)].Dirty = true;
    _links.erase(&link);
}

// Reads the physics, so it runs on the caller's thread and the worker gets plain triangles in
// world space.
std::vector<Vector3> WalkGraph::State::TrianglesOf(Place place) {
    constexpr float side = WalkTile::Side, wide = side + 2 * WalkTile::Border;
    const Bounds area{{(place.first + 0.5f) * side, 0, (place.second + 0.5f) * side}, {wide, 1e5f, wide}};
    std::vector<Vector3> triangles;
    std::vector<Solid> solids;
    float share = 1;
    Block block;
    block.Middle = area.Center, block.Half = area.Size * 0.5f;
    _physics.Each(block, {}, {.Mask = Layers::All()}, share, [&](const Entry& entry, const Block& there, const Way&) {
        const auto still = _still.find(entry.Serial);
        if (still == _still.end() || !still->second.In) return;
        // Remembers where this entry's solids begin: only they are still in their space's own
        // coordinates and need Out, the earlier ones have been through it.
        const std::size_t first = solids.size();
        Gather(entry.Form, Around(there), solids);
        if (entry.In->Root)
            for (std::size_t i = first; i < solids.size(); ++i)
                std::visit([&](auto& solid) { solid = Out(solid, entry.In->At); }, solids[i]);
    });
    for (const Solid& solid : solids) {
        if (const Face* face = std::get_if<Face>(&solid))
            triangles.insert(triangles.end(), {face->A, face->B, face->C});
        else if (const Block* block = std::get_if<Block>(&solid))
            AddBlock(*block, triangles);
        else
            AddRound(std::get<Round>(solid), triangles);
    }
    return triangles;
}

// --- Its tiles come and go ---

void WalkGraph::State::Send(int count) {
    for (auto& [place, tile] : _tiles) {
        // A tile that is being built isn't sent twice. If it got dirty meanwhile it stays so, and
        // goes out again after Put.
        if (!tile.Dirty || tile.Building) continue;
        if (count-- <= 0) return;
        // Cleared before the triangles are gathered, so a change during the build marks the tile
        // anew.
        tile.Dirty = false, tile.Building = true;
        WalkTile sent{place.first, place.second, TrianglesOf(place), {}, {}};
        for (auto& [of, link] : _links)
            if (PlaceOf(link.From) == place) sent.Links.push_back(link);
        // The thread starts with the first tile; a world that never needs the graph has none.
        if (!_thread.joinable()) _thread = std::thread([this] { Work(); });
        {
            const std::lock_guard lock(_lock);
            _sent.push_back(std::move(sent));
            // Counts what was sent and not yet received, including what lies finished in _done.
            ++_underWay;
        }
        _woken.notify_all();
    }
}

void WalkGraph::State::Work() {
    std::unique_lock lock(_lock);
    while (true) {
        // Await sleeps on the same condition, so those who wake others use notify_all: a single
        // wake-up could reach the wrong one.
        _woken.wait(lock, [&] { return _ends || !_sent.empty(); });
        if (_ends) return;
        WalkTile tile = std::move(_sent.front());
        _sent.erase(_sent.begin());
        // Building is the slow part and runs unlocked, so that Send and Receive needn't wait for
        // it.
        lock.unlock();
        tile.Build();
        lock.lock();
        _done.push_back(std::move(tile));
        _woken.notify_all();
    }
}

// Returns at once when nothing is under way. It leaves the tiles in _done, for Receive to fetch.
void WalkGraph::State::Await() {
    std::unique_lock lock(_lock);
    _woken.wait(lock, [&] { return static_cast<int>(_done.size()) == _underWay; });
}

bool WalkGraph::State::Receive() {
    std::vector<WalkTile> done;
    {
        const std::lock_guard lock(_lock);
        // Only the swap needs the lock; putting the tiles in can take its time.
        done.swap(_done);
        _underWay -= static_cast<int>(done.size());
    }
    for (WalkTile& tile : done) Put(tile);
    return !done.empty();
}

void WalkGraph::State::Put(WalkTile& built) {
    Tile& tile = _tiles[{built.X, built.Z}];
    tile.Building = false, tile.Built = true;
    // Leaves and mesh tile refer to the old build and go together. The old tile must be gone
    // before addTile, which refuses a place that is taken.
    for (BoundsTree::Leaf* leaf : tile.Leaves) _nodes.Remove(leaf);
    tile.Leaves.clear();
    if (tile.Ref) _mesh.removeTile(std::exchange(tile.Ref, 0), nullptr, nullptr);
    // A tile without ground still counts as built, else Ready would wait for it forever.
    if (built.Mesh.empty()) return;

    // With DT_TILE_FREE_DATA Detour frees this memory itself, so it must come from dtAlloc. When
    // addTile fails it stays ours, and is freed here.
    auto* data = static_cast<unsigned char*>(dtAlloc(built.Mesh.size(), DT_ALLOC_PERM));
    std::copy(built.Mesh.begin(), built.Mesh.end(), data);
    if (dtStatusFailed(_mesh.addTile(data, static_cast<int>(built.Mesh.size()), DT_TILE_FREE_DATA, 0, &tile.Ref))) {
        dtFree(data);
        return;
    }
    const dtMeshTile* made = const_cast<const dtNavMesh&>(_mesh).getTileByRef(tile.Ref);
    const dtPolyRef base = _mesh.getPolyRefBase(made);
    for (int i = 0; i < made->header->polyCount; ++i) {
        const dtPoly& poly = made->polys[i];
        if (poly.getType() != DT_POLYTYPE_GROUND) continue;  // nobody stands on a ladder
        const auto point = [](const float* at) { return Bounds{{at[0], at[1], at[2]}, {}}; };
        Bounds bounds = point(&made->verts[poly.verts[0] * 3]);
        for (int k = 1; k < poly.vertCount; ++k) bounds = bounds.With(point(&made->verts[poly.verts[k] * 3]));
        // The detail mesh can rise above or dip below the polygon's corners. Bounds without it
        // would make Nearest miss such spots.
        const dtPolyDetail& humps = made->detailMeshes[i];  // its inner heights
        for (unsigned k = 0; k < humps.vertCount; ++k)
            bounds = bounds.With(point(&made->detailVerts[(humps.vertBase + k) * 3]));
        // Base and index together are the polygon's reference, stored as an int; Nearest casts it
        // back.
        tile.Leaves.push_back(_nodes.Insert(bounds, static_cast<int>(base | i)));
    }
}

// Gives all polygons that are joined the same number.
void WalkGraph::State::Number() {
    const dtNavMesh& mesh = _mesh;
    // 0 means not numbered, and regions count from 1: thus Nearest can take 0 for any region.
    _regions.assign(mesh.getMaxTiles(), {});
    std::vector<dtPolyRef> open;
    int region = 0;
    for (int t = 0; t < mesh.getMaxTiles(); ++t)
        if (const dtMeshTile* tile = mesh.getTile(t); tile->header) _regions[t].assign(tile->header->polyCount, 0);
    for (int t = 0; t < mesh.getMaxTiles(); ++t)
        for (std::size_t p = 0; p < _regions[t].size(); ++p) {
            if (_regions[t][p]) continue;
            _regions[t][p] = ++region;
            open.push_back(mesh.getPolyRefBase(mesh.getTile(t)) | static_cast<dtPolyRef>(p));
            while (!open.empty()) {
                const dtMeshTile* tile;
                const dtPoly* poly;
                mesh.getTileAndPolyByRefUnsafe(open.back(), &tile, &poly);
                open.pop_back();
                for (unsigned link = poly->firstLink; link != DT_NULL_LINK; link = tile->links[link].next) {
                    const dtPolyRef next = tile->links[link].ref;
                    int& known = _regions[mesh.decodePolyIdTile(next)][mesh.decodePolyIdPoly(next)];
                    // Marked when it is queued, not when it is taken out, so a polygon joined from
                    // several sides is queued once.
                    if (!std::exchange(known, region)) open.push_back(next);
                }
            }
        }
}

// Finished tiles are received before new ones are sent, so a tile that got dirty while it was
// built can go out again in the same frame. Regions are numbered only when each known tile has
// been built once.
void WalkGraph::State::Update() {
    if (!_wanted) return;
    Follow();
    if (Waits) Await();
    if (Receive() && Ready()) Number();
    Send(TilesAFrame);
}

// Built stays set during a rebuild, so a graph that was ready stays so while known tiles change,
// and the old ground serves until the new one is in. Settled is the stricter question.
bool WalkGraph::State::Ready() {
    Want();
    return _followed && std::all_of(_tiles.begin(), _tiles.end(), [](auto& each) { return each.second.Built; });
}

bool WalkGraph::State::Settled() {
    return Ready() && std::none_of(_tiles.begin(), _tiles.end(),
                                   [](auto& each) { return each.second.Dirty || each.second.Building; });
}

// Does at once what Update spreads over frames, and returns when nothing is dirty or under way.
void WalkGraph::State::Finish() {
    Want();
    Follow();
    // Makes the rest seem long enough: a space that moved at 10.0 s now has 9.75, so the second
    // Follow finds it still. One that moves between the two calls doesn't pass.
    for (auto& [space, rest] : _rests) rest.Moved -= Rests;
    Follow();
    for (auto& [serial, entry] : _resting)
        if (IsStill(*entry)) _still[serial].In = true, Touch(_still[serial].At);
    _resting.clear();
    const auto waits = [](auto& each) { return each.second.Dirty || each.second.Building; };
    // One round may not do, as Send skips tiles that are under way and takes 1000 at most.
    while (std::any_of(_tiles.begin(), _tiles.end(), waits)) {
        Send(1000);
        Await();
        Receive();
    }
    Number();
}

// --- What it tells ---

WalkGraph::State::Node WalkGraph::State::Nearest(Vector3 point, float within, int region) const {
    Node nearest;
    const auto node = [&](const BoundsTree::Leaf& leaf) {
        Node on{static_cast<dtPolyRef>(leaf.dataAsInt), {}};
        if (region && RegionOf(on) != region) return Node{};
        return dtStatusFailed(_query.closestPointOnPoly(on.Ref, Raw(point), &on.At.x, nullptr)) ? Node{} : on;
    };
    // Who stands over one is on it, though its height is coarse: else he would be held at its seams.
    constexpr float beside = 0.002f;
    float share = 1, off = std::min(within, WalkTile::Height);
    _nodes.Each({point, {}, {beside, off, beside}, &share}, [&](const BoundsTree::Leaf& leaf) {
        const Node on = node(leaf);
        if (!on || Distance(on.At.xz(), point.xz()) > beside || std::abs(on.At.y - point.y) > off) return;
        // Each hit narrows the height allowed, so the closest one remains.
        off = std::abs(on.At.y - point.y), nearest = on;
    });
    if (nearest) return nearest;

    // A squared distance, compared with squares below.
    float reach = within * within;
    _nodes.Around(point, reach, [&](const BoundsTree::Leaf& leaf) {
        const Node on = node(leaf);
        if (!on) return;
        const float sqr = (on.At - point).SqrLength();
        if (sqr < reach) reach = sqr, nearest = on;
    });
    return nearest;
}

int WalkGraph::State::RegionOf(const Node& node) const {
    if (!node) return 0;
    const std::size_t tile = _mesh.decodePolyIdTile(node.Ref), poly = _mesh.decodePolyIdPoly(node.Ref);
    // A polygon may have been added since the last numbering; it then has no region rather than a
    // wrong index.
    return tile < _regions.size() && poly < _regions[tile].size() ? _regions[tile][poly] : 0;
}

// Says whether the straight line gets closer than off to its end. Stopped at 0.95 of 10 m, it
// lacks 0.5 m: free for an off of 1, not for 0.3. Detour gives a huge share when nothing is hit,
// which makes the left side negative or zero. Where there is no ground within 2 m, nothing is
// known to be in the way and it says yes.
bool WalkGraph::State::Free(Vector3 from, Vector3 to, float off) const {
    const Node node = Nearest(from, 2);
    dtPolyRef passed[64];
    float share = 1;
    Vector3 normal;
    int count = 0;
    if (!node || dtStatusFailed(
                     _query.raycast(node.Ref, Raw(node.At), Raw(to), &_filter, &share, &normal.x, passed, &count, 64)))
        return true;
    return (1 - share) * Distance(node.At.xz(), to.xz()) < off;
}

WalkGraph::State::Node WalkGraph::State::Walk(const Node& from, Vector3 to) const {
    const Vector3 way = to - from.At, across = Vector3{way.z, 0, -way.x}.Normalized();
    // A point right on the seam of two polygons counts as in neither, and Detour answers a wall, far away or at the very
    // start: then it tries a millimetre beside it.
    Node best;
    // An end further from the target than the start, by more than a centimetre, is no result. If
    // none is left, the node returned is empty.
    float least = way.xz().Length() + 0.01f;
    for (const float aside : {0.f, 0.001f, -0.001f}) {
        dtPolyRef visited[32];
        int count = 0;
        Node node = from;
        const Vector3 there = to + across * aside;
        if (dtStatusFailed(_query.moveAlongSurface(from.Ref, Raw(from.At), Raw(there), &_filter, &node.At.x, visited,
                                                   &count, 32)) ||
            !count)
            break;
        const float left = Distance(node.At.xz(), to.xz());
        if (left > least) continue;
        node.Ref = visited[count - 1];
        // moveAlongSurface leaves the height as it was, so it is fetched from the polygon reached.
        _query.getPolyHeight(node.Ref, Raw(node.At), &node.At.y);
        best = node, least = left;
        // A tenth of the way gained shows that it wasn't stuck on a seam, and spares the other
        // tries.
        if (left < way.xz().Length() * 0.9f) break;
    }
    return best;
}

std::vector<Vector3> WalkGraph::State::PointsBetween(const Node& from, const Node& to) const {
    // 1.9 m on the map leaves room for about 0.6 m of rise before two points are over 2 m apart.
    constexpr float apart = 2, farthest = 1.9f;  // between two points, and that on the map
    std::vector<dtPolyRef> polys(2048);
    int count = 0, corners = 0;
    _query.findPath(from.Ref, to.Ref, Raw(from.At), Raw(to.At), &_filter, polys.data(), &count,
                    static_cast<int>(polys.size()));
    // Detour also gives a partial way, to the nearest polygon it reached. That one counts as none,
    // and Find reports it as an error.
    if (!count || polys[count - 1] != to.Ref) return {};
    std::vector<Vector3> turns(1024);
    std::vector<unsigned char> kinds(turns.size());
    _query.findStraightPath(Raw(from.At), Raw(to.At), polys.data(), count, &turns[0].x, kinds.data(), nullptr, &corners,
                            static_cast<int>(turns.size()));

    std::vector<Vector3> way{OnGround(from.At)};
    Node at = from;
    for (int i = 0; i < corners; ++i) {
        float reach = farthest;
        for (int steps = 0; steps < 1000; ++steps) {
            const Vector2 left = turns[i].xz() - at.At.xz();
            const float length = left.Length();
            if (length < 0.01f) break;
            const Vector2 step = left * std::min(1.f, reach / length);
            const Node next = Walk(at, at.At + Vector3{step.x, 0, step.y});
            if (!next || Distance(next.At.xz(), at.At.xz()) < 0.001f) break;
            const Vector3 ground = OnGround(next.At);
            // Tries a shorter step from the same spot: 1.9, 1.33, 0.93, 0.65, then 0.46 m. The
            // last is below a quarter of farthest and is taken as it is, so the loop can't shrink
            // forever.
            if (Distance(ground, way.back()) > apart && reach > farthest / 4) {  // it is steep there
                reach *= 0.7f;
                continue;
            }
            at = next, reach = farthest;
            way.push_back(ground);
        }
        // At this corner a link begins, and the next corner is its other end. No surface lies
        // between them, so the points are set on a straight line: 5 m make 3 steps of 1.67 m.
        if (!(kinds[i] & DT_STRAIGHTPATH_OFFMESH_CONNECTION) || i + 1 == corners) continue;
        const Node landing = Nearest(turns[i + 1], 1.5f);
        if (!landing) break;
        const int steps = static_cast<int>(std::ceil(Distance(way.back(), landing.At) / farthest));
        const Vector3 foot = way.back();
        for (int k = 1; k <= steps; ++k) way.push_back(Lerp(foot, landing.At, static_cast<float>(k) / steps));
        at = landing;
    }
    return way;
}

// Casts down from above the point to as far below it, and takes the highest hit among the solids
// that the graph is made from. The short reach comes first, so that a floor or roof overhead isn't
// taken for the ground. With no hit at all the point comes back unchanged.
Vector3 WalkGraph::State::OnGround(Vector3 point) const {
    // The graph's own heights are coarse, most of all where it is steep.
    for (const float reach : {0.7f, WalkTile::Height}) {
        float share = 1;
        const Vector3 above = point + Vector3::Up() * reach;
        std::optional<float> nearest;
        _physics.Each(Round{above, above, 0}, {-Vector3::Up(), 2 * reach}, {.Mask = Layers::All(), .Triggers = false},
                      share, [&](const Entry& entry, const Round& from, const Way& way) {
                          const auto still = _still.find(entry.Serial);
                          if (still == _still.end() || !still->second.In) return;
                          const auto touch = Cast(from.From, way, entry.Form);
                          if (touch && (!nearest || touch->Distance < *nearest)) nearest = touch->Distance;
                      });
        if (nearest) return above - Vector3::Up() * *nearest;
    }
    return point;
}

void WalkLink::OnEnable() { GetWorld().Get<WalkGraph>().GetState().Join(*this); }
void WalkLink::OnDisable() { GetWorld().Get<WalkGraph>().GetState().Leave(*this); }

WalkGraph::WalkGraph(World& world) : System(world), _state(std::make_unique<State>(world)) {}
WalkGraph::~WalkGraph() = default;

// Compares two region numbers instead of searching for a way, so it is cheap to ask often. Both
// points are first moved to the nearest ground, up to 100 m off.
bool WalkGraph::CanReach(Vector3 from, Vector3 to) {
    if (!Ready()) return false;
    const int region = _state->RegionOf(_state->Nearest(from, 100));
    // Two places without a region would both give 0, which must not count as joined.
    return region && region == _state->RegionOf(_state->Nearest(to, 100));
}

std::optional<Vector3> WalkGraph::Nearest(Vector3 point, float within) {
    _state->Want();
    const State::Node node = _state->Nearest(point, within);
    return node ? std::optional(_state->OnGround(node.At)) : std::nullopt;
}

// Goes as far along the surface as it can, and gives back the target itself when there is no
// ground within 2 m of the start or no step can be made.
Vector3 WalkGraph::Straight(Vector3 from, Vector3 to) {
    const State::Node start = _state->Nearest(from, 2), end = start ? _state->Walk(start, to) : start;
    return end ? end.At : to;
}

bool WalkGraph::Ready() { return _state->Ready(); }
bool WalkGraph::Settled() { return _state->Settled(); }
void WalkGraph::Finish() { _state->Finish(); }
void WalkGraph::WaitForTiles(bool wait) { _state->Waits = wait; }

// The ground is brought up to date first, so the seekers are answered from this frame's state.
void WalkGraph::BeginFrame() {
    _state->Update();
    _state->AnswerSeekers();
}

}  // namespace engine

SYSTEM(engine::WalkGraph)
COMPONENT(engine::WalkLink)
COMPONENT(engine::Unwalkable)
