/*
 * Turns a recipe into a solid of polygons. MakeSolid has MakeRaw build the plain shape, deform it
 * and cut it, in this order, and then breaks the edges. Several makers lean on others: Ball hands
 * a profile to Turned, Ring and Coil hand a path to Tube. Besides the mesh they return in Raw how
 * later steps should treat it, such as its long axis and the angle at which an edge counts as
 * sharp. Tube and Deform share out taper, twist and bend between them, so a change in one must be
 * matched in the other. Rough solids get fewer corners and no broken edges.
 */
#include "engine/shapes/Solids.h"

#include "engine/shapes/Noise.h"

#include <map>

namespace engine {
namespace {

// What the makers hand on: where the solid is long, and how wide its edges may break.
struct Raw : Solid {
    int Axis = 1;
    bool Ringed = false;  // its corners stand in rings along the axis, with nothing between
    float Edge = 0;
    float Sharp = 25;  // degrees from which an edge is broken
};

// Gives a reference, so that Deform can write a coordinate by the number of its axis.
float& Along(Vector3& v, int axis) { return axis == 0 ? v.x : axis == 1 ? v.y : v.z; }
float Along(const Vector3& v, int axis) { return axis == 0 ? v.x : axis == 1 ? v.y : v.z; }

// A value on the way through a list.
float Between(const std::vector<float>& list, float share) {
    // The values are spread evenly over 0 to 1, and the list must not be empty. From {1, 0.5, 0},
    // a share of 0.75 gives place 1.5, halfway from 0.5 to 0, so 0.25.
    const float place = share * static_cast<float>(list.size() - 1);
    const std::size_t from = std::min(static_cast<std::size_t>(place), list.size() - 1),
                      to = std::min(from + 1, list.size() - 1);
    return list[from] + (list[to] - list[from]) * (place - static_cast<float>(from));
}

std::vector<float> TaperOf(const Recipe& recipe) {
    const Recipe& taper = recipe["taper"];
    // One number is the width at the far end: 0.5 becomes {1, 0.5}. With none, the list is {1}, by
    // which Deform knows that there is no taper.
    return taper.IsNumber() ? std::vector{1.f, taper.Float()} : taper.Size() ? taper.Floats() : std::vector{1.f};
}

Vector2 BendOf(const Recipe& recipe) {  // degrees, and where to
    return recipe["bend"].IsNumber() ? Vector2{recipe["bend"].Float(), 0} : recipe["bend"].Pair();
}

int Sides(const Recipe& recipe, float radius, bool rough) {
    const int usual = radius < 0.015f   ? 4
                      : radius < 0.025f ? 5
                      : radius < 0.05f  ? 6
                      : radius < 0.2f   ? 8
                      : radius < 0.6f   ? 12
                                        : 16;
    const int sides = recipe["sides"].Count(usual, 3, 96);
    // Halves the sides, but not below 4, nor above what there was: 16 becomes 8, 6 becomes 4, and
    // 3 stays 3.
    return rough ? std::max(std::min(sides, 4), sides / 2) : sides;
}

// A curve through the points, a few steps for each stretch.
std::vector<Vector3> Smoothed(const std::vector<Vector3>& points, bool closed, int steps) {
    const int count = static_cast<int>(points.size());
    if (count < 3 || steps < 2) return points;
    // An open curve has no neighbours beyond its ends, so the end point itself serves again.
    auto at = [&](int i) { return closed ? points[(i + count) % count] : points[std::clamp(i, 0, count - 1)]; };
    std::vector<Vector3> curve;
    for (int i = 0; i < (closed ? count : count - 1); ++i) {
        const Vector3 a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
        for (int step = 0; step < steps; ++step) {
            const float t = static_cast<float>(step) / static_cast<float>(steps);
            // A Catmull-Rom curve: at t = 0 it gives b, so it passes through the given points.
            // Four points with 4 steps make 13 if open, with the last one added below, and 16 if
            // closed.
            curve.push_back((b * 2.f + (c - a) * t + (a * 2.f - b * 5.f + c * 4.f - d) * (t * t) +
                             (b * 3.f - a - c * 3.f + d) * (t * t * t)) *
                            0.5f);
        }
    }
    if (!closed) curve.push_back(points.back());
    return curve;
}

// Rings of corners, joined by faces; each turns counterclockwise for one who sees the rings come.
void Join(Polygons& mesh, const std::vector<std::vector<int>>& rings, int stripes, int sidesInStripe) {
    // The rings must have equally many corners. Faces come ring by ring and side by side, an order
    // that Tube relies on to find its grooves. With 2 sides in a stripe and 3 stripes, the sides 0
    // to 6 get the paints 0, 0, 1, 1, 2, 2, 0.
    for (std::size_t r = 0; r + 1 < rings.size(); ++r)
        for (std::size_t i = 0; i < rings[r].size(); ++i) {
            const std::size_t next = (i + 1) % rings[r].size();
            mesh.AddFace({rings[r][i], rings[r][next], rings[r + 1][next], rings[r + 1][i]},
                         static_cast<int>(i) / sidesInStripe % stripes);
        }
}

Raw Box(const Recipe& recipe) {
    const Recipe& box = recipe["box"];
    // Two lists are opposite corners; otherwise the numbers are a size, centred on the origin.
    const bool corners = box[0].IsList();
    const Bounds bounds =
        corners ? Bounds::Between(box[0].Vector(), box[1].Vector()) : Bounds{{}, box.Vector(Vector3::One())};
    const Vector3 size = bounds.Size;
    Raw raw;
    raw.Axis = size.x >= size.y && size.x >= size.z ? 0 : size.y >= size.z ? 1 : 2;
    // The bits of a corner's number tell its side: 1 for high x, 2 for high y, 4 for high z, so
    // corner 5 lies at high x, low y and high z. The table of faces depends on this; for each axis
    // it has the low side first.
    for (int i = 0; i < 8; ++i)
        raw.Mesh.Add(bounds.Center + size * 0.5f * Vector3{i & 1 ? 1.f : -1, i & 2 ? 1.f : -1, i & 4 ? 1.f : -1});
    const std::vector<int> faces[3][2] = {
        {{4, 6, 2, 0}, {1, 3, 7, 5}}, {{0, 1, 5, 4}, {2, 6, 7, 3}}, {{0, 2, 3, 1}, {5, 7, 6, 4}}};
    // The two faces across the longest axis get paint 1, the others 0.
    for (int axis = 0; axis < 3; ++axis)
        for (const auto& face : faces[axis]) raw.Mesh.AddFace(face, axis == raw.Axis);
    raw.Edge = std::min({size.x, size.y, size.z}) * 0.14f;
    return raw;
}

Raw Turned(const Recipe& recipe, std::vector<Vector3> profile, bool rough) {
    float widest = 0;
    if (recipe["smooth"].Bool()) {
        profile = Smoothed(profile, false, rough ? 2 : recipe["steps"].Count(4, 1, 50));
        // A smoothed curve can swing past the axis, where a negative radius would turn the surface
        // inside out.
        for (Vector3& point : profile) point.x = std::max(point.x, 0.f);
    }
    for (const Vector3 point : profile) widest = std::max(widest, point.x);
    Raw raw;
    const Vector2 lobes = recipe["lobes"].Pair();  // how many, and how deep the seams lie
    const int count = std::clamp(static_cast<int>(lobes.x), 0, 100);
    // With 12 usual sides and 6 lobes, each lobe gets 12 * 2 / 6 = 4 sides, 24 in all. At least 2
    // are needed to have a corner between two seams; a rough solid has one side for each lobe and
    // no seams.
    const int inLobe = count ? rough ? 1 : std::max(2, Sides(recipe, widest, false) * 2 / count) : 1;
    const int sides = count ? count * inLobe : Sides(recipe, widest, rough);
    raw.Stripes = std::max(1, static_cast<int>(recipe["colour"].Texts().size()));
    std::vector<std::vector<int>> rings;
    for (const Vector3 point : profile) {
        std::vector<int> ring;
        for (int i = 0; i < sides; ++i) {
            const float angle = 2 * Pi * static_cast<float>(i) / static_cast<float>(sides);
            const float inside = static_cast<float>(i % inLobe) / static_cast<float>(inLobe);
            // At a seam inside is 0 and the radius shrinks by the full depth; in the middle of a
            // lobe the sine is 1 and it isn't reduced. A depth of 0.1 on a radius of 0.3 puts the
            // seam at 0.27.
            const float radius = point.x * (1 - lobes.y * (count && inLobe > 1 ? 1 - std::sin(Pi * inside) : 0.f));
            ring.push_back(raw.Mesh.Add({std::sin(angle) * radius, point.y, std::cos(angle) * radius}));
        }
        rings.push_back(std::move(ring));
    }
    // With inLobe sides to a stripe, the colours change at the seams.
    Join(raw.Mesh, rings, raw.Stripes, inLobe);
    if (!rings.empty()) {
        // The first ring is reversed so that the two lids face away from each other. They get the
        // paint after the last stripe.
        raw.Mesh.AddFace({rings[0].rbegin(), rings[0].rend()}, raw.Stripes);
        raw.Mesh.AddFace(rings.back(), raw.Stripes);
    }
    // Where the profile touches the axis, a whole ring of corners lies in one place; this makes
    // them one.
    raw.Mesh.Weld();
    raw.Ringed = true;
    const float turn = 360.f / static_cast<float>(sides);
    // Neighbouring sides meet at the angle of one turn, so a limit 8 degrees above it spares the
    // edges between them and leaves the rims to be broken. With 12 sides that is 30 and 38
    // degrees.
    raw.Sharp = turn + 8;
    raw.Smooth = std::max(50.f, turn + 8);
    raw.Edge = widest * 0.06f;
    return raw;
}

Raw Ball(const Recipe& recipe, bool rough) {
    const Vector3 size = recipe["ball"].Vector(Vector3::One() * 0.5f);
    const int rings = std::max(4, Sides(recipe, std::max({size.x, size.y, size.z}), rough) / 2 + 1);
    std::vector<Vector3> profile;
    for (int i = 0; i <= rings; ++i) {
        const float angle = Pi * static_cast<float>(i) / static_cast<float>(rings);
        // The ends are set to exactly 0, as the sine of Pi in floats isn't quite that and the pole
        // would stay a tiny hole. The profile runs from the bottom up: the other way round the
        // faces would turn inward.
        profile.push_back({i % rings ? std::sin(angle) : 0, -std::cos(angle), 0});
    }
    Raw raw = Turned(recipe, profile, rough);
    // The ball is turned with radius 1 and stretched afterwards, so the three numbers of its size
    // are radii, not widths.
    for (Vector3& point : raw.Mesh.Points) point = point * size;
    raw.Smooth = 80;
    raw.Edge = 0;
    return raw;
}

// More points on each stretch of a path.
std::vector<Vector3> Refined(const std::vector<Vector3>& path, bool closed, int stretches) {
    if (stretches < 2) return path;
    std::vector<Vector3> fine;
    // An open path has one stretch less than points; a closed one also has that from the last
    // point back to the first.
    for (std::size_t i = 0; i + !closed < path.size(); ++i)
        for (int step = 0; step < stretches; ++step)
            fine.push_back(path[i] + (path[(i + 1) % path.size()] - path[i]) *
                                         (static_cast<float>(step) / static_cast<float>(stretches)));
    if (!closed) fine.push_back(path.back());
    return fine;
}

// A straight one becomes a bow, and any other bows out as much more.
void Bow(std::vector<Vector3>& path, Vector2 bend) {
    const Vector3 way = (path.back() - path.front()).Normalized();
    Vector3 side = std::abs(way.x) < 0.9f ? Vector3::Right() : Vector3::Up();
    side = Quaternion::About(way, bend.y) * (side - way * Dot(way, side)).Normalized();
    // The height of an arc over its chord is half the chord times the tangent of a quarter of its
    // angle: 90 degrees over a length of 1 rise by 0.207. The clamp keeps that quarter at 75
    // degrees or less, well before the tangent runs off at 90.
    const float rise =
        Distance(path.front(), path.back()) * std::tan(std::clamp(bend.x, -300.f, 300.f) * ToRadians / 4) / 2;
    // The rise is 0 at both ends and full in the middle. It goes by the number of the point, not
    // by length, and needs at least two points, which Tube provides.
    for (std::size_t i = 0; i < path.size(); ++i) {
        const float t = static_cast<float>(i) / static_cast<float>(path.size() - 1);
        path[i] += side * (rise * 4 * t * (1 - t));
    }
}

float LengthOf(const std::vector<Vector3>& path, bool closed) {
    float length = closed ? Distance(path.back(), path.front()) : 0;
    for (std::size_t i = 1; i < path.size(); ++i) length += Distance(path[i - 1], path[i]);
    // Never 0, because callers divide by it.
    return std::max(length, 1e-6f);
}

// Where a tube has its rings of corners.
struct Station {
    Vector3 At, Way;
    float Radius, Share;  // of the whole length, before it
    Vector3 Miter;        // where the way turns, the tube keeps its width
};
std::vector<Station> Stations(const std::vector<Vector3>& path, bool closed, bool round,
                              const std::function<float(float share)>& radius) {
    const int count = static_cast<int>(path.size());
    const float length = LengthOf(path, closed);
    auto at = [&](int i) { return closed ? path[(i + count) % count] : path[std::clamp(i, 0, count - 1)]; };
    std::vector<Station> stations;
    float gone = 0;
    for (int i = 0; i < count; ++i) {
        if (i) gone += Distance(path[i - 1], path[i]);
        const Vector3 in = (at(i) - at(i - 1)).Normalized(), out = (at(i + 1) - at(i)).Normalized();
        const Vector3 way = (in + out).Normalized();
        // Half the length of in + out is the cosine of half the turn. At a right angle it is
        // 0.707, so corners are moved 1 / 0.707 - 1 = 0.41 further out along the miter; the lower
        // limit of 0.4 keeps hairpins from growing long spikes.
        const float open = std::max(Dot(way, in + out) / 2, 0.4f);
        const bool turns = in != Vector3{} && out != Vector3{};
        stations.push_back({path[i], way == Vector3{} ? in : way, radius(gone / length), gone / length,
                            turns ? (out - in).Normalized() * (1 / open - 1) : Vector3{}});
    }
    if (round && !closed) {  // with half a ball at each end
        // Copies, since the inserts below move the stations and put new ones at both ends. The new
        // ones have share 0 or 1, so the twist stops where the balls begin.
        const Station first = stations.front(), last = stations.back();
        for (const float share : {0.5f, 0.87f}) {
            const float narrow = std::sqrt(1 - share * share);
            stations.insert(stations.begin(),
                            {first.At - first.Way * (first.Radius * share), first.Way, first.Radius * narrow, 0, {}});
            stations.push_back({last.At + last.Way * (last.Radius * share), last.Way, last.Radius * narrow, 1, {}});
        }
    }
    return stations;
}

// Corners around each station, which turn a little from one to the next. In strands the last side of each is a groove.
std::vector<std::vector<int>> Rings(Polygons& mesh, const std::vector<Station>& stations, int sides, int inStrand,
                                    float around) {
    std::vector<std::vector<int>> rings;
    Vector3 up = std::abs(stations[0].Way.y) < 0.9f ? Vector3::Up() : Vector3::Forward();
    for (const Station& station : stations) {
        // The direction is carried from station to station and only straightened against the new
        // way, so the tube doesn't spin at its bends. If nothing is left of it, a new one is made
        // from the way.
        up = (up - station.Way * Dot(up, station.Way)).Normalized();
        if (up == Vector3{}) up = Quaternion::FromTo(Vector3::Forward(), station.Way) * Vector3::Up();
        const Vector3 right = Cross(up, station.Way), miter = station.Miter.Normalized();
        std::vector<int>& ring = rings.emplace_back();
        for (int i = 0; i < sides; ++i) {
            float place = static_cast<float>(i);
            // With 3 sides in a strand the corners stand at 0, 1.25, 2.5 and then 3, so two sides
            // are 1.25 wide and the groove only 0.5.
            if (inStrand) place += 0.25f * static_cast<float>(i % inStrand);  // grooves are narrow
            const float angle = 2 * Pi * place / static_cast<float>(sides) + around * station.Share;
            const Vector3 off = (right * std::cos(angle) + up * std::sin(angle)) * station.Radius;
            ring.push_back(mesh.Add(station.At + off + station.Miter * Dot(off, miter)));
        }
    }
    return rings;
}

Raw Tube(const Recipe& recipe, std::vector<Vector3> path, bool closed, bool rough) {
    // Two equal points in a row would have no direction between them.
    path.erase(std::unique(path.begin(), path.end()), path.end());
    if (path.size() < 2) path = {{}, {0, 1, 0}};
    std::vector<float> radii =
        recipe["radius"].Size() ? recipe["radius"].Floats() : std::vector{recipe["radius"].Float(0.05f)};
    for (float& radius : radii) radius = std::max(radius, 0.f);
    // Kept above 0 because the winding of strands divides by it.
    const float radius = std::max(*std::max_element(radii.begin(), radii.end()), 1e-4f);
    // Ring and Coil come here too, but their bend is left to Deform, which in turn skips that of a
    // tube.
    const Vector2 bend = recipe.Has("tube") ? BendOf(recipe) : Vector2{};
    // A tube tapers and twists along its own way, unless an axis is named.
    const bool follows = !recipe.Has("along");
    const std::vector<float> taper = follows ? TaperOf(recipe) : std::vector{1.f};
    const float turned = follows ? recipe["twist"].Float() * ToRadians : 0;
    const int strands = rough ? 0 : recipe["strands"].Count(0, 0, 12);

    if (recipe["smooth"].Bool()) path = Smoothed(path, closed, recipe["steps"].Count(4, 1, 50) / (rough ? 2 : 1));
    // From here on rings counts the stretches that are needed at least, so that each listed
    // radius, the bow and the twist have corners to show on. A full twist asks for 25, or 12 if
    // rough.
    int rings = static_cast<int>(std::max(radii.size(), taper.size())) - 1;
    if (bend.x) rings = std::max(rings, rough ? 2 : std::clamp(static_cast<int>(std::abs(bend.x) / 8), 4, 12));
    rings = std::max(rings, std::min(static_cast<int>(std::abs(turned) * (rough ? 2 : 4)), 200));
    if (strands)  // each ring turns a little against the one before
        rings = std::clamp(static_cast<int>(LengthOf(path, closed) / radius / 1.8f), std::max(rings, 3), 400);
    const int stretches = static_cast<int>(path.size()) - !closed;
    // Rounded up, as each stretch of the path is split alike: 11 rings over 4 stretches become 3
    // for each, 12 in all.
    path = Refined(path, closed, (rings + stretches - 1) / stretches);
    if (bend.x && !closed) Bow(path, bend);

    const int inStrand = radius < 0.025f ? 2 : 3;  // sides; the last is the groove to the next
    const int sides = strands ? strands * inStrand : Sides(recipe, radius, rough);
    const std::vector<Station> stations = Stations(path, closed, recipe["round"].Bool(), [&](float share) {
        // On a closed tube the taper runs to the far side and back, so that both ends meet at one
        // width: the shares 0.25 and 0.75 both read it at 0.5.
        return Between(radii, share) * Between(taper, closed ? 1 - std::abs(1 - 2 * share) : share);
    });
    // Where the ends meet, the corners must.
    float around = turned + (strands ? LengthOf(path, closed) / radius * 0.5f : 0);
    // After this angle the cross-section looks the same again: one strand, or one side. With 3
    // strands it is 120 degrees, so on a closed tube 400 degrees of winding are rounded to 360.
    const float alike = 2 * Pi / static_cast<float>(strands ? strands : sides);
    if (closed) around = std::round(around / alike) * alike;

    Raw raw;
    std::vector<std::vector<int>> all = Rings(raw.Mesh, stations, sides, strands ? inStrand : 0, around);
    raw.Stripes = std::max(1, static_cast<int>(recipe["colour"].Texts().size()));
    if (closed) {
        // The first ring serves as the last one, too. It is rotated by as many corners as the
        // winding has gone on, so that side i still leads to its own continuation; the double
        // remainder keeps the shift from being negative when the twist is.
        all.push_back(all[0]);
        const int shift = static_cast<int>(std::lround(around / (2 * Pi) * static_cast<float>(sides)));
        std::rotate(all.back().begin(), all.back().begin() + (shift % sides + sides) % sides, all.back().end());
    }
    Join(raw.Mesh, all, raw.Stripes, 1);
    // Must come before the lids and the welding: until then the faces are just the sides in the
    // order of Join, and sides is a multiple of inStrand.
    if (strands)
        for (std::size_t f = 0; f < raw.Mesh.Faces.size(); ++f)
            if (f % static_cast<std::size_t>(inStrand) == static_cast<std::size_t>(inStrand) - 1)
                raw.Mesh.Faces[f].Look.Tone = -0.9f;
    if (!closed) {
        raw.Mesh.AddFace({all[0].rbegin(), all[0].rend()}, raw.Stripes);
        raw.Mesh.AddFace(all.back(), raw.Stripes);
    }
    raw.Mesh.Weld();
    raw.Ringed = true;
    const float turn = 360.f / static_cast<float>(sides);
    raw.Sharp = std::max(40.f, turn + 8);
    raw.Smooth = strands ? 100 : std::max(50.f, turn + 8);
    // The smaller end sets the width, as it has the least room for a broken rim.
    raw.Edge = strands ? 0 : std::min(stations.front().Radius, stations.back().Radius) * 0.2f;
    const Vector3 way = (path.back() - path.front()).Normalized();
    raw.Axis = closed ? 0 : std::abs(way.x) > 0.7f ? 0 : std::abs(way.z) > 0.7f ? 2 : 1;
    return raw;
}

Raw Ring(const Recipe& recipe, bool rough) {
    const Vector2 size = recipe["ring"].Pair({0.5f, 0.5f});
    const float arc = std::clamp(recipe["arc"].Float(360), 1.f, 360.f);
    const float widest = std::max(size.x, size.y);
    const int whole = recipe["steps"].Count(widest < 0.12f ? 9 : widest < 0.5f ? 14 : 20, 3, 200) / (rough ? 2 : 1);
    // The steps are meant for a full circle, and an arc gets its part of them: 90 degrees of 20
    // steps make 5 sides, with 4 as the least.
    const int sides = std::max(4, whole * static_cast<int>(arc) / 360);
    std::vector<Vector3> path;
    // An open arc needs one more point for its far end, while a full circle closes onto its first.
    for (int i = 0; i < sides + (arc < 360); ++i) {
        const float angle = arc * ToRadians * static_cast<float>(i) / static_cast<float>(sides);
        path.push_back({std::sin(angle) * size.x, 0, std::cos(angle) * size.y});
    }
    return Tube(recipe, path, arc >= 360, rough);
}

// Wound about y: its radius, height and turns; a fourth number is the radius at the top.
Raw Coil(const Recipe& recipe, bool rough) {
    const Recipe& coil = recipe["coil"];
    // Without a fourth number the radius at the top is that at the bottom.
    const float low = coil[0].Float(0.1f), high = coil[3].Float(low), turns = std::clamp(coil[2].Float(3), 0.1f, 100.f);
    // The steps are for one turn: 3 turns with 10 steps each make 30 stretches and so 31 points.
    const int steps = std::max(
        3, static_cast<int>(turns *
                            static_cast<float>(recipe["steps"].Count(low < 0.06f ? 7 : 10, 3, 100) / (rough ? 2 : 1))));
    std::vector<Vector3> path;
    for (int i = 0; i <= steps; ++i) {
        const float share = static_cast<float>(i) / static_cast<float>(steps), angle = share * turns * 2 * Pi;
        const float radius = low + (high - low) * share;
        path.push_back({std::sin(angle) * radius, share * coil[1].Float(0.1f), std::cos(angle) * radius});
    }
    return Tube(recipe, path, false, rough);
}

Raw PlateOf(const Recipe& recipe, bool rough) {
    Raw raw;
    std::vector<Vector3> outline = recipe["plate"].Points();
    if (outline.size() < 3) outline = {{0, 0}, {0, 1}, {1, 0}};
    for (Vector3& point : outline) point.z = 0;
    if (recipe["smooth"].Bool()) outline = Smoothed(outline, true, rough ? 2 : recipe["steps"].Count(4, 1, 50));
    float area = 0, left = outline[0].x, right = left;
    for (std::size_t i = 0; i < outline.size(); ++i) {
        const Vector3 a = outline[i], b = outline[(i + 1) % outline.size()];
        area += a.x * b.y - a.y * b.x;
        left = std::min(left, a.x), right = std::max(right, a.x);
    }
    // The sum is twice the area, positive for an outline that runs counterclockwise. So a recipe
    // may list its points in either direction.
    if (area > 0) std::reverse(outline.begin(), outline.end());  // clockwise for a viewer who looks along +z
    const Vector2 thick = recipe["thick"].Pair({0.02f, 0.02f});  // at the left and at the right
    std::vector<int> front, back;
    for (const Vector3 point : outline) {
        // A thickness of 0.04 and 0 makes a blade: half is 0.02 at the left, 0.01 in the middle
        // and 0 at the right, where front and back meet in one edge.
        const float half = Lerp(thick.x, thick.y, (point.x - left) / std::max(right - left, 1e-6f)) / 2;
        front.push_back(raw.Mesh.Add({point.x, point.y, -half}));
        back.push_back(raw.Mesh.Add({point.x, point.y, half}));
    }
    for (std::size_t i = 0; i < front.size(); ++i) {
        const std::size_t next = (i + 1) % front.size();
        raw.Mesh.AddFace({front[next], front[i], back[i], back[next]}, 1);
    }
    raw.Mesh.AddFace(front);
    raw.Mesh.AddFace({back.rbegin(), back.rend()});
    raw.Mesh.Weld();  // without thickness only its two faces are left, as for leaves
    raw.Edge = std::max(thick.x, thick.y) * 0.25f;
    const Vector3 size = raw.Mesh.GetBounds().Size;
    raw.Axis = size.x > size.y ? 0 : 1;
    return raw;
}

// Points lie row by row with u running fastest, as Index reckons and as Hang fills them.
struct Cloth {
    int Along, Across;  // stretches, each with a point before and after it
    std::vector<Vector3> Points;

