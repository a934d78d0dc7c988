#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Sky.h"
#include "engine/render/Texture.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <filesystem>

using namespace engine;

namespace {

std::shared_ptr<Mesh> Box(Color32 color) {
    MeshData data;
    for (int axis = 0; axis < 3; ++axis)
        for (float side : {-1.f, 1.f}) {
            auto at = [&](float u, float v) {
                float p[3];
                p[axis] = side, p[(axis + 1) % 3] = u * side, p[(axis + 2) % 3] = v;
                return Vector3{p[0], p[1], p[2]} * 0.5f;
            };
            const auto base = static_cast<std::uint32_t>(data.Vertices.size());
            float n[3] = {};
            n[axis] = side;
            for (auto [u, v] : {std::pair{-1.f, -1.f}, {1.f, -1.f}, {1.f, 1.f}, {-1.f, 1.f}})
                data.Vertices.push_back({at(u, v), {n[0], n[1], n[2]}, color, {}});
            for (std::uint32_t i : {0, 1, 2, 0, 2, 3}) data.Indices.push_back(base + i);
        }
    return std::make_shared<Mesh>(std::move(data));
}

}  // namespace

TEST(Picture, First) {
    TestWorld world;
    SceneObject& eye = world->Make("Eye");
    eye.SetTag("MainCamera");
    eye.Add<Camera>();
    eye.GetTransform().SetPosition({0, 3, -8});
    eye.GetTransform().SetEulerAngles({10, 0, 0});
    SceneObject& sun = world->Make("Sun");
    Light& light = sun.Add<Light>();
    light.SetKind(Light::Kind::Sun);
    light.SetShadows(true);
    light.SetColor({1, 0.93f, 0.8f});
    sun.GetTransform().SetEulerAngles({25, 50, 0});
    auto material = std::make_shared<Material>();
    auto add = [&](Vector3 at, Vector3 scale, Color32 color) {
        SceneObject& object = world->Make("Box");
        MeshRenderer& renderer = object.Add<MeshRenderer>();
        renderer.SetMesh(Box(color));
        renderer.SetMaterial(material);
        object.GetTransform().SetPosition(at);
        object.GetTransform().SetLocalScale(scale);
    };
    add({0, -0.5f, 0}, {400, 1, 400}, {214, 178, 130});
    add({0, 1, 0}, {1, 2, 1}, {181, 84, 46});
    add({2, 0.5f, 1}, {1, 1, 1}, {205, 190, 160});
    add({-3, 2, 6}, {2, 4, 2}, {90, 150, 170});
    world.Frame();
    std::filesystem::create_directories("build/pictures");
    EXPECT_TRUE(world->Get<Graphics>().Screenshot("build/pictures/first.png"));
}
