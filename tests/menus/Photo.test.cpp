#include "engine/render/Texture.h"
#include "game/menus/photo/CameraManager.h"
#include "game/menus/photo/Joystick.h"

#include <gtest/gtest.h>

using namespace menus;
using engine::Color;

TEST(Photo, TheCameraStaysAboveTheGround) {
    photo::Joystick joystick;
    photo::CameraData camera;
    photo::SphereMove move(joystick, camera);
    joystick.UpDown.Set(-40);
    EXPECT_EQ(2, camera.Pitch);
    joystick.Pitch.Set(0);
    EXPECT_EQ(-6, camera.Shoulder) << "a pad at rest tells 0";
    joystick.Pitch.Set(0.1f);
    EXPECT_EQ(-3, camera.Shoulder);
    EXPECT_EQ(8, camera.Pitch);
    joystick.Pitch.Set(5);
    EXPECT_EQ(-1, camera.Shoulder);
    EXPECT_EQ(14, camera.Pitch);
    joystick.UpDown.Set(100), joystick.Sideways.Set(30), joystick.Yaw.Set(5), joystick.Roll.Set(5);
    EXPECT_EQ(90, camera.Pitch);
    EXPECT_EQ(-30, camera.Yaw);
}

TEST(Photo, TheWatermarkLiesInTheCornerWhereItsMaskIsLight) {
    auto black = [](int width, int height) {
        return engine::Texture(width, height, std::vector<engine::Color32>(width * height, Color::Black()));
    };
    const engine::Texture mark(2, 2), wide = black(4, 2);  // a new one is white
    engine::Texture mask = black(2, 2);
    mask.SetPixel(0, 0, Color::White()), mask.SetPixel(1, 1, Color{0.1f, 0, 0, 1});
    auto marked = [&](int width, int height, const engine::Texture& by) {
        engine::Texture image = black(width, height);
        CameraManager::AddWaterMark(image, mark, by);
        std::string drawn;
        for (int y = height - 1; y >= 0; --y, drawn += '/')
            for (int x = 0; x < width; ++x) drawn += image.Pixel(x, y).r > 0.5f ? 'x' : '.';
        return drawn;
    };
    EXPECT_EQ("...x/..x./..../", marked(4, 3, mask));
    EXPECT_EQ("x/", marked(1, 1, mask)) << "a larger one is cut";
    EXPECT_EQ("..../..../", marked(4, 2, wide)) << "it must fit its mask";
}
