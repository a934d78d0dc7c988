/*
 * Runs a whole program on a small project in a test folder and watches the sky's settings while
 * scenes come and go. The first scene sets them, one loaded in addition leaves them alone, and one
 * that takes the others' place sets them anew.
 */
#include "engine/render/Sky.h"

#include "engine/program/Program.h"
#include "engine/scene/Scenes.h"
#include "engine/shapes/Workshop.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Sky, OnlyASceneThatReplacesTheOthersSetsIt) {
    TestFolder folder;
    // The fields follow a comma in the JSON, so they must hold at least one entry.
    auto scene = [&](const std::string& name, const std::string& fields) {
        folder.Write("content/scenes/" + name + ".json",
                     R"({ "objects": { "Sky": { "components": [{ "type": "SceneSky", )" + fields + " }] } } }");
    };
    folder.Write("content/project.json", R"({ "scene": "Yard" })");
    folder.Write("content/materials/Red.json", R"({ "Shader": "Sky", "_SkyTint": "#ff0000", "_Clouds": 0.2 })");
    scene("Yard", R"("FogEnd": 300, "Material": "Red")");
    scene("Annex", R"("FogEnd": 50, "Fog": false)");

    Program program({.Outside = {.In = folder.Parts()}});
    const Sky& sky = program.GetWorld().Get<Sky>();
    EXPECT_EQ(300, sky.FogEnd());
    ASSERT_TRUE(sky.Material());
    // The name comes from the file, Red.json, and not from the shader named inside it.
    EXPECT_EQ("Red", sky.Material()->Name());
    EXPECT_EQ((Color{1, 0, 0}), sky.Material()->Color("_SkyTint"));
    EXPECT_FLOAT_EQ(0.2f, sky.Material()->Float("_Clouds"));

    Scenes& scenes = program.GetWorld().Get<Scenes>();
    const auto joined = scenes.Load("Annex", LoadMode::Add);
    // Loading goes on over several frames. The assertion below makes sure it has ended, as an
    // unfinished load would leave FogEnd at 300 too.
    for (int i = 0; i < 20; ++i) program.Frame(0.016);
    ASSERT_TRUE(joined->Done() && !joined->Failed());
    EXPECT_EQ(300, sky.FogEnd());
    scenes.Load("Annex");
    for (int i = 0; i < 20; ++i) program.Frame(0.016);
    EXPECT_EQ(50, sky.FogEnd());
    EXPECT_FALSE(sky.Fog());
    workshop::Use("content", "");  // for the tests that follow
}
