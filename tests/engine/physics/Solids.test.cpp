/*
 * Checks the plain geometry of rounds, blocks and faces by setting one way of asking against
 * another. Random shapes are swept along a way, and the result is compared with overlaps tried at
 * small steps along it. Rays are compared with sweeps of a very thin ball. A last test fixes by
 * hand where touching ends and overlapping begins.
 */
#include "engine/physics/Solids.h"

#include <gtest/gtest.h>

#include <random>

using namespace engine;
using namespace engine::solids;

namespace {

// Starts from a fixed seed, so a failing round number comes up again in the next run.
struct Dice {
    std::mt19937 random{7};
    float Real(float from, float to) { return std::uniform_real_distribution<float>(from, to)(random); }
    // Braces draw x, y and z in this order, which the arguments of a plain call wouldn't promise.
    Vector3 Point(float reach) { return {Real(-reach, reach), Real(-reach, reach), Real(-reach, reach)}; }
};

template <class T>
T Make(Dice& dice, Vector3 at);
template <>
Round Make(Dice& dice, Vector3 at) {
    // Two ends and a radius. In four of ten cases both ends are the same, which makes it a ball.
    return {at, dice.Real(0, 1) < 0.4f ? at : at + dice.Point(1.5f), dice.Real(0.1f, 0.8f)};
}
template <>
Block Make(Dice& dice, Vector3 at) {
    // Three of ten blocks stay unturned, so that parallel edges and faces come up as well. The
    // last three numbers are half sizes.
    const Quaternion turn = dice.Real(0, 1) < 0.3f ? Quaternion() : Quaternion::Euler(dice.Point(180));
    return {at,
            {turn * Vector3::Right(), turn * Vector3::Up(), turn * Vector3::Forward()},
            {dice.Real(0.05f, 1), dice.Real(0.05f, 1), dice.Real(0.05f, 1)}};
}
template <>
Face Make(Dice& dice, Vector3 at) {
    return {at, at + dice.Point(1.5f), at + dice.Point(1.5f)};
}

// Whatever meets on its way doesn't overlap just before, touches there, and overlaps soon after, unless it only grazes.
template <class A, class B>
void SweepsAgreeWithOverlaps(const char* kinds) {
    Dice dice;
    int hits = 0, entered = 0, missedOverlaps = 0;
    for (int i = 0; i < 4000; ++i) {
        const A moving = Make<A>(dice, dice.Point(4));
        B still = Make<B>(dice, {});
        // Aims near the other's middle rather than at it, by up to 1 on each axis, so that edges,
        // corners and misses occur too.
        const Way way{(still.Center() + dice.Point(1) - moving.Center()).Normalized(), 12};
        // Swapping two corners turns the normal round, so the face always looks towards what
        // comes.
        if constexpr (std::is_same_v<B, Face>)
            if (Dot(still.Normal(), way.Direction) > 0) std::swap(still.B, still.C);
        if (Overlap(moving, still)) {
            const auto inside = Sweep(moving, way, still);
            EXPECT_TRUE(inside && inside->Inside) << kinds << i;
            continue;
        }
        const auto touch = Sweep(moving, way, still);
        EXPECT_FALSE(touch && touch->Inside) << kinds << i;
        // The first place, in steps of 0.05, where the two overlap, or -1 for none. The true start
        // may lie up to a step earlier, so the touch must not come later than this.
        float first = -1;
        for (float at = 0; at < 12 && first < 0; at += 0.05f)
            if (Overlap(Moved(moving, way.Direction * at), still)) first = at;
        if (!touch) {
            // An overlap on a way that the sweep called free is an error. The count must stay 0.
            missedOverlaps += first >= 0;
            continue;
        }
        ++hits;
        // A touch without an overlap found is a graze, or one so short that it fits between two
        // steps. Up to a tenth of the hits may be such.
        entered += first >= 0;
        if (first >= 0) {
            EXPECT_LT(touch->Distance, first + 0.001f) << kinds << i;
        }
        EXPECT_FALSE(Overlap(Moved(moving, way.Direction * (touch->Distance - 0.001f)), still)) << kinds << i;
        // At the touch, the point must lie on both shapes, within 1.5 centimetres.
        const A there = Moved(moving, way.Direction * touch->Distance);
        EXPECT_LT(Distance(Closest(there, touch->Point), touch->Point), 0.015f) << kinds << i;
        EXPECT_LT(Distance(Closest(still, touch->Point), touch->Point), 0.015f) << kinds << i;
        EXPECT_LT(Dot(touch->Normal, way.Direction), 0) << kinds << i;
        EXPECT_NEAR(touch->Normal.Length(), 1, 1e-4f) << kinds << i;
    }
    // Without enough hits the checks above would pass without having tested much.
    EXPECT_GT(hits, 1000) << kinds;
    EXPECT_GT(entered, hits * 9 / 10) << kinds;
    EXPECT_EQ(missedOverlaps, 0) << kinds;
}

}  // namespace

