#pragma once
#include "engine/core/Life.h"
#include "engine/core/Maths.h"

#include <cstdint>
#include <string>
#include <utility>

namespace engine {

// Handed in, so that a test replays a run by its seed. An empty range gives its lower end.
class Random : public Trackable {
public:
    explicit Random(std::uint64_t seed);

    int Int(int from, int below);         // the upper end is out
    int IntUpTo(int from, int upTo);      // the upper end is in
    float Float(float from, float upTo);  // both ends are in
    float Share() { return Float(0, 1); }
    bool Chance(float share) { return share > 0 && Share() <= share; }
    Vector2 InCircle();  // of radius 1
    Vector3 Direction();
    Quaternion Rotation();   // uniform
    std::string UniqueId();  // 36 lower-case characters: "1b4e28ba-2fa1-41d2-883f-0016d3cca427"

    template <class List>
    auto& Pick(List& list) {  // of a list that isn't empty
        return list[Int(0, static_cast<int>(std::size(list)))];
    }
    template <class List>
    void Shuffle(List& list) {
        for (int i = static_cast<int>(std::size(list)); i > 1; --i) std::swap(list[i - 1], list[Int(0, i)]);
    }

    std::uint64_t Next();  // 64 random bits

private:
    std::uint64_t _state;
};

// The same sequence on every machine and build: for what is stored as its seed.
class SeededRandom {
public:
    explicit SeededRandom(int seed);
    int Next(int from, int below);
    double NextDouble();  // below 1

private:
    Random _random;
};

}  // namespace engine
