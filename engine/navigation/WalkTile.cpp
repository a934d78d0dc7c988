/*
 * Turns the triangles around one tile into packed data for Detour: Recast draws them into a field
 * of cells, strips what cannot be walked and traces the rest into polygons, which are packed
 * together with the tile's links. Build is the way in. It looks for a kept result under a hash of
 * the input, and failing that calls Made, which takes its measures from ConfigOf and ends in Pack.
 * An empty Mesh is a valid answer: no polygon came out, be it for lack of ground or because a step
 * failed.
 */
#include "engine/navigation/WalkTile.h"

#include "engine/shapes/Workshop.h"

#include <DetourNavMesh.h>
#include <DetourNavMeshBuilder.h>
#include <Recast.h>

#include <algorithm>
#include <array>
#include <memory>
#include <string>

namespace engine {

namespace {

// Calls Recast's own function for the type, so that each early return in Made releases what was
// allocated up to there.
template <class T, void (*free)(T*)>
using Held = std::unique_ptr<T, decltype([](T* each) { free(each); })>;

// Turns metres into cells, 0.15 m across and 0.1 m up. Room that is needed is rounded up, a step
// that may be climbed down: the height of 1.8 m gives 18, the radius of 0.3 m gives 2, the climb
// of 0.25 m gives 2, so 0.2 m.
rcConfig ConfigOf(const WalkTile& tile, float low, float high) {
    rcConfig config{};
    config.cs = WalkTile::Cell;
    config.ch = 0.1f;
    config.walkableSlopeAngle = WalkTile::Slope;
    config.walkableHeight = static_cast<int>(std::ceil(WalkTile::Height / config.ch));
    config.walkableClimb = static_cast<int>(WalkTile::Climb / config.ch);
    config.walkableRadius = static_cast<int>(std::ceil(WalkTile::Radius / config.cs));
    // Lengths take the power 1, areas 2: 1.8 square metres are about 80 cells.
    const auto cells = [](float size, int power) { return static_cast<int>(size / std::pow(WalkTile::Cell, power)); };
    config.maxEdgeLen = cells(12, 1);
    config.maxSimplificationError = 1.1f;
    config.minRegionArea = cells(1.8f, 2);
    config.mergeRegionArea = cells(36, 2);
    config.maxVertsPerPoly = 6;
    config.detailSampleDist = 2;
    config.detailSampleMaxError = 0.15f;
    // A rim beyond the tile, so that erosion and regions at the seam know the neighbours' ground.
    // It is 2 + 3 = 5 cells or 0.75 m, which must stay within WalkTile::Border, 0.9 m. The field
    // is so 320 + 10 = 330 cells wide.
    config.borderSize = config.walkableRadius + 3;
    config.width = config.height = static_cast<int>(WalkTile::Side / config.cs + 0.5f) + 2 * config.borderSize;
    const float border = config.borderSize * config.cs;
    const Vector3 least{tile.X * WalkTile::Side - border, low - 1, tile.Z * WalkTile::Side - border};
    const Vector3 most{(tile.X + 1) * WalkTile::Side + border, high + 3, (tile.Z + 1) * WalkTile::Side + border};
    rcVcopy(config.bmin, &least.x);
    rcVcopy(config.bmax, &most.x);
    return config;
}

// The form in which the graph takes it.
std::vector<unsigned char> Pack(const WalkTile& tile, const rcConfig& config, const rcPolyMesh& mesh,
                                const rcPolyMeshDetail& detail) {
    dtNavMeshCreateParams params{};
    params.verts = mesh.verts, params.vertCount = mesh.nverts;
    params.polys = mesh.polys, params.polyAreas = mesh.areas, params.polyFlags = mesh.flags,
    params.polyCount = mesh.npolys;
    params.nvp = mesh.nvp;
    params.detailMeshes = detail.meshes, params.detailVerts = detail.verts, params.detailVertsCount = detail.nverts;
    params.detailTris = detail.tris, params.detailTriCount = detail.ntris;
    params.walkableHeight = WalkTile::Height, params.walkableRadius = WalkTile::Radius,
    params.walkableClimb = WalkTile::Climb;
    params.tileX = tile.X, params.tileY = tile.Z;
    rcVcopy(params.bmin, mesh.bmin);
    rcVcopy(params.bmax, mesh.bmax);
    const int links = static_cast<int>(tile.Links.size());
    // These arrays run in step with tile.Links, one entry for each. An end of a link catches
    // ground up to 0.8 m off.
    const std::vector<float> reaches(links, 0.8f);
    const std::vector<unsigned short> flags(links, 1);
    const std::vector<unsigned char> kinds(links, RC_WALKABLE_AREA), bothWays(links, DT_OFFMESH_CON_BIDIR);
    const std::vector<unsigned> ids(links, 0);
    // Detour reads six floats a link, start and then end, just as a Link lies in memory: another
    // field in it would shift them all. Without links there is no first one to point at.
    params.offMeshConVerts = links ? &tile.Links[0].From.x : nullptr, params.offMeshConCount = links;
    params.offMeshConRad = reaches.data(), params.offMeshConFlags = flags.data(), params.offMeshConAreas = kinds.data();
    params.offMeshConDir = bothWays.data(), params.offMeshConUserID = ids.data();
    params.cs = config.cs, params.ch = config.ch;
    params.buildBvTree = false;  // the graph finds its nodes itself
    unsigned char* data = nullptr;
    int size = 0;
    if (!dtCreateNavMeshData(&params, &data, &size)) return {};
    // Detour allocated the data, so it is copied out and given back through dtFree.
    std::vector<unsigned char> packed(data, data + size);
    dtFree(data);
    return packed;
}

// Needs at least one triangle, since the lowest and highest corners are read unasked; Build sees
// to that.
std::vector<unsigned char> Made(const WalkTile& tile) {
    const std::vector<Vector3>& triangles = tile.Triangles;
    const auto [low, high] =
        std::minmax_element(triangles.begin(), triangles.end(), [](auto& a, auto& b) { return a.y < b.y; });
    const rcConfig config = ConfigOf(tile, low->y, high->y);
    rcContext context(false);

    Held<rcHeightfield, rcFreeHeightField> field(rcAllocHeightfield());
    if (!rcCreateHeightfield(&context, *field, config.width, config.height, config.bmin, config.bmax, config.cs,
                             config.ch))
        return {};
    const int count = static_cast<int>(triangles.size() / 3);
    std::vector<int> corners(triangles.size());
    for (std::size_t i = 0; i < corners.size(); ++i) corners[i] = static_cast<int>(i);
    // Zero is Recast's mark for what cannot be walked. Triangles that are too steep keep it but
    // are drawn all the same, so that they stand in the way.
    std::vector<unsigned char> areas(count, 0);
    rcMarkWalkableTriangles(&context, config.walkableSlopeAngle, &triangles[0].x, static_cast<int>(triangles.size()),
                            corners.data(), count, areas.data());
    rcRasterizeTriangles(&context, &triangles[0].x, static_cast<int>(triangles.size()), corners.data(), areas.data(),
                         count, *field, config.walkableClimb);
    // Must come before the ledges are filtered, whose effect it would undo: it makes low obstacles
    // walkable that one can step onto.
    rcFilterLowHangingWalkableObstacles(&context, config.walkableClimb, *field);
    rcFilterLedgeSpans(&context, config.walkableHeight, config.walkableClimb, *field);
    rcFilterWalkableLowHeightSpans(&context, config.walkableHeight, *field);

    Held<rcCompactHeightfield, rcFreeCompactHeightfield> compact(rcAllocCompactHeightfield());
    // Erosion comes before the regions, so that polygons end 2 cells from walls and edges and the
    // middle of a walker can follow their very rim.
    if (!rcBuildCompactHeightfield(&context, config.walkableHeight, config.walkableClimb, *field, *compact) ||
        !rcErodeWalkableArea(&context, config.walkableRadius, *compact) ||
        !rcBuildRegionsMonotone(&context, *compact, config.borderSize, config.minRegionArea, config.mergeRegionArea))
        return {};

    Held<rcContourSet, rcFreeContourSet> contours(rcAllocContourSet());
    Held<rcPolyMesh, rcFreePolyMesh> mesh(rcAllocPolyMesh());
    Held<rcPolyMeshDetail, rcFreePolyMeshDetail> detail(rcAllocPolyMeshDetail());
    if (!rcBuildContours(&context, *compact, config.maxSimplificationError, config.maxEdgeLen, *contours) ||
        !contours->nconts || !rcBuildPolyMesh(&context, *contours, config.maxVertsPerPoly, *mesh) || !mesh->npolys ||
        !rcBuildPolyMeshDetail(&context, *mesh, *compact, config.detailSampleDist, config.detailSampleMaxError,
                               *detail))
        return {};
    // Detour's filters pass over a polygon without flags, so each gets one, the same as the links.
    for (int i = 0; i < mesh->npolys; ++i) mesh->flags[i] = 1;

    return Pack(tile, config, *mesh, *detail);
}

// Only for lists of plain values without gaps between their fields: padding would bring chance
// bytes into the hash.
std::string_view BytesOf(const auto& list) {
    return {reinterpret_cast<const char*>(list.data()), list.size() * sizeof list[0]};
}

// Of all that a tile is made from. Whoever makes it otherwise counts the version up.
std::uint64_t HashOf(const WalkTile& tile) {
    constexpr int version = 1;
    const std::uint64_t place = workshop::Hash(BytesOf(std::array{version, tile.X, tile.Z}));
    return workshop::Hash(BytesOf(tile.Triangles), workshop::Hash(BytesOf(tile.Links), place));
}

}  // namespace

// A third of what it takes to bring a place: so it is kept, behind a hash that tells whether the disk has kept it whole.
void WalkTile::Build() {
    Mesh.clear();
    if (Triangles.empty()) return;
    const std::uint64_t hash = HashOf(*this);
    std::uint64_t whole = 0;
    // The first eight bytes are the hash of the mesh behind them. Anything shorter, or with a mesh
    // that doesn't match, is built anew and written over.
    if (const auto kept = workshop::Kept("ways", hash); kept && kept->size() >= sizeof whole) {
        kept->copy(reinterpret_cast<char*>(&whole), sizeof whole);
        const std::string_view mesh = std::string_view(*kept).substr(sizeof whole);
        if (workshop::Hash(mesh) == whole) return void(Mesh.assign(mesh.begin(), mesh.end()));
    }
    Mesh = Made(*this);
    whole = workshop::Hash(BytesOf(Mesh));
    // An empty mesh is kept too, so that a tile where nobody can walk isn't worked out again.
    workshop::Keep("ways", hash, std::string(BytesOf(std::array{whole})) + std::string(BytesOf(Mesh)));
}

}  // namespace engine
