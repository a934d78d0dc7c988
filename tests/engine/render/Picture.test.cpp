// The gallery: build/pictures shows what the renderer can do. Look at it after a change.

#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Particles.h"
#include "engine/render/Terrain.h"
#include "engine/render/Texture.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"
#include "tests/support/Desert.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// From behind the raft towards the sun or moon.
void LookInto(Desert& desert, const Light& light, float aside, float height) {
    // Turns the way to the light into a level direction, with the eye 30 behind the origin and its
    // goal 10 beyond it. A light straight overhead would leave no length to normalise. As aside
    // moves only the eye, the view then runs at a slant past the middle.
    Vector3 way = -light.GetTransform().Forward();
    way = Vector3{way.x, 0, way.z}.Normalized();
    desert.Look(way * -30 + Vector3{aside, 2.5f, 0}, way * 10 + Vector3{0, height, 0});
}

// The mean of the green channel, from 0 to 1. It reads the picture Graphics holds at the moment,
// so call it after the desert.Picture whose view is meant.
float Brightness(Desert& desert) {
    const auto picture = desert.world->Get<Graphics>().Picture();
    double sum = 0;
    for (const Color32 pixel : picture->Pixels()) sum += pixel.g;
    return static_cast<float>(sum / static_cast<double>(picture->Pixels().size()) / 255);
}

}  // namespace

TEST(Picture, OfADesertThroughTheDay) {
    Desert desert;
    desert.world->Get<Graphics>().SetQuality(4);
    desert.Picture("afternoon");
    desert.SetHour(9);
    desert.Look({-4, 2, -19}, {-2, 3, -6});
    desert.Picture("morning");
    // Kept in a variable because the next view replaces the picture it is measured from.
    const float morning = Brightness(desert);
    desert.SetHour(17.4f);
    LookInto(desert, *desert.sun, 8, 7);
    desert.Picture("sunset");
    const float sunset = Brightness(desert);
    desert.SetHour(0);
    LookInto(desert, *desert.moon, -9, 15);
    desert.Picture("night");
    // Demands a clear gap, not just an order: with a sunset of 0.3 the morning has to exceed 0.36.
    EXPECT_GT(morning, sunset * 1.2f);
    EXPECT_GT(sunset, Brightness(desert) * 1.2f);
    desert.SetHour(14.5f);
    desert.Look({-20, 60, -60}, {0, 2, 10});
    desert.Picture("above");
    desert.Look({-16, 6, -17}, {2, 3, 2});
    desert.SetRain(true);
    desert.Picture("rain");
}

TEST(Picture, OfAllMaterials) {
    Desert desert;
    desert.raft->SetActive(false);
    desert.SetHour(15);
    // Stands a shape on the ground at x, with z = 0, and returns one of its renderers. The shape
    // has to bring a MeshRenderer, since the result is dereferenced.
    auto put = [&](const char* shape, float x) -> MeshRenderer& {
        SceneObject& object = desert.world->Make(shape);
        Shape::Get(shape)->PutOn(object);
        object.GetTransform().SetPosition({x, desert.terrain->HeightAt({x, 0, 0}), 0});
        return *object.GetBelow<MeshRenderer>();
    };
    // Makes a rectangle from one corner and two edges. The normal is up x across, so swapping the
    // edges turns it round: up (0, 3, 0) and across (3, 0, 0) give (0, 0, -1), towards the eye at
    // z = -6.
    auto flat = [&](const char* shader, Vector3 at, Vector3 across, Vector3 up) -> Material& {
        MeshData data;
        const Vector3 normal = Cross(up, across).Normalized();
        data.Vertices = {{at, normal, {}, {0, 0}},
                         {at + up, normal, {}, {0, 1}},
                         {at + up + across, normal, {}, {1, 1}},
                         {at + across, normal, {}, {1, 0}}};
        data.Indices = {0, 1, 2, 0, 2, 3};
        auto& renderer = desert.world->Make(shader).Add<MeshRenderer>();
        renderer.SetMesh(std::make_shared<Mesh>(std::move(data)));
        renderer.SetMaterial(std::make_shared<Material>(shader));
        return *renderer.SharedMaterial();
    };
    put("Parts/Crate", -4).OwnMaterial().SetFloat("_Opacity", 0.4f);
    put("Props/Barrel", -2.4f).OwnMaterial().SetColor("_FresnelColor", {1, 0.3f, 0.1f, 1});
    MeshRenderer& preview = put("Parts/Crate", -0.8f);
    auto slots = preview.Materials();
    // One slot more than the mesh has parts: the last material is laid over the whole crate as a
    // tint, while the crate's own materials stay in place.
    slots.resize(preview.Mesh()->PartCount() + 1);
    slots.back() = std::make_shared<Material>();
    slots.back()->SetColor({0.3f, 1, 0.4f, 0.55f});
    preview.SetMaterials(slots);
    MeshRenderer& marked = put("Props/Chest", 0.8f);
    auto& outline = marked.Object().AddChild("Outline").Add<MeshRenderer>();
    outline.SetMesh(marked.Mesh());
    outline.SetMaterial(std::make_shared<Material>("Outline"));
    put("Props/Jug", 2.4f).OwnMaterial().SetColor("_EmissionColor", {0.8f, 0.35f, 0.1f});
    const float ground = desert.terrain->HeightAt({0, 0, 4});
    Material& lines = flat("Lines", {4, ground, 3}, {3, 0, 0}, {0, 3, 0});
    // Fills _P1 to _P5 with 0.2, 0.4, 0.6, 0.8 and 1.
    for (int i = 1; i <= 5; ++i) lines.SetFloat("_P" + std::to_string(i), static_cast<float>(i) * 0.2f);
    flat("Water", {-30, ground + 0.5f, 5}, {60, 0, 0}, {0, 0, 40});
    flat("Clouds", {-600, ground + 140, -600}, {1200, 0, 0}, {0, 0, 1200});
    ParticleEffect chips;
    chips.Burst = 45, chips.Rate = 0, chips.Loop = false, chips.Shape = "Resources/Branches";
    chips.Speed = {2, 5}, chips.Spread = 50, chips.Gravity = 9.81f, chips.Size = {0.08f, 0.3f}, chips.Spin = {200, 700};
    // Made inactive, so that effect and position are set before the single burst goes off on
    // activation.
    SceneObject& chopped = desert.world->Make("Chips", false);
    chopped.Add<Particles>().SetEffect(chips);
    chopped.GetTransform().SetPosition({4, ground + 1, -1});
    chopped.SetActive(true);
    // Catches the chips in flight: at speeds of 2 to 5 they have gone about 0.7 to 1.75 by now,
    // less what gravity bends.
    desert.world.Seconds(0.35);
    desert.Look({0, 2.4f, -6}, {0, 1, 2});
    desert.Picture("materials");
    EXPECT_GT(Brightness(desert), 0.3f);
}