TEST(Solids, SweepsOfAllPairsStopWhereOverlapsBegin) {
    SweepsAgreeWithOverlaps<Round, Round>("round, round ");
    SweepsAgreeWithOverlaps<Round, Block>("round, block ");
    SweepsAgreeWithOverlaps<Round, Face>("round, face ");
    SweepsAgreeWithOverlaps<Block, Round>("block, round ");
    SweepsAgreeWithOverlaps<Block, Block>("block, block ");
    SweepsAgreeWithOverlaps<Block, Face>("block, face ");
}

TEST(Solids, RaysAgreeWithThinSweeps) {
    Dice dice;
    const auto check = [&](const auto& solid) {
        const Way way{(solid.Center() + dice.Point(1)).Normalized(), 12};
        // The thin ball starts at the origin like the ray, and its radius of 0.0001 is far below
        // the 0.01 allowed between them.
        const auto ray = Cast(way, solid), thin = Sweep(Round{{}, {}, 0.0001f}, way, solid);
        // A miss by either isn't compared. It is left out of the count, which has to pass 2500 of
        // 9000 solids.
        if (!ray || !thin) return 0;
        EXPECT_NEAR(ray->Distance, thin->Distance, 0.01f);
        EXPECT_LT(Distance(ray->Point, thin->Point), 0.01f);
        return 1;
    };
    int both = 0;
    for (int i = 0; i < 3000; ++i)
        both += check(Make<Round>(dice, dice.Point(4))) + check(Make<Block>(dice, dice.Point(4))) +
                check(Make<Face>(dice, dice.Point(4)));
    EXPECT_GT(both, 2500);
}

TEST(Solids, TouchingIsNotOverlapping) {
    // Half sizes again: 0.5 around -0.5 puts the top at 0.
    const Block floor{{0, -0.5f, 0}, {Vector3::Right(), Vector3::Up(), Vector3::Forward()}, {5, 0.5f, 5}};
    const auto block = [](float y) {
        // The parameter is the height of the underside, as for the ball below, so it is also the
        // gap to the floor.
        return Block{{0.3f, y + 0.5f, 0}, {Vector3::Right(), Vector3::Up(), Vector3::Forward()}, {0.5f, 0.5f, 0.5f}};
    };
    const auto ball = [](float y) { return Round{{0, y + 0.5f, 0}, {0, y + 0.5f, 0}, 0.5f}; };
    const Face ground{{-9, 0, -9}, {0, 0, 9}, {9, 0, -9}};
    for (const float gap : {0.f, 0.002f}) {
        EXPECT_FALSE(Overlap(block(gap), floor));
        EXPECT_FALSE(Overlap(ball(gap), floor));
        EXPECT_FALSE(Overlap(block(gap), ground));
        EXPECT_FALSE(Overlap(ball(gap), ground));
    }
    EXPECT_TRUE(Overlap(block(-0.002f), floor));
    EXPECT_TRUE(Overlap(ball(-0.002f), floor));
    EXPECT_TRUE(Overlap(block(-0.002f), ground));
    EXPECT_TRUE(Overlap(ball(-0.002f), ground));
    // What lies on the floor slides along it freely.
    EXPECT_FALSE(Sweep(block(0), {Vector3::Right(), 3}, floor));
    EXPECT_FALSE(Sweep(ball(0), {Vector3::Right(), 3}, floor));
    // The same touching block is stopped at once when it moves into the floor instead of along it.
    EXPECT_TRUE(Sweep(block(0), {-Vector3::Up(), 3}, floor));
}
