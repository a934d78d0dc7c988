#pragma once
// The text of a terrain. Lengths in metres, angles in degrees; a pair is the least and the most.

#include "engine/core/Fields.h"
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace engine {

// One after the other, each on top of what the earlier ones made.
struct GroundLayer {
    MEMBER_ENUM(Form, Hills, Dunes, Ridges, Mesas, Terraces)
    Form Kind = Form::Hills;
    float Height = 5;    // of a terrace: its step
    float Length = 80;   // from one to the next
    float Turn = 0;      // of dunes: where the wind blows, from above
    float Amount = 0.5;  // of mesas: the share of the ground that they take; of terraces: how sharp they are
    FIELDS(Kind, Height, Length, Turn, Amount)
};

// A levelled place, known to the rules by its name.
struct GroundSpot {
    std::string Name;
    Vector2 At;  // x and z
    float Radius = 10, Fade = 10;
    std::optional<float> Height;  // none: as the ground lies there
    FIELDS(Name, At, Radius, Fade, Height)
};

// How the ground ends: it rises to a wall, or with a negative height falls away.
struct GroundEdge {
    float Width = 0, Height = 0;
    FIELDS(Width, Height)
};

// Where many went: the ground is trodden there, and leads the eye.
struct GroundPath {
    std::vector<Vector2> Points;  // x and z
    float Width = 2.5f;
    FIELDS(Points, Width)
};

// Strews a shape. Those that are objects have colliders and can be found; the others are only seen, and only from near.
struct GroundRule {
    std::string Shape;
    float Density = 0.01f;  // on a square metre
    Vector2 Scale{0.8f, 1.25f};
    Vector2 Slope{0, 35};
    Vector2 Height{-1000, 1000};
    std::string Spot;  // with a name, only so far from it
    Vector2 Distance{0, 1000};
    float Clumps = 0;     // 0: evenly; 1: in groups with bare ground between
    bool Upright = true;  // or as the ground leans
    bool Objects = false;
    std::string Tag;  // of these objects
    FIELDS(Shape, Density, Scale, Slope, Height, Spot, Distance, Clumps, Upright, Objects, Tag)
};

struct TerrainRecipe {
    float Size = 400;  // of a side; the middle is at the object
    float Step = 2;    // between two samples, about
    unsigned Seed = 1;
    std::vector<GroundLayer> Layers;
    std::vector<GroundSpot> Spots;
    std::vector<GroundPath> Paths;
    GroundEdge Edge;
    MEMBER_ENUM(Underfoot, Ripples, Cracks, Pebbles, Litter)
    Underfoot Floor = Underfoot::Ripples;  // what one sees of it from near
    float Outskirts = 600;                 // how far simpler ground goes on beyond the edge, only to be seen
    Color Sand{0.81f, 0.60f, 0.40f}, Dust{0.71f, 0.46f, 0.29f}, Rock{0.66f, 0.38f, 0.25f}, Strata{0.80f, 0.55f, 0.36f};
    Color Grass{0.72f, 0.63f, 0.38f};
    float GrassDensity = 0.6f, StoneDensity = 0.15f;  // on a square metre, where they grow and lie
    std::vector<GroundRule> Strewn;
    FIELDS(Size, Step, Seed, Layers, Spots, Paths, Edge, Floor, Outskirts, Sand, Dust, Rock, Strata, Grass,
           GrassDensity, StoneDensity, Strewn)
};

}  // namespace engine
