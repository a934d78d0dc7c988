#include "Figures.h"

#include "engine/animation/Figure.h"
#include "engine/animation/Motion.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Sky.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

#include <filesystem>
#include <fstream>
#include <iostream>

using namespace engine;

namespace {

constexpr int Width = 150, Height = 132, Columns = 8, Beside = 2;  // motions in a row

void PutSand(World& world) {
    MeshData data;
    for (const auto& [x, z] : {std::pair(-9.f, -9.f), std::pair(-9.f, 9.f), std::pair(9.f, 9.f), std::pair(9.f, -9.f)})
        data.Vertices.push_back({{x, 0, z}, Vector3::Up(), Color32(220, 178, 124), {}});
    data.Indices = {0, 1, 2, 0, 2, 3};
    MeshRenderer& sand = world.Make("Sand").Add<MeshRenderer>();
    sand.SetMesh(std::make_shared<Mesh>(std::move(data)));
    sand.SetMaterial(std::make_shared<Material>());
}

}  // namespace

void ShowFigure(const std::string& kind, const std::string& file) {
    const auto motions = Motions::Get(kind);
    if (!motions) return;
    Clock clock;
    World world(clock);
    Light& sun = world.Make("Sun").Add<Light>();
    sun.SetKind(Light::Kind::Sun);
    sun.SetShadows(true);
    sun.GetTransform().SetEulerAngles({48, motions->Bones().Front() + 95, 0});
    world.Get<Sky>().SetAmbient({0.62f, 0.66f, 0.72f, 1});
    Figure& figure = world.Make(kind).Add<Figure>();
    figure.SetKind(kind);

    Vector3 least = Vector3::One() * 1e3f, most = least * -1;
    for (const Bone& bone : motions->Bones().Bones())
        for (float Vector3::*axis : {&Vector3::x, &Vector3::y, &Vector3::z})
            least.*axis = std::min(least.*axis, bone.At.*axis), most.*axis = std::max(most.*axis, bone.At.*axis);
    Camera& camera = world.Make("Eye").Add<Camera>();
    Transform& eye = camera.GetTransform();
    if (kind == "Arms") {  // as their owner sees them
        camera.SetFieldOfView(55);
        camera.SetNear(0.05f);
    } else {
        const Vector3 middle = (least + most) * 0.5f;
        camera.SetFieldOfView(36);
        eye.SetPosition(middle + Quaternion::Euler(12, motions->Bones().Front() + 140, 0) *
                                     Vector3{0, 0, -1.6f * (most - least).Length()});
        eye.LookAt(middle);
        if (least.y > -0.01f) PutSand(world);
    }
    camera.SetTarget(Texture::Target(Width, Height));

    const std::vector<std::string> names = motions->Names();
    const int rows = (static_cast<int>(names.size()) + Beside - 1) / Beside;
    Texture sheet(Width * Columns * Beside, Height * rows);
    for (int i = 0; i < static_cast<int>(names.size()); ++i) {
        const auto motion = motions->Find(names[i]);
        std::cout << names[i] << ", " << motion->Seconds << " s" << (i % Beside < Beside - 1 ? "; " : "\n");
        for (int column = 0; column < Columns; ++column) {
            Pose pose;
            motion->At(motion->Seconds * static_cast<float>(column) / (Columns - 1), pose);
            figure.Show(pose);
            camera.RenderNow();
            sheet.CopyFrom(*camera.Target(), 0, 0, Width, Height, (i % Beside * Columns + column) * Width,
                           (rows - 1 - i / Beside) * Height);
        }
    }
    std::filesystem::create_directories(std::filesystem::path(file).parent_path());
    std::ofstream(file, std::ios::binary) << sheet.ToPng();
    std::cout << file << '\n';
}
