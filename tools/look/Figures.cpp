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

void ShowFigure(const std::string& name, const std::string& file) {
    const std::size_t slash = name.find('/');
    const std::string kind = name.substr(0, slash);
    const bool one = slash != name.npos;
    const auto motions = Motions::Get(kind);
    if (!motions) return;
    const std::vector<std::string> names = one ? std::vector{name.substr(slash + 1)} : motions->Names();
    const int width = one ? 300 : 150, height = one ? 270 : 132, moments = 8, across = one ? 4 : 16;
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
    auto lookFrom = [&](float yaw) {
        const Vector3 middle = (least + most) * 0.5f;
        eye.SetPosition(middle + Quaternion::Euler(12, motions->Bones().Front() + yaw, 0) *
                                     Vector3{0, 0, -1.6f * (most - least).Length()});
        eye.LookAt(middle);
    };
    if (kind == "Arms") {  // as their owner sees them
        camera.SetFieldOfView(55);
        camera.SetNear(0.05f);
    } else {
        camera.SetFieldOfView(36);
        if (least.y > -0.01f) PutSand(world);
    }
    camera.SetTarget(Texture::Target(width, height));

    std::vector<float> sides{140};
    if (one && kind != "Arms") sides.push_back(90);
    const int pictures = static_cast<int>(names.size() * sides.size()) * moments;
    Texture sheet(width * across, height * ((pictures + across - 1) / across));
    int next = 0;
    for (const std::string& each : names) {
        const auto motion = motions->Find(each);
        if (!motion) return void(std::cout << kind << " has no motion " << each << '\n');
        std::cout << each << ", " << motion->Seconds << " s\n";
        for (const float side : sides) {
            if (kind != "Arms") lookFrom(side);
            for (int moment = 0; moment < moments; ++moment, ++next) {
                Pose pose;
                motion->At(motion->Seconds * static_cast<float>(moment) / static_cast<float>(moments - 1), pose);
                figure.Show(pose);
                camera.RenderNow();
                sheet.CopyFrom(*camera.Target(), 0, 0, width, height, next % across * width,
                               sheet.Height() - (next / across + 1) * height);
            }
        }
    }
    std::filesystem::create_directories(std::filesystem::path(file).parent_path());
    std::ofstream(file, std::ios::binary) << sheet.ToPng();
    std::cout << file << '\n';
}
