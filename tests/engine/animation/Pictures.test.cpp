// Figures as players see them, on the sand and in the hand: build/pictures/figures-*.png.

#include "engine/animation/Animator.h"
#include "engine/animation/Figure.h"
#include "engine/render/Camera.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"
#include "tests/support/Desert.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Stage : testing::Test {
    Desert desert;

    SceneObject& Put(const char* kind, Vector3 at, float yaw, const char* controller = nullptr) {
        SceneObject& object = desert.world->Make(kind);
        at.y += desert.terrain->HeightAt(at);
        object.GetTransform().SetPlace(at, Quaternion::Euler(0, yaw, 0));
        object.Add<Figure>().SetKind(kind);
        object.Add<Animator>().SetController(controller ? controller : kind);
        object.Get<Animator>()->SetRootMotion(false);
        return object;
    }
};

TEST_F(Stage, PeopleAndBeastsOnTheSand) {
    const Vector3 place{-16, 0, -22};
    Animator& walker = *Put("Human", place + Vector3{0, 0, 0}, 200).Get<Animator>();
    walker.Set("VelY", 4.3f);
    SceneObject& guard = Put("Human", place + Vector3{1.3f, 0, 0.6f}, 215);
    guard.Get<Animator>()->Set("Combat", true);
    guard.Get<Animator>()->Set("ToolID", 1);
    guard.Get<Figure>()->Part("Hat")->SetActive(true);
    guard.Get<Figure>()->Part("Scarf")->SetActive(true);
    guard.Get<Figure>()->SetColor("Shirt", {0.5f, 0.75f, 0.8f, 1});
    Put("Wolf", place + Vector3{-1.6f, 0, 0.4f}, 190).Get<Animator>()->Set("Walk", true);
    Put("Snake", place + Vector3{-0.6f, 0, -1.5f}, 150).Get<Animator>()->Fire("GetUp");
    Put("Monster", place + Vector3{3.6f, 0, 3.5f}, 30).Get<Animator>()->Fire("Detection");
    Put("Shark", place + Vector3{-3.2f, 2.6f, 4}, 160).Get<Animator>()->Set("Fly", true);
    desert.Look(place + Vector3{-1.2f, 1.6f, -6}, place + Vector3{0.4f, 1.1f, 0});
    desert.eye->Get<Camera>()->SetFieldOfView(48);
    desert.world.Seconds(1.35);
    desert.Picture("figures-sand");
}

TEST_F(Stage, TheHandsBeforeTheEyes) {
    desert.Look({-13, 2.2f, -14}, {-4, 2.4f, -4});
    SceneObject& hands = desert.eye->AddChild("Hands");
    hands.Add<Figure>().SetKind("Arms");
    Animator& animator = hands.Add<Animator>();
    animator.SetController("Arms");
    SceneObject& axe = hands.Get<Figure>()->Bone("GripR")->AddChild("Axe");
    Shape::Get("Tools/BigAxe")->PutOn(axe);
    axe.GetTransform().SetLocalEulerAngles({0, -90, 0});
    axe.GetTransform().SetLocalPosition({0, -0.25f, 0});
    animator.Set("Tool", 1);
    desert.world.Seconds(0.5);
    desert.Picture("figures-hands");
    animator.Fire("Attack");
    desert.world.Seconds(0.38);
    desert.Picture("figures-strike");
}

}  // namespace
