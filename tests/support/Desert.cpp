/*
 * Builds a scene of dunes, a loaded raft, lights and rain, then lets a caller set the hour, the
 * rain and the viewpoint and take a picture. The constructor makes the parts from fixed numbers,
 * so that pictures and measurements can be compared between runs. SetHour and SetRain both write
 * the sun's strength, the fog and the ambient light, so the later call wins: rain goes after the
 * hour. Look needs the terrain's heights and carries the rain along with the eye.
 */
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
#include "engine/shapes/Workshop.h"

#include <filesystem>

namespace engine {
namespace {

// Keys rise by their first number, and there must be at least one. For the sun at a height of
// 0.38, between the keys 0.25 and 0.6, the fraction is 0.13 / 0.35, about 0.37. Above the last key
// its colour stays.
Color Blend(const std::vector<std::pair<float, Color>>& keys, float at) {
    for (std::size_t i = 1; i < keys.size(); ++i)
        if (at <= keys[i].first)
            return Lerp(keys[i - 1].second, keys[i].second,
                        (at - keys[i - 1].first) / (keys[i].first - keys[i - 1].first));
    return keys.back().second;
}

}  // namespace

Desert::Desert() {
    workshop::Use("content", "build/cache");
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

    // Made asleep and woken after SetRecipe, so that the terrain doesn't start without its recipe.
    SceneObject& ground = world->Make("Ground", false);
    terrain = &ground.Add<Terrain>();
    TerrainRecipe recipe;
    recipe.Seed = 4;
    recipe.Layers = {{.Kind = GroundLayer::Form::Hills, .Height = 9, .Length = 170},
                     {.Kind = GroundLayer::Form::Dunes, .Height = 5, .Length = 46, .Turn = 35},
                     {.Kind = GroundLayer::Form::Mesas, .Height = 42, .Length = 210, .Amount = 0.36f}};
    // The outermost deck pieces are centred at 9 and 7, which is 11.4 from the middle and within
    // the radius of 15.
    recipe.Spots = {{.Name = "Raft", .At = {0, 0}, .Radius = 15, .Fade = 25, .Height = 1}};
    recipe.Strewn = {{.Shape = "Land/Boulder",
                      .Density = 0.0015f,
                      .Scale = {0.6f, 2.2f},
                      .Clumps = 0.7f,
                      .Upright = false,
                      .Objects = true}};
    terrain->SetRecipe(std::move(recipe));
    ground.SetActive(true);

    raft = &world->Make("Raft");
    int pieces = 0;
    auto put = [&](const char* name, Vector3 at, float turn = 0) {
        SceneObject& piece = raft->AddChild(name);
        piece.GetTransform().SetLocalPosition(at);
        piece.GetTransform().SetLocalEulerAngles({0, turn, 0});
        Shape::Get(name)->PutOn(piece);
        ++pieces;
    };
    // Ten columns and eight rows, two apart: piece 79 lies at x = 9, z = 7.
    for (int i = 0; i < 80; ++i)
        put("Raft/Deck", {static_cast<float>(i % 10) * 2 - 9, 0, static_cast<float>(i / 10) * 2 - 7});
    for (int i = 0; i < 10; ++i)
        for (const float side : {-1.f, 1.f}) {
            put("Raft/Rail", {static_cast<float>(i) * 2 - 9, 0, side * 7.9f});
            if (i < 8) put("Raft/Rail", {side * 9.9f, 0, static_cast<float>(i) * 2 - 7}, 90);
        }
    for (int i = 0; i < 3; ++i) {
        put("Raft/Wall", {static_cast<float>(i) * 2 + 3, 0, 6});
        put("Raft/Wall", {static_cast<float>(i) * 2 + 3, 0, 2});
        put("Raft/Awning", {static_cast<float>(i) * 2.3f - 8, 0, 5});
    }
    for (const float z : {3.f, 5.f}) put("Raft/Wall", {8, 0, z}, 90);
    put("Raft/Ropes", {0, 0, 0});
    put("Raft/Balloon", {0, 6.5f, 0});
    put("Raft/Burner", {0, 0, 0});
    put("Raft/Lookout", {-7, 0, -5.5f});
    put("Raft/Screw", {9.8f, 0, 0}, 90);
    const char* props[] = {"Parts/Crate", "Props/Barrel", "Props/Chest", "Props/Sack", "Props/Jug"};
    // i comes from pieces, so a place left out near the burner must count too, or the loop would
    // stay at it for ever. The remainders scatter the things, yet alike at each run: the count
    // stands at 132 when the loop begins, which gives x = 9 / 67 * 17 - 8.5, about -6.2, and z
    // about 3.8, and a jug is put there.
    while (pieces < 300) {
        const int i = pieces;
        const float x = static_cast<float>(i * 29 % 67) / 67 * 17 - 8.5f,
                    z = static_cast<float>(i * 37 % 71) / 71 * 13 - 6.5f;
        if (std::max(std::abs(x), std::abs(z)) > 2.5f)
            put(props[i * 7 % 5], {x, 0, z}, static_cast<float>(i * 41));
        else
            ++pieces;
    }
    raft->GetTransform().SetPosition({0, 1.7f, 0});
    SceneObject& lantern = raft->AddChild("Lamp");
    lantern.GetTransform().SetLocalPosition({-4, 1.6f, -5});
    lamp = &lantern.Add<Light>();
    lamp->SetColor({1, 0.66f, 0.32f});
    lamp->SetRange(13);
    marker = &world->Make("Marker");
    marker->GetTransform().SetPosition({-5, terrain->HeightAt({-5, 0, -9}), -9});
    auto& stick = marker->Add<SpriteRenderer>();
    auto sprite = Sprite::Whole(std::make_shared<Texture>(1, 1), "Stick");
    // The pivot lies at the lower edge, so the stick, 3 high, stands on the ground, and the words
    // at 3.3 hang just above it.
    sprite->Pivot = {0.5f, 0};
    stick.SetSprite(sprite);
    stick.SetSize({0.035f, 3});
    stick.SetColor({0.98f, 0.9f, 0.7f});
    SceneObject& words = marker->AddChild("Words");
    words.GetTransform().SetLocalPosition({0, 3.3f, 0});
    words.Add<Text3D>().SetText("Old well");
    words.Get<Text3D>()->SetSize(0.5f);

    for (int i = 0; i < 2; ++i) {
        // Asleep until SetRain. The second cloud is smaller and closer packed: 1870 drops for 11 *
        // 8 * 11 = 968 against 3400 for 10368, about six times as dense.
        SceneObject& cloud = world->Make("Rain", false);
        ParticleEffect drops;
        drops.Rate = i ? 1870 : 3400;
        drops.Life = {0.7f, 0.8f};
        drops.Area = i ? Vector3{11, 8, 11} : Vector3{24, 18, 24};
        drops.Ahead = i ? 2.5f : 5;
        drops.Direction = {0.06f, -1, 0.02f};
        drops.Speed = {20, 24};
        drops.Size = {0.012f, 0.02f};
        drops.Stretch = 0.03f;
        drops.ColorOverLife = {{0.9f, 0.94f, 1, 0.6f}};
        cloud.Add<Particles>().SetEffect(drops);
        rain.push_back(&cloud);
    }
    SetHour(16.5f);
    Look({-16, 6, -17}, {2, 3, 2});
}

void Desert::SetHour(float hour) {
    const float day = hour / 24;
    // A sine over the day: 0 at 6, 1 at noon, 0 at 18 and -1 at midnight; 16.5 gives 0.38.
    const float height = std::sin((day - 0.25f) * 2 * Pi);
    sun->GetTransform().SetEulerAngles({(day - 0.25f) * 360, 40, 0});
    sun->SetColor(
        Blend({{0, {1, 0.48f, 0.24f}}, {0.25f, {1, 0.77f, 0.52f}}, {0.6f, {1, 0.93f, 0.82f}}, {1, {1, 0.96f, 0.88f}}},
              height));
    // Full from a height of 0.14 and dark below -0.06, so the sun still glows a little after it
    // has set.
    sun->SetIntensity(std::clamp(height * 5 + 0.3f, 0.f, 1.f));
    moon->SetIntensity(std::clamp(-height * 2, 0.f, 0.22f));
    // A bool serves as the strength: 1 while the height is below 0.1, otherwise 0.
    lamp->SetIntensity(height < 0.1f);
    Sky& sky = world->Get<Sky>();
    sky.SetAmbient(Blend({{-0.25f, {0.20f, 0.28f, 0.47f}},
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
    // Stopping just puts the drops to sleep; sun, fog and ambient light come back with the next
    // SetHour.
    if (!falls) return;
    sun->SetIntensity(0.28f);
    world->Get<Sky>().SetFogColor({0.42f, 0.43f, 0.45f});
    world->Get<Sky>().SetAmbient({0.5f, 0.53f, 0.58f});
    world->Get<Sky>().Material()->SetFloat("_Clouds", 1);
    // A drop lives 0.8 seconds at most, so after one second the air is full of them.
    world.Seconds(1);
}

void Desert::Look(Vector3 from, Vector3 at) {
    // from and at are copies, so the caller's points stay as they are; both get the ground's
    // height at their own place.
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
