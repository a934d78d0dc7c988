#include "tests/support/Desert.h"

#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Sky.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"

#include <filesystem>

namespace engine {
namespace {

// A board with small bevels, darker at its ends.
std::shared_ptr<Mesh> Board(Vector3 size, Color32 color) {
    MeshData data;
    const Vector3 half = size * 0.5f;
    const float bevel = std::min({half.x, half.y, half.z}) * 0.35f;
    for (int axis = 0; axis < 3; ++axis)
        for (const float side : {-1.f, 1.f}) {
            auto point = [&](float u, float v) {
                const float halves[] = {half.x, half.y, half.z};
                float p[3];
                p[axis] = side * halves[axis];
                p[(axis + 1) % 3] = u * side * (halves[(axis + 1) % 3] - bevel);
                p[(axis + 2) % 3] = v * (halves[(axis + 2) % 3] - bevel);
                return Vector3{p[0], p[1], p[2]};
            };
            float n[3] = {};
            n[axis] = side;
            const auto base = static_cast<std::uint32_t>(data.Vertices.size());
            for (auto [u, v] : {std::pair{-1.f, -1.f}, {1.f, -1.f}, {1.f, 1.f}, {-1.f, 1.f}})
                data.Vertices.push_back({point(u, v), {n[0], n[1], n[2]}, color, {}});
            for (const std::uint32_t i : {0, 1, 2, 0, 2, 3}) data.Indices.push_back(base + i);
        }
    // Bevels join the faces: each edge of the box is one quad between two faces.
    const std::size_t faces = data.Vertices.size();
    for (std::size_t i = 0; i < faces; ++i)
        for (std::size_t j = i + 1; j < faces; ++j)
            for (std::size_t k = j + 1; k < faces; ++k) {
                const Vertex a = data.Vertices[i], b = data.Vertices[j], c = data.Vertices[k];
                if (Dot(a.Normal, b.Normal) != 0 || Dot(b.Normal, c.Normal) != 0 || Dot(a.Normal, c.Normal) != 0)
                    continue;
                const float reach = bevel * 1.5f;
                if (Distance(a.Position, b.Position) > reach || Distance(b.Position, c.Position) > reach) continue;
                const auto base = static_cast<std::uint32_t>(data.Vertices.size());
                const bool turned =
                    Dot(Cross(b.Position - a.Position, c.Position - a.Position), a.Normal + b.Normal + c.Normal) < 0;
                for (const Vertex& corner : {a, b, c}) data.Vertices.push_back(corner);
                for (const std::uint32_t corner : {0, turned ? 2 : 1, turned ? 1 : 2})
                    data.Indices.push_back(base + corner);
            }
    for (std::size_t i = 0; i < faces; ++i)
        for (std::size_t j = i + 1; j < faces; ++j) {
            const Vertex a = data.Vertices[i], b = data.Vertices[j];
            if (Dot(a.Normal, b.Normal) != 0 || Distance(a.Position, b.Position) > bevel * 1.5f) continue;
            for (std::size_t k = 0; k < faces; ++k)
                for (std::size_t l = 0; l < faces; ++l) {
                    const Vertex c = data.Vertices[k], d = data.Vertices[l];
                    if (k == i || l == j || c.Normal != a.Normal || d.Normal != b.Normal ||
                        Distance(c.Position, d.Position) > bevel * 1.5f)
                        continue;
                    if (k < i) continue;
                    const Vector3 along = c.Position - a.Position;
                    if (std::abs(Dot(along, b.Normal)) > 1e-4f) continue;
                    const auto base = static_cast<std::uint32_t>(data.Vertices.size());
                    const bool turned =
                        Dot(Cross(b.Position - a.Position, c.Position - a.Position), a.Normal + b.Normal) < 0;
                    for (const Vertex& corner : {a, b, d, c}) data.Vertices.push_back(corner);
                    for (const std::uint32_t corner :
                         {0, turned ? 2 : 1, turned ? 1 : 2, 0, turned ? 3 : 2, turned ? 2 : 3})
                        data.Indices.push_back(base + corner);
                }
        }
    return std::make_shared<Mesh>(std::move(data));
}

Color Blend(const std::vector<std::pair<float, Color>>& keys, float at) {
    for (std::size_t i = 1; i < keys.size(); ++i)
        if (at <= keys[i].first)
            return Lerp(keys[i - 1].second, keys[i].second,
                        (at - keys[i - 1].first) / (keys[i].first - keys[i - 1].first));
    return keys.back().second;
}

}  // namespace

Desert::Desert() {
    eye = &world->Make("Eye");
    eye->SetTag("MainCamera");
    eye->Add<Camera>();
    sun = &world->Make("Sun").Add<Light>();
    sun->SetKind(Light::Kind::Sun);
    sun->SetShadows(true);

    terrain = &world->Make("Ground").Add<Terrain>();
    TerrainRecipe recipe;
    recipe.Seed = 4;
    recipe.Layers = {{.Kind = GroundLayer::Form::Hills, .Height = 9, .Length = 170},
                     {.Kind = GroundLayer::Form::Dunes, .Height = 5, .Length = 46, .Turn = 35},
                     {.Kind = GroundLayer::Form::Mesas, .Height = 42, .Length = 210, .Amount = 0.36f}};
    recipe.Spots = {{.Name = "Raft", .At = {0, 0}, .Radius = 14, .Fade = 22, .Height = 1}};
    terrain->SetRecipe(std::move(recipe));

    raft = &world->Make("Raft");
    auto wood = std::make_shared<Material>();
    const Color32 planks[] = {{150, 106, 70}, {166, 120, 80}, {138, 95, 62}, {158, 116, 84}};
    std::vector<std::shared_ptr<Mesh>> boards;
    for (const Color32& color : planks) boards.push_back(Board({0.31f, 0.09f, 2.4f}, color));
    const auto post = Board({0.16f, 2.4f, 0.16f}, {112, 74, 48}), beam = Board({0.14f, 0.14f, 2.45f}, {124, 84, 54});
    const auto sheet = Board({2.5f, 0.05f, 2.5f}, {196, 178, 140}), crate = Board({0.8f, 0.7f, 0.8f}, {176, 96, 58});
    auto put = [&](const std::shared_ptr<Mesh>& mesh, Vector3 at, Vector3 turn = {}) {
        SceneObject& piece = raft->AddChild("Piece");
        MeshRenderer& renderer = piece.Add<MeshRenderer>();
        renderer.SetMesh(mesh);
        renderer.SetMaterial(wood);
        piece.GetTransform().SetLocalPosition(at);
        piece.GetTransform().SetLocalEulerAngles(turn);
    };
    for (int row = 0; row < 5; ++row)
        for (int i = 0; i < 40; ++i)
            put(boards[static_cast<std::size_t>(i * 7 + row * 3) % 4],
                {static_cast<float>(i) * 0.33f - 6.4f, 0.02f * static_cast<float>((i * 13 + row) % 3),
                 static_cast<float>(row) * 2.45f - 4.9f});
    for (int i = 0; i < 24; ++i) {
        const float along = static_cast<float>(i % 6) * 2.5f - 6.3f, across = i < 12 ? -1.f : 1.f;
        if (i % 12 < 6)
            put(post, {along, 1.2f, across * 6.0f});
        else
            put(beam, {along + 1.25f, 1.15f, across * 6.0f}, {0, 90, 0});
    }
    for (int i = 0; i < 4; ++i) {
        put(post, {3.8f + static_cast<float>(i % 2) * 2.4f, 1.2f, static_cast<float>(i / 2) * 4.8f - 2.4f});
        put(sheet, {5.f, 2.55f - 0.12f * static_cast<float>(i % 2), static_cast<float>(i) * 1.5f - 2.4f}, {0, 0, 4});
    }
    for (int i = 0; i < 68; ++i)
        put(crate,
            {static_cast<float>(i % 17) * 0.2f * static_cast<float>(i % 3) - 5,
             0.4f + 0.7f * static_cast<float>(i % 5 == 0), static_cast<float>(i * 37 % 50) * 0.2f - 5},
            {0, static_cast<float>(i * 41), 0});
    raft->GetTransform().SetPosition({0, 1.4f, 0});
    SetHour(16.5f);
    Look({-13, 5, -14}, {2, 2, 2});
}

void Desert::SetHour(float hour) {
    const float day = hour / 24;
    const float height = std::sin((day - 0.25f) * 2 * Pi);
    sun->GetTransform().SetEulerAngles({(day - 0.25f) * 360, 40, 0});
    sun->SetColor(Blend({{-1, {0.5f, 0.6f, 0.9f}},
                         {0, {1, 0.5f, 0.25f}},
                         {0.25f, {1, 0.78f, 0.55f}},
                         {0.6f, {1, 0.95f, 0.86f}},
                         {1, {1, 0.97f, 0.9f}}},
                        height));
    sun->SetIntensity(std::clamp(height * 5 + 0.1f, 0.f, 1.1f));
    Sky& sky = world->Get<Sky>();
    sky.SetAmbient(Blend({{-0.25f, {0.16f, 0.20f, 0.34f}},
                          {0, {0.42f, 0.42f, 0.55f}},
                          {0.4f, {0.56f, 0.64f, 0.76f}},
                          {1, {0.60f, 0.68f, 0.78f}}},
                         height));
    sky.SetFogColor(Blend({{-0.25f, {0.07f, 0.09f, 0.17f}},
                           {0, {0.66f, 0.46f, 0.40f}},
                           {0.3f, {0.82f, 0.70f, 0.58f}},
                           {1, {0.80f, 0.76f, 0.70f}}},
                          height));
    sky.SetFogEnd(700);
}

void Desert::Look(Vector3 from, Vector3 at) {
    from.y += terrain->HeightAt(from), at.y += terrain->HeightAt(at);
    eye->GetTransform().SetPosition(from);
    eye->GetTransform().LookAt(at);
}

void Desert::Picture(const char* name) {
    world.Frame();
    std::filesystem::create_directories("build/pictures");
    world->Get<Graphics>().Screenshot("build/pictures/" + std::string(name) + ".png");
}

}  // namespace engine
