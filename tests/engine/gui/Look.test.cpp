#include "engine/gui/Canvas.h"
#include "engine/gui/Decoration.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/render/Graphics.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Look, First) {
    TestWorld world;
    SceneObject& canvas = world->Make("Canvas");
    canvas.Add<Canvas>();
    SceneObject& panel = canvas.AddChild("Panel");
    panel.GetRectangle()->SetSize({600, 400});
    panel.Add<Image>().SetColor({0.9f, 0.8f, 0.6f, 1});
    SceneObject& label = panel.AddChild("Label");
    label.GetRectangle()->Fill();
    Text& text = label.Add<Text>();
    text.SetText("Hello <color=#c03010>raft</color>, Привет, Γειά σου\nสวัสดีชาวโลก नमस्ते दुनिया\n你好，世界 こんにちは 안녕하세요 <b>bold</b>\n< 3 & ★ 𓀀");
    text.SetColor({0.2f, 0.15f, 0.1f, 1});
    world.Frame();
    world.Frame();
    EXPECT_TRUE(world->Get<Graphics>().Screenshot("build/pictures/first.png"));
}
