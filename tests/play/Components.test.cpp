#include "engine/gui/Canvas.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Installer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;

// A text may forget any field. What then goes wrong is logged, and the game goes on.
TEST(Components, StandAnywhereWithoutTheirFields) {
    Play game({.Scene = "Game"});
    game.Expect("");
    game.Seconds(1);
    SceneObject& place = game.GetWorld().Make("Place");
    place.Add<Canvas>();
    for (const ComponentType* type : ComponentTypes()) {
        if (!type->make) continue;
        const Ref<SceneObject> object = &place.AddChild(type->Name());
        object->SetActive(false);
        if (!object->Add(type->Name()) || object->Get<Installer>()) continue;
        Inject(game.GetProgram().GetSceneContainer(), *object);
        object->SetActive(true);
        game.Frames(2);
        if (object) Instantiate(game.GetProgram().GetSceneContainer(), *object, {.Parent = &place});
        game.Frames(1);
        for (SceneObject* each : place.Children()) each->Destroy();
        game.Frames(1);
    }
}
