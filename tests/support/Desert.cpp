#include "tests/support/Desert.h"

#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Particles.h"
#include "engine/render/Sky.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/render/Terrain.h"
#include "engine/render/Text3D.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"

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
    moon = &world->Make("Moon").Add<Light>();
    moon->SetKind(Light::Kind::Sun);
    moon->SetShadows(true);
    moon->SetColor({0.62f, 0.74f, 1});
    moon->GetTransform().SetEulerAngles({38, -60, 0});

    SceneObject& ground = world->Make("Ground", false);
    terrain = &ground.Add<Terrain>();
    TerrainRecipe recipe;
    recipe.Seed = 4;
    recipe.Layers = {{.Kind = GroundLayer::Form::Hills, .Height = 9, .Length = 170},
                     {.Kind = GroundLayer::Form::Dunes, .Height = 5, .Length = 46, .Turn = 35},
                     {.Kind = GroundLayer::Form::Mesas, .Height = 42, .Length = 210, .Amount = 0.36f}};
    recipe.Spots = {{.Name = "Raft", .At = {0, 0}, .Radius = 14, .Fade = 22, .Height = 1}};
    recipe.Strewn = {{.Shape = "Land/Rock",
                      .Density = 0.0015f,
                      .Scale = {0.6f, 2.2f},
                      .Clumps = 0.7f,
                      .Upright = false,
                      .Objects = true}};
    terrain->SetRecipe(std::move(recipe));
    ground.SetActive(true);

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
    auto shape = [&](const char* name, Vector3 at, float turn) {
        SceneObject& piece = raft->AddChild(name);
        piece.GetTransform().SetLocalPosition(at);
        piece.GetTransform().SetLocalEulerAngles({0, turn, 0});
        Shape::Get(name)->PutOn(piece);
    };
    shape("Raft/Balloon", {0, 5.5f, 0}, 0);
    for (int i = 0; i < 67; ++i) {
        const float along = static_cast<float>(i * 29 % 67) / 67 * 11 - 5.5f, across = i % 2 ? -4.6f : 4.4f;
        shape(i % 5 < 3 ? "Parts/Crate" : "Parts/Barrel",
              {along, 0.05f + 0.8f * static_cast<float>(i % 7 == 0), across + 0.9f * static_cast<float>(i % 3)},
              static_cast<float>(i * 41));
    }
    raft->GetTransform().SetPosition({0, 1.4f, 0});
    SceneObject& lantern = raft->AddChild("Lamp");
    lantern.GetTransform().SetLocalPosition({-1, 1.6f, -2});
    lamp = &lantern.Add<Light>();
    lamp->SetColor({1, 0.66f, 0.32f});
    lamp->SetRange(13);
    marker = &world->Make("Marker");
    marker->GetTransform().SetPosition({-5, terrain->HeightAt({-5, 0, -9}), -9});
    auto& stick = marker->Add<SpriteRenderer>();
    const auto bar = std::make_shared<Texture>(12, 16);
    for (int y = 0; y < 16; ++y)
        for (int x = 0; x < 12; ++x)
            bar->SetPixel(x, y, std::abs(x - 5.5f) < 2 ? Color{0.98f, 0.9f, 0.7f} : Color::Clear());
    auto sprite = Sprite::Whole(bar, "Stick");
    sprite->Pivot = {0.5f, 0};
    stick.SetSprite(sprite);
    stick.SetSize({0.1f, 3});
    SceneObject& words = marker->AddChild("Words");
    words.GetTransform().SetLocalPosition({0, 3.3f, 0});
    words.Add<Text3D>().SetText("Old well");
    words.Get<Text3D>()->SetSize(0.5f);

    for (int i = 0; i < 2; ++i) {
        SceneObject& cloud = world->Make("Rain", false);
        ParticleEffect drops;
        drops.Rate = 6250;
        drops.Life = {0.7f, 0.8f};
        drops.Area = {30, 4, 30};
        drops.Direction = {0.06f, -1, 0.02f};
        drops.Speed = {20, 24};
        drops.Size = {0.012f, 0.02f};
        drops.Stretch = 0.03f;
        drops.ColorOverLife = {{0.85f, 0.9f, 1, 0.35f}};
        cloud.Add<Particles>().SetEffect(drops);
        rain.push_back(&cloud);
    }
    SetHour(16.5f);
    Look({-13, 5, -14}, {2, 2, 2});
}

void Desert::SetHour(float hour) {
    const float day = hour / 24;
    const float height = std::sin((day - 0.25f) * 2 * Pi);
    sun->GetTransform().SetEulerAngles({(day - 0.25f) * 360, 40, 0});
    sun->SetColor(
        Blend({{0, {1, 0.48f, 0.24f}}, {0.25f, {1, 0.77f, 0.52f}}, {0.6f, {1, 0.93f, 0.82f}}, {1, {1, 0.96f, 0.88f}}},
              height));
    sun->SetIntensity(std::clamp(height * 5 + 0.3f, 0.f, 1.f));
    moon->SetIntensity(std::clamp(-height * 2, 0.f, 0.22f));
    lamp->SetIntensity(height < 0.1f);
    Sky& sky = world->Get<Sky>();
    sky.SetAmbient(Blend({{-0.25f, {0.24f, 0.29f, 0.45f}},
                          {0, {0.50f, 0.46f, 0.60f}},
                          {0.3f, {0.60f, 0.59f, 0.72f}},
                          {1, {0.64f, 0.67f, 0.77f}}},
                         height));
    sky.SetFogColor(Blend({{-0.25f, {0.12f, 0.16f, 0.28f}},
                           {0, {0.72f, 0.50f, 0.42f}},
                           {0.3f, {0.84f, 0.71f, 0.58f}},
                           {1, {0.80f, 0.77f, 0.72f}}},
                          height));
    sky.SetFogEnd(700);
}

void Desert::SetRain(bool falls) {
    for (SceneObject* cloud : rain) cloud->SetActive(falls);
    if (!falls) return;
    sun->SetIntensity(0.28f);
    world->Get<Sky>().SetFogColor({0.42f, 0.43f, 0.45f});
    world->Get<Sky>().SetAmbient({0.5f, 0.53f, 0.58f});
    world->Get<Sky>().Material()->SetFloat("_Clouds", 1);
    world.Seconds(1);
}

void Desert::Look(Vector3 from, Vector3 at) {
    from.y += terrain->HeightAt(from), at.y += terrain->HeightAt(at);
    eye->GetTransform().SetPosition(from);
    eye->GetTransform().LookAt(at);
    for (SceneObject* cloud : rain) cloud->GetTransform().SetPosition(from + Vector3{0, 12, 0});
}

void Desert::Picture(const char* name) {
    world.Frame();
    std::filesystem::create_directories("build/pictures");
    world->Get<Graphics>().Screenshot("build/pictures/" + std::string(name) + ".png");
}

}  // namespace engine
