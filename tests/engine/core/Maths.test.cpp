#include "engine/core/Maths.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Maths, YawIsClockwiseFromAboveAndAPositivePitchLooksDown) {
    const Vector3 turned = Quaternion::Euler(0, 90, 0) * Vector3{2, 0, 3};
    EXPECT_TRUE(About(Vector3{3, 0, -2}, turned)) << ToJson(turned);
    EXPECT_LT((Quaternion::Euler(30, 0, 0) * Vector3::Forward()).y, 0);
    EXPECT_GT((Quaternion::About(-Vector3::Right(), 30) * Vector3::Forward()).y, 0);
    EXPECT_EQ(90, SignedAngle(Vector3::Forward(), Vector3::Right(), Vector3::Up()));
    EXPECT_EQ(180, SignedAngle(Vector3::Forward(), -Vector3::Forward(), Vector3::Up()));
}

// What was built is found again by its angle.
TEST(Maths, AnglesReadBackAsTheyWereSet) {
    for (int yaw = 0; yaw < 360; ++yaw) {
        const Vector3 set{0, static_cast<float>(yaw), 0};
        EXPECT_TRUE(About(set, Quaternion::Euler(set).EulerAngles())) << yaw;
    }
    EXPECT_EQ(R"({"x":90,"y":20,"z":0})", ToJson(Quaternion::Euler(90, 30, 10).EulerAngles()));
    EXPECT_EQ(R"({"x":0,"y":0,"z":0})", ToJson(Quaternion::Euler(0, -1e-6f, 0).EulerAngles()));
}

TEST(Maths, TurningKeepsTheLengthOfShortVectorsToo) {
    for (const float length : {0.0002f, 1.f, 5000.f}) {
        const Vector3 from = Vector3::Forward() * length, to = Vector3::Right() * length;
        const Vector3 turned = RotateTowards(from, to, 0.5f);
        EXPECT_NEAR(1, turned.Length() / length, 1e-5f);
        EXPECT_NEAR(0.5f, Angle(from, turned) * ToRadians, 1e-5f);
        EXPECT_NEAR(0, Angle(Quaternion::FromTo(from, to) * from, to), 1e-4f);
    }
    // The last bit of a way is turned, too, and nothing turns towards no direction.
    EXPECT_EQ(Vector3::Forward(), RotateTowards({1e-4f, 0, 1}, Vector3::Forward(), 0.1f).Normalized());
    EXPECT_EQ(Vector3::Forward(), RotateTowards(Vector3::Forward(), {}, 1));
}