    std::size_t Index(int u, int v) const { return static_cast<std::size_t>(v * (Along + 1) + u); }
    // Beyond the rim it gives the rim itself, so Sheet can take differences between neighbours
    // there without a special case.
    Vector3 At(int u, int v) const { return Points[Index(std::clamp(u, 0, Along), std::clamp(v, 0, Across))]; }
};

// Cloth between the points of a grid: rows of equal length, or just its four (or three) corners in their order around.
Cloth Hang(const Recipe& recipe, bool rough) {
    const Recipe& sheet = recipe["sheet"];
    std::vector<std::vector<Vector3>> rows;
    // A list within the first entry means rows of points. Otherwise the corners are in order
    // around, so the second row takes the last one before the third; with three corners that row
    // is one point twice.
    if (sheet[0][0].IsList())
        for (std::size_t i = 0; i < sheet.Size(); ++i) rows.push_back(sheet[i].Points());
    else if (const auto corners = sheet.Points(); corners.size() >= 3)
        rows = {{corners[0], corners[1]}, {corners.back(), corners[2]}};
    if (rows.size() < 2 || rows[0].size() < 2) rows = {{{}, {1, 0, 0}}, {{0, 0, 1}, {1, 0, 1}}};
    // Rows are brought to the length of the first: longer ones are cut, shorter ones repeat their
    // last point.
    for (auto& row : rows) row.resize(rows[0].size(), row.empty() ? Vector3{} : row.back());

    const Vector2 sag = recipe["sag"].Pair({0.05f, 0.05f});  // along the rows and across them
    const Recipe& waves = recipe["wave"];                    // how high, and how many along the rows
    const Vector2 wave = waves.IsNumber() ? Vector2{waves.Float(), 3} : waves.Pair();
    // Six points for each wave, as fewer would not show its shape.
    const int wanted = recipe["steps"].Count(rough ? 3 : 8, 1, 100),
              rippled = wave.x && !rough ? std::clamp(static_cast<int>(wave.y * 6), 0, 100) : 0;
    auto stretches = [](int steps, std::size_t points) {
        const int held = static_cast<int>(points) - 1;
        // A multiple of the stretches between the given points, so that each of these falls on a
        // point of the cloth. With 4 points in a row, 8 steps become 2 * 3 = 6.
        return std::max(1, steps / held) * held;
    };
    Cloth cloth{stretches(std::max(wanted, rippled), rows[0].size()), stretches(wanted, rows.size()), {}};
    auto between = [](const auto& list, float t, auto&& blend) {
        const float place = t * static_cast<float>(list.size() - 1);
        // Stops at the last but one, so that there is still a next entry when t is 1.
        const std::size_t low = std::min(static_cast<std::size_t>(place), list.size() - 2);
        return blend(list[low], list[low + 1], place - static_cast<float>(low));
    };
    auto mix = [](Vector3 a, Vector3 b, float t) { return a + (b - a) * t; };
    auto hang = [](float t, std::size_t parts) {  // between each two points that hold it
        const float place = t * static_cast<float>(parts), in = place - std::floor(place);
        // Is 0 at the points that hold the cloth and 1 midway between them.
        return 4 * in * (1 - in);
    };
    const Vector3 out = Cross(rows.back().back() - rows[0][0], rows[0].back() - rows.back()[0])
                            .Normalized();  // waves go there and back
    for (int v = 0; v <= cloth.Across; ++v)
        for (int u = 0; u <= cloth.Along; ++u) {
            const float s = static_cast<float>(u) / static_cast<float>(cloth.Along),
                        t = static_cast<float>(v) / static_cast<float>(cloth.Across);
            Vector3 point = between(rows, t, [&](auto& low, auto& high, float share) {
                return mix(between(low, s, mix), between(high, s, mix), share);
            });
            // Between two rows the sag along them counts only half. With 0.05 for both, the lowest
            // point hangs 0.025 + 0.05 = 0.075 down.
            point.y -= sag.x * hang(s, rows[0].size() - 1) * (1 - 0.5f * hang(t, rows.size() - 1)) +
                       sag.y * hang(t, rows.size() - 1);
            if (!rough) point += out * wave.x * std::sin(2 * Pi * wave.y * s) * (0.6f + 0.4f * std::cos(2.2f * t + s));
            cloth.Points.push_back(point);
        }
    return cloth;
}

// Two skins a little apart, and a hem around them.
Raw Sheet(const Recipe& recipe, bool rough) {
    const Cloth cloth = Hang(recipe, rough);
    const int along = cloth.Along, across = cloth.Across;
    const float half = recipe["thick"].Float(0.012f) / 2;
    Raw raw;
    raw.Stripes = std::max(1, static_cast<int>(recipe["colour"].Texts().size()));
    std::vector<int> top, bottom;
    for (int v = 0; v <= across; ++v)
        for (int u = 0; u <= along; ++u) {
            // Half the thickness to either side, along the normal from the neighbours on both
            // sides; the two skins keep the numbering of the cloth.
            const Vector3 normal =
                Cross(cloth.At(u, v + 1) - cloth.At(u, v - 1), cloth.At(u + 1, v) - cloth.At(u - 1, v)).Normalized() *
                half;
            top.push_back(raw.Mesh.Add(cloth.At(u, v) + normal));
            bottom.push_back(raw.Mesh.Add(cloth.At(u, v) - normal));
        }
    auto index = [&](int u, int v) { return cloth.Index(u, v); };
    for (int v = 0; v < across; ++v)
        for (int u = 0; u < along; ++u) {
            const std::size_t a = index(u, v), b = index(u, v + 1), c = index(u + 1, v + 1), d = index(u + 1, v);
            // With several colours a stripe is about two stretches wide: for 8 stretches and 2
            // colours u * 4 / 8 gives 0, 0, 1, 1, 2, 2, 3, 3, and the remainder makes that 0, 0,
            // 1, 1, 0, 0, 1, 1. With one colour it is 0 throughout.
            const int paint = u * std::max(raw.Stripes, along / 2 * (raw.Stripes > 1)) / along % raw.Stripes;
            raw.Mesh.AddFace({top[a], top[b], top[c], top[d]}, paint);
            raw.Mesh.AddFace({bottom[d], bottom[c], bottom[b], bottom[a]}, paint);
        }
    auto hem = [&](std::size_t a, std::size_t b) {
        raw.Mesh.AddFace({top[a], top[b], bottom[b], bottom[a]}, raw.Stripes);
    };
    // Opposite rims are walked in opposite directions, which takes the hem once around the cloth,
    // so that its faces all turn outward.
    for (int u = 0; u < along; ++u) hem(index(u, 0), index(u + 1, 0)), hem(index(u + 1, across), index(u, across));
    for (int v = 0; v < across; ++v) hem(index(along, v), index(along, v + 1)), hem(index(0, v + 1), index(0, v));
    raw.Mesh.Weld();
    const Vector3 size = raw.Mesh.GetBounds().Size;
    raw.Axis = size.x >= size.y && size.x >= size.z ? 0 : size.y >= size.z ? 1 : 2;
    // Edge stays at 0, so the hem is broken only if the recipe names a bevel.
    raw.Smooth = 60;
    raw.Sharp = 180;
    return raw;
}

// Cuts a solid without hollows.
void Chip(Polygons& rock, const Plane& plane) {
    // One new corner for each edge that is cut, found by both faces beside it. With a corner for
    // each face the solid would come apart along the cut.
    std::map<std::pair<int, int>, int> cuts;
    std::vector<Polygons::Face> faces;
    std::map<int, int> rim;
    // Above 0 is cut away, 0 and below stays. Between heights of 1 and -3 the cut lies a quarter
    // of the way, 1 / (1 + 3).
    auto height = [&](int p) { return Dot(plane.Normal, rock.Points[p]) + plane.Distance; };
    for (const Polygons::Face& face : rock.Faces) {
        std::vector<int> kept;
        int leaves = -1, returns = -1;
        for (std::size_t i = 0; i < face.Corners.size(); ++i) {
            const int a = face.Corners[i], b = face.Corners[(i + 1) % face.Corners.size()];
            const float from = height(a), to = height(b);
            if (from <= 0) kept.push_back(a);
            if ((from <= 0) == (to <= 0)) continue;
            const auto [cut, fresh] = cuts.try_emplace(std::minmax(a, b), 0);
            if (fresh)
                cut->second = rock.Add(rock.Points[a] + (rock.Points[b] - rock.Points[a]) * (from / (from - to)));
            kept.push_back(cut->second);
            (from <= 0 ? leaves : returns) = cut->second;
        }
        if (kept.size() >= 3) faces.push_back({std::move(kept), face.Look});
        // The face now runs from where it leaves to where it returns, so the lid has to run the
        // other way. One pair is enough because the plane crosses the border of a face without
        // hollows at most twice.
        if (leaves >= 0 && returns >= 0) rim[returns] = leaves;
    }
    std::vector<int> cap;
    // Follows the pairs from corner to corner into one loop. Its length is bounded by their
    // number, so it also ends if the chain is broken.
    if (!rim.empty())
        for (int at = rim.begin()->first; cap.size() < rim.size(); at = rim.count(at) ? rim[at] : rim.begin()->first)
            cap.push_back(at);
    if (cap.size() >= 3) faces.push_back({std::move(cap), {}});
    rock.Faces = std::move(faces);
    rock.Weld(1e-4f);
}

Raw Rock(const Recipe& recipe, bool rough, int seed) {
    const Vector3 size = recipe["rock"].Vector(Vector3::One());
    const int cuts = recipe["cuts"].Count(18, 0, 200);
    Dice dice(recipe["seed"].Int(seed));
    Raw raw;
    // A cube from -1 to 1, numbered as in Box, from which planes then take away the corners and
    // the sides.
    for (int i = 0; i < 8; ++i) raw.Mesh.Add(Vector3{i & 1 ? 1.f : -1, i & 2 ? 1.f : -1, i & 4 ? 1.f : -1});
    for (const auto& face :
         {std::vector{4, 6, 2, 0}, {1, 3, 7, 5}, {0, 1, 5, 4}, {2, 6, 7, 3}, {0, 2, 3, 1}, {5, 7, 6, 4}})
        raw.Mesh.AddFace(face);
    for (int i = 0; i < 8; ++i) {
        // These planes lie a little over 1 from the middle, while a corner of the cube is 1.73
        // away, so each takes off a good piece.
        const Vector3 corner = Vector3{i & 1 ? 1.f : -1, i & 2 ? 1.f : -1, i & 4 ? 1.f : -1} + dice.Swings() * 0.3f;
        Chip(raw.Mesh, {corner.Normalized(), -1.02f - dice.Share() * 0.12f});
    }
    for (int i = 0; i < cuts; ++i) {
        const Vector3 normal = (Spread(i, cuts) + dice.Swings() * 0.35f).Normalized();
        const float reach = 0.86f + dice.Swing() * 0.14f;
        // The dice are thrown before this test. So a rough rock gets every second plane of the
        // fine one, in the same place, and keeps its outline.
        if (!rough || i % 2 == 0) Chip(raw.Mesh, {normal, -reach});
    }
    // The cube was 2 wide, hence the half.
    for (Vector3& point : raw.Mesh.Points) point = point * size * 0.5f;
    raw.Edge = std::min({size.x, size.y, size.z}) * 0.035f;
    raw.Sharp = 12;
    raw.Smooth = 32;
    return raw;
}

// New corners, so that the solid can bend: evenly, but not where rings of them stand close already.
void Slice(Raw& raw, int axis, float low, float length, int steps) {
    const float step = length / static_cast<float>(steps);
    std::vector<float> levels{low, low + length}, cuts;
    // Rings that are there already count as levels, and only the gaps between them are filled.
    // Corners on the same level leave a gap of 0, which gets no cut.
    if (raw.Ringed)
        for (const Vector3& point : raw.Mesh.Points) levels.push_back(Along(point, axis));
    std::sort(levels.begin(), levels.end());
    for (std::size_t i = 0; i + 1 < levels.size(); ++i) {
        const float gap = levels[i + 1] - levels[i];
        // A length of 1 in 4 steps without rings is one gap of 4 parts, cut at 0.25, 0.5 and 0.75.
        // With rings, a gap below 1.7 steps is left whole.
        const int parts = raw.Ringed && gap < step * 1.7f ? 1 : static_cast<int>(std::lround(gap / step));
        for (int part = 1; part < parts; ++part)
            cuts.push_back(levels[i] + gap * static_cast<float>(part) / static_cast<float>(parts));
    }
    raw.Mesh.Slice(axis, cuts);
}

void Deform(Raw& raw, const Recipe& recipe, bool rough) {
    // The other two axes follow in a fixed cycle, x to y to z to x, which fixes the direction of
    // twist and bend.
    const int axis = recipe.Has("along") ? recipe["along"].OneOf({"x", "y", "z"}) : raw.Axis, side = (axis + 1) % 3,
              other = (axis + 2) % 3;
    const bool isTube = recipe.Has("tube"), follows = (isTube || recipe.Has("ring") || recipe.Has("coil")) &&
                                                      !recipe.Has("along");  // has tapered and twisted already
    const float twist = follows ? 0 : recipe["twist"].Float();
    const Vector2 bend = isTube ? Vector2{} : BendOf(recipe);
    const std::vector<float> taper = follows ? std::vector{1.f} : TaperOf(recipe);
    const Vector2 dent = recipe["dent"].IsNumber() ? Vector2{recipe["dent"].Float(), 0} : recipe["dent"].Pair();
    // Leaves early, since the slices below would add corners to a solid that stays straight.
    if (!twist && !bend.x && taper == std::vector{1.f} && !dent.x) return;

    const Bounds bounds = raw.Mesh.GetBounds();
    const float low = Along(bounds.Min(), axis), length = std::max(Along(bounds.Size, axis), 1e-6f);
    // One step for each 12 degrees, or 30 if rough: a bend of 90 asks for 7 + 1 = 8.
    const int turned = static_cast<int>(std::max(std::abs(twist), std::abs(bend.x)) / (rough ? 30 : 12)) + 1;
    const int steps = std::clamp(
        std::max(recipe["steps"].Int(std::max(turned, dent.x && !rough ? 3 : 1)), static_cast<int>(taper.size()) - 1),
        1, 100);
    Slice(raw, axis, low, length, steps);
    for (const int across : {side, other})  // wide faces don't twist as one
        if (const float wide = Along(bounds.Size, across); twist && !raw.Ringed && !rough)
            Slice(raw, across, Along(bounds.Min(), across), wide,
                  std::clamp(static_cast<int>(wide / length * static_cast<float>(steps) / 2), 1, 4));

    const Vector3 center = bounds.Center;
    // Without a scale of its own the noise gets 2.5 units over the longest side, so that dents
    // grow with the solid.
    const float roughly = dent.y ? dent.y : 2.5f / std::max({bounds.Size.x, bounds.Size.y, bounds.Size.z});
    const float bendAll = bend.x * ToRadians, bendTo = bend.y * ToRadians;
    const float widest = *std::max_element(taper.begin(), taper.end());
    // Its middle line becomes an arc, wide enough that the inner side doesn't turn inside out.
    const float inner = (Along(bounds.Size, side) * std::abs(std::cos(bendTo)) +
                         Along(bounds.Size, other) * std::abs(std::sin(bendTo))) /
                        2 * widest;
    // A length of 1 bent by 90 degrees has radius 1 / 1.571 = 0.637. If the solid reaches 0.8 to
    // the inner side, the radius becomes 0.816 instead, and the middle line gets longer for it.
    // The sign says which way it bends.
    const float radius = bendAll ? std::copysign(std::max(std::abs(length / bendAll), inner * 1.02f), bendAll) : 0;
    // The order matters: taper and twist work around the straight middle line, the bend then
    // curves that line, and dents are read at the final place.
    raw.Mesh.Each([&](Vector3 p) {
        const float t = Clamp01((Along(p, axis) - low) / length);
        float a = Along(p, side) - Along(center, side), b = Along(p, other) - Along(center, other);
        const float factor = Between(taper, t);
        a *= factor, b *= factor;
        if (twist) {
            const float angle = twist * ToRadians * t, turned = a * std::cos(angle) - b * std::sin(angle);
            b = a * std::sin(angle) + b * std::cos(angle);
            a = turned;
        }
        float along = t * length;
        if (bendAll) {  // its low end stays where it was
            const float inBend = a * std::cos(bendTo) + b * std::sin(bendTo),
                        across = b * std::cos(bendTo) - a * std::sin(bendTo);
            // At the low end the angle is 0, so out is inBend and along is 0. At the high end of
            // 90 degrees, a point of the middle line lies one radius up and one radius aside.
            const float angle = bendAll * t, out = radius - (radius - inBend) * std::cos(angle);
            along = (radius - inBend) * std::sin(angle);
            a = out * std::cos(bendTo) - across * std::sin(bendTo);
            b = out * std::sin(bendTo) + across * std::cos(bendTo);
        }
        Along(p, axis) = low + along;
        Along(p, side) = Along(center, side) + a;
        Along(p, other) = Along(center, other) + b;
        // Three different noises, so that a point can move in any direction. Corners in the same
        // place get the same shift, and the surface stays closed.
        if (dent.x) p += Vector3{Noise(p * roughly, 1), Noise(p * roughly, 2), Noise(p * roughly, 3)} * dent.x;
        return p;
    });
}

// Declared ahead because it and MakeRaw call each other: what cuts a solid may itself be bent and
// cut.
void CutAll(Raw& raw, const Recipe& cut, int paint, int seed);

// Before its edges are broken.
Raw MakeRaw(const Recipe& recipe, bool rough, int seed) {
    // If a recipe names several kinds, the first in this order wins; with none of them it becomes
    // a rock.
    Raw raw = recipe.Has("box")      ? Box(recipe)
              : recipe.Has("ball")   ? Ball(recipe, rough)
              : recipe.Has("tube")   ? Tube(recipe, recipe["tube"].Points(), false, rough)
              : recipe.Has("ring")   ? Ring(recipe, rough)
              : recipe.Has("coil")   ? Coil(recipe, rough)
              : recipe.Has("turned") ? Turned(recipe, recipe["turned"].Points(), rough)
              : recipe.Has("plate")  ? PlateOf(recipe, rough)
              : recipe.Has("sheet")  ? Sheet(recipe, rough)
                                     : Rock(recipe, rough, seed);
    Deform(raw, recipe, rough);
    // After the deforming, so that holes stay straight in a bent solid. The cut faces get the
    // paint after the last stripe, like the lids of a tube.
    CutAll(raw, recipe["cut"], raw.Stripes, seed);
    return raw;
}

void CutAll(Raw& raw, const Recipe& cut, int paint, int seed) {
    if (cut.IsList()) {
        // Each entry gets another seed, so that rocks in a row of cuts differ. An entry that is
        // neither a list nor a plane nor a solid does nothing.
        for (std::size_t i = 0; i < cut.Size(); ++i) CutAll(raw, cut[i], paint, seed + static_cast<int>(i));
    } else if (const Recipe& plane =
                   cut["plane"]) {  // a direction, and how far from the middle what lies beyond is cut off
        // The distance is negated because a plane's height is the dot plus its distance: 0, 1, 0,
        // 0.3 cuts off what lies above y = 0.3.
        raw.Mesh.Cut({plane.Vector(Vector3::Up()).Normalized(), -plane[3].Float()}, paint);
    } else if (IsSolid(cut)) {
        const Raw made = MakeRaw(cut, false, seed);
        Polygons tool = made.Mesh;
        // The walls of the hole carry the smoothness of the tool with them, as the solid itself
        // has but one for the rest.
        for (Polygons::Face& face : tool.Faces)
            face.Look.Round = static_cast<std::uint8_t>(std::min(made.Smooth, 89.f));
        tool.Move(Matrix::Place(cut["at"].Vector(), Quaternion::Euler(cut["turn"].Vector()), Vector3::One()));
        raw.Mesh.Subtract(tool, paint);
    }
}

}  // namespace

// The names must match those in MakeRaw. One that is missing here would still be built there, but
// CutAll would pass over it.
bool IsSolid(const Recipe& recipe) {
    for (const char* kind : {"box", "ball", "tube", "ring", "coil", "turned", "plate", "sheet", "rock"})
        if (recipe.Has(kind)) return true;
    return false;
}

Solid MakeSolid(const Recipe& recipe, bool rough, int seed) {
    Raw raw = MakeRaw(recipe, rough, seed);
    // The cap of 0.04 holds for the maker's own width, not for one that the recipe gives; a bevel
    // of 0 leaves the edges sharp. As cuts are made by now, their edges are broken, too.
    const float edge = recipe["bevel"].Float(std::min(raw.Edge, 0.04f));
    if (!rough && edge > 0) raw.Mesh.Bevel(edge, raw.Sharp);
    raw.Smooth = recipe["crease"].Float(raw.Smooth);
    // Only the part that is a Solid goes out; the axis and the limits for edges have done their
    // work.
    return raw;
}

}  // namespace engine
