#pragma once
#include "engine/physics/Colliders.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementController.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/framework/controls/JoysPlayer.h"
#include "tests/support/Story.h"

// The player on a wide floor high in the air, far from his raft.
struct Yard {
    static constexpr float Height = 500, Eyes = Height + 0.9f;

    explicit Yard(bool onRaft = false, int frameRate = 60) : game({.Scene = "Game", .FrameRate = frameRate}) {
        engine::SceneObject& floor = Box("Floor", {300, Height - 0.5f, 300}, {200, 1, 200});
        floor.SetTag("Stone");
        if (!onRaft) Put({300, Eyes, 300});
        game.Seconds(2.5);  // until falls count
    }

    engine::SceneObject& Box(const char* name, engine::Vector3 at, engine::Vector3 size) {
        engine::SceneObject& box = game.GetWorld().Make(name);
        box.GetTransform().SetPosition(at);
        box.Add<engine::BoxCollider>().SetSize(size);
        return box;
    }
    void Put(engine::Vector3 at) { game.Get<actions::MovementController>().SetPosition(at); }
    actions::Movement& Body() { return *game.GetWorld().Find<actions::Movement>(); }
    engine::Vector3 Place() { return Body().Position(); }

    void Push(engine::Vector2 stick) {
        auto thumb = game.Finger(0);
        thumb.Down(engine::Vector2{200, 200});
        game.Frames(1);
        thumb.MoveBy(stick * 84);
        game.Frames(1);
    }
    void LetGo() { game.Finger(0).Up(), game.Frames(2); }

    AfterStory game;
};
