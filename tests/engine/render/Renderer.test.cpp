/*
 * Checks the rules for sharing materials, reading back their properties, and the bounds of
 * renderers. A material is held by shared pointer, so a change reaches each renderer that uses it
 * until one asks for its own. No frame is drawn here: the tests compare pointers, values and boxes
 * only.
 */
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Shader.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// The corners run clockwise as seen from -z, in keeping with the normals.
std::shared_ptr<Mesh> Square() {  // 2 x 2, facing -z
    MeshData data;
    for (const Vector2 at : {Vector2{-1, -1}, {-1, 1}, {1, 1}, {1, -1}})
        data.Vertices.push_back({{at.x, at.y, 0}, {0, 0, -1}});
    data.Indices = {0, 1, 2, 0, 2, 3};
    return std::make_shared<Mesh>(std::move(data));
}

}  // namespace

TEST(Material, SharedOnesChangeForAllAndOwnOnesForOne) {
    TestWorld world;
    const auto shared = std::make_shared<Material>("Lit", "M_Cloth 01");
    auto& a = world->Make("A").Add<MeshRenderer>();
    auto& b = world->Make("B").Add<MeshRenderer>();
    auto& c = world->Make("C").Add<MeshRenderer>();
    for (MeshRenderer* each : {&a, &b}) each->SetMaterial(shared);

    shared->SetFloat("_Opacity", 0.5f);
    // SharedMaterial hands out the slot's material without copying it, so the change made through
    // the other pointer shows here.
    EXPECT_EQ(0.5f, a.SharedMaterial()->Float("_Opacity"));

    // The first call puts a copy into b's slot, with the name and the values set so far. Later
    // calls return that same copy, and the shared one stays white.
    Material& own = b.OwnMaterial();
    own.SetColor({1, 0, 0});
    EXPECT_EQ(&own, &b.OwnMaterial());
    EXPECT_EQ("M_Cloth 01", own.Name());
    EXPECT_EQ(0.5f, own.Float("_Opacity"));
    EXPECT_EQ(Color::White(), shared->Color());

    // Handed on, a copy is shared like any other: its first owner keeps it, others get their own.
    c.SetMaterials(b.Materials());
    EXPECT_EQ(&own, c.SharedMaterial().get());
    EXPECT_NE(&own, &c.OwnMaterial());
    EXPECT_EQ(&own, &b.OwnMaterial());
}

TEST(Material, ReadsBackWhatWasSetElseWhatItsShaderHas) {
    Material material;
    const auto picture = std::make_shared<Texture>(2, 2);
    material.SetTexture("_MainTex", picture);
    material.SetTextureOffset("_MainTex", {0.5f, 0});
    material.SetInt("_Count", 3);
    // Setting a value that is already there must leave the version alone, so that it counts real
    // changes only.
    const unsigned version = material.Version();
    material.SetInt("_Count", 3);
    EXPECT_EQ(version, material.Version());
    EXPECT_EQ(picture, material.Texture("_MainTex"));
    EXPECT_EQ((Vector2{0.5f, 0}), material.TextureOffset("_MainTex"));
    EXPECT_EQ(3, material.Int("_Count"));
    EXPECT_EQ(1, material.Float("_Opacity"));
    EXPECT_EQ((Color{0, 0, 0, 0}), material.Color("_FresnelColor"));  // as the shader has them
    // A block has no shader to ask for defaults, so an unset value reads as 0 where the material
    // above gave 1.
    PropertyBlock block;
    EXPECT_EQ(0, block.Float("_Opacity"));  // though it is drawn with the material's value
}

TEST(Renderer, BoundsFollowTheObjectAndCanBeWritten) {
    TestWorld world;
    SceneObject& object = world->Make("Raft");
    auto& renderer = object.AddChild("Piece").Add<MeshRenderer>();
    renderer.SetMesh(Square());
    object.GetTransform().SetPosition({5, 0, 0});
    // The child itself was not moved: its bounds come from the parent's position, without a frame
    // in between.
    EXPECT_EQ((Vector3{5, 0, 0}), renderer.WorldBounds().Center);
    object.GetTransform().SetLocalScale({2, 2, 2});
    EXPECT_EQ((Vector3{4, 4, 0}), renderer.WorldBounds().Size);
    // Replaces the box taken from the mesh. Its centre (0, 1, 0) is doubled to (0, 2, 0) and moved
    // by 5 to (5, 2, 0).
    renderer.SetLocalBounds({{0, 1, 0}, {1, 1, 1}});
    EXPECT_EQ((Vector3{5, 2, 0}), renderer.WorldBounds().Center);
}

TEST(Renderer, CopiesLookLikeTheOriginal) {
    TestWorld world;
    auto& original = world->Make("Original").Add<MeshRenderer>();
    original.SetMesh(Square());
    original.SetMaterial(std::make_shared<Material>());
    auto& copy = Instantiate(original);
    EXPECT_EQ(original.Mesh(), copy.Mesh());
    // Compares the pointers, so the copy has to share the materials and not own equal ones.
    EXPECT_EQ(original.Materials(), copy.Materials());
    EXPECT_EQ(Vector3(2, 2, 0), copy.WorldBounds().Size);
}
