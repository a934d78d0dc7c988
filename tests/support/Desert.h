#pragma once
// A small place to look at and to measure: dunes and mesas, a raft of 300 pieces, a sun that can be turned.

#include "tests/support/TestWorld.h"

namespace engine {

class Light;
class Terrain;

struct Desert {
    Desert();

    // The hour of the day, 0 to 24: turns the sun and colours light, sky and fog.
    void SetHour(float hour);
    void SetRain(bool falls);
    // Looks from a point at another, heights above the ground.
    void Look(Vector3 from, Vector3 at);
    void Picture(const char* name);  // build/pictures/NAME.png

    TestWorld world;
    SceneObject *eye = nullptr, *raft = nullptr, *marker = nullptr;
    std::vector<SceneObject*> rain;
    Light *sun = nullptr, *moon = nullptr, *lamp = nullptr;
    Terrain* terrain = nullptr;
};

}  // namespace engine
