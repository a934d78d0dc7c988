/*
 * Runs whole programs from scene files in a temporary folder and checks the order in which
 * services and components are made, injected, woken, ticked and ended. Bell, Ears and the others
 * add a word to a shared string at each step, which Told returns and empties. Bell's Tick fires
 * Rang with a growing count and Ears repeats it, so "heard1" shows that signal, service and
 * component were joined. The later tests load, hold back and unload scenes, whose changes take
 * effect in Frame and not at the call.
 */
#include "engine/scene/Program.h"

#include "engine/container/Service.h"
#include "engine/device/App.h"
#include "engine/scene/Installer.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

std::string told;
void Tell(const std::string& what) { told += what + " "; }
std::string Told() { return std::exchange(told, ""); }

struct Rang : Signal<int> {};

class Bell : public Implements<IInitializable, ITickable, IDisposable> {
public:
    explicit Bell(Rang& rang) : _rang(rang) { Tell("bell"); }
    ~Bell() { Tell("~bell"); }
    void Initialize() override { Tell("initialize"); }
    // Counts per Bell, so a scene loaded anew begins at 1 again.
    void Tick() override { _rang.Fire(++_count); }
    void Dispose() override { Tell("dispose"); }

private:
    Rang& _rang;
    int _count = 0;
};

class Ears : public Component {
public:
    // Bell is asked for by pointer, which may go unmet: ShedInstaller binds no Bell, yet its Ears
    // are injected.
    void Inject(Rang& rang, Bell*) {
        Tell("inject");
        rang.Listen(this, [](int count) { Tell("heard" + std::to_string(count)); });
    }

private:
    void Awake() override { Tell("awake"); }
    void Start() override { Tell("start"); }
    void OnPause(bool paused) override { Tell(paused ? "paused" : "resumed"); }
    void OnQuit() override { Tell("quit"); }
    void OnDestroy() override { Tell("destroy"); }
};

class YardInstaller : public Installer {
    void InstallBindings() override {
        Declare<Rang>();
        Bind<Bell>();
        BindInScene<Ears>();
    }
};

struct Lamp : Component {
    void Awake() override { Tell("lamp"); }
};
struct Wick : Component {
    void Inject(Lamp&) {}
};

class Watchman : public Implements<IInitializable> {
public:
    Watchman(Scenes& scenes, Lazy<Lamp> lamp) : _lamp(std::move(lamp)) {
        // The lamp is first asked for when a scene has gone, which is too late to make one. The
        // exception becomes "dark", so the test can see it.
        scenes.Unloaded.Listen(this, [this](Scene&) {
            try {
                *_lamp;
            } catch (const std::exception&) {
                Tell("dark");
            }
        });
    }
    void Initialize() override { Tell("watchman"); }

private:
    Lazy<Lamp> _lamp;
};

class ShedInstaller : public Installer {
public:
    // Lets a scene file set _width beside the installer's type; a file that leaves it out gets 0.
    FIELDS_AFTER(Installer, _width)

private:
    void InstallBindings() override {
        Tell("width" + std::to_string(_width));
        Declare<Rang>();
        Bind<Watchman>();
        BindNew<Lamp>();
        BindTemplate<Ears>("Mould");
    }
    int _width = 0;
};

// Writes a project that starts in Yard, and an Annex without installers. Objects may be given by
// name, as in Yard, or as a list, as in Annex. Told at the end drops what an earlier test's
// program said while ending.
struct ProgramTest : testing::Test {
    ProgramTest() {
        folder.Write("content/project.json", R"({ "scene": "Yard" })");
        folder.Write("content/scenes/Yard.json", R"({ "installers": ["YardInstaller"],
            "objects": { "Listener": { "components": ["Ears"] } } })");
        folder.Write("content/scenes/Annex.json", R"({ "objects": [{ "name": "Guest", "components": ["Ears"] }] })");
        Told();
    }
    ProgramOptions Options() { return {.Outside = {.In = folder.Parts()}, .Seed = 5}; }
    TestFolder folder;
};

}  // namespace

SERVICE(Bell)
COMPONENT(Ears)
INSTALLER(YardInstaller)
SERVICE(Watchman)
COMPONENT(Lamp)
COMPONENT(Wick)
INSTALLER(ShedInstaller)

TEST_F(ProgramTest, StartsRunsAndEndsInTheOrderThatServicesRelyOn) {
    Program program(Options());
    // Components are injected and awake before any service is initialized.
    EXPECT_EQ("bell inject awake initialize ", Told());
    program.Frame(0.016);
    // Start comes before the first tick, so Ears is ready when Bell rings.
    EXPECT_EQ("resumed start heard1 ", Told());
    EXPECT_NE(nullptr, program.GetSceneContainer().TryResolve<Ears>());
    program.Fold(100);
    EXPECT_EQ("paused resumed ", Told());
    // The 100 seconds folded away count in real time but not in the game's.
    EXPECT_LT(program.GetClock().Game(), 0.1);
    EXPECT_GT(program.GetClock().Real(), 100);
    program.Quit();
    // Bell is disposed of while Ears still lives and destructed after it, so a component may still
    // reach its services in OnDestroy.
    EXPECT_EQ("quit dispose destroy ~bell ", Told());
}

TEST_F(ProgramTest, ScenesReplaceAndJoinEachOtherAtAFramesStart) {
    Program program(Options());
    program.Frame(0.016);
    Scenes& scenes = program.GetWorld().Get<Scenes>();
    Told();

    const auto annex = scenes.Load("Annex", LoadMode::Add);
    const auto again = scenes.Load("Yard");
    const auto nowhere = scenes.Load("Nowhere");
    // Held back, this load may finish reading but not replace the scenes.
    again->AllowActivation(false);
    EXPECT_EQ(nullptr, scenes.Find("Annex"));
    // Gives the loads several frames to finish. The one held back doesn't keep the later "Nowhere"
    // from being done, and that one fails for want of a file.
    for (int i = 0; i < 20; ++i) program.Frame(0.016);
    EXPECT_TRUE(annex->Done() && nowhere->Done() && nowhere->Failed());
    EXPECT_EQ("Yard", scenes.Active().Name());
    EXPECT_EQ(2u, scenes.All().size());
    EXPECT_FALSE(again->Done());
    EXPECT_EQ(1, again->Progress());

    Told();
    again->AllowActivation(true);
    program.Frame(0.016);
    // One frame does the whole swap. "destroy" comes twice, for Listener in Yard and Guest in
    // Annex, and there is no "quit", since the program goes on.
    EXPECT_EQ("dispose destroy destroy ~bell bell inject awake initialize start heard1 ", Told());
    EXPECT_EQ(1u, scenes.All().size());

    const auto last = scenes.Unload("Yard");
    program.Frame(0.016);
    // The only scene left can't be unloaded.
    EXPECT_TRUE(last->Failed());
}

TEST_F(ProgramTest, ScenesMayBeInstallersAloneAndServicesAskForThingsTooLate) {
    folder.Write("content/templates/Mould.json", R"({ "components": ["Ears"] })");
    folder.Write("content/scenes/Shed.json", R"({ "installers": [{ "type": "ShedInstaller", "_width": 4 }] })");
    Program program(Options());
    Scenes& scenes = program.GetWorld().Get<Scenes>();
    const auto shed = scenes.Load("Shed");
    Told();
    for (int i = 0; i < 5; ++i) program.Frame(0.016);
    EXPECT_EQ(1, shed->Progress());
    // Nothing asked for the lamp, so "lamp" doesn't come between the two words.
    EXPECT_NE(told.npos, told.find("width4 watchman")) << told;

    Told();
    // Resolving gives the template's own component, injected but asleep. Its copy wakes without
    // being injected a second time.
    Ears& mould = program.GetSceneContainer().Resolve<Ears>();
    EXPECT_EQ("inject ", Told());
    EXPECT_EQ("Mould", Instantiate(mould).Object().Name());
    EXPECT_EQ("awake ", Told());

    scenes.Load("Yard");
    for (int i = 0; i < 5; ++i) program.Frame(0.016);
    // Yard replaces Shed, and the Watchman's listener hears of it.
    EXPECT_NE(told.npos, told.find("dark ")) << told;
    EXPECT_EQ("Yard", scenes.Active().Name());
    EXPECT_EQ("Listener", scenes.Active().Roots().front()->Name());  // whatever the installers hang on
}

TEST_F(ProgramTest, WhatAScenesComponentsAskForWakesWithThem) {
    folder.Write("content/scenes/Shed.json",
                 R"({ "installers": ["ShedInstaller"], "objects": { "Wick": { "components": ["Wick"] } } })");
    ProgramOptions options = Options();
    options.Scene = "Shed";
    const Program program(options);
    // Wick needs a Lamp, so it is made and awake before the Watchman is initialized. No Mould is
    // written here, which does no harm as nothing asks for Ears.
    EXPECT_EQ("width0 lamp watchman ", Told());
}

TEST_F(ProgramTest, OfScenesThatShareANameTheOneThatIsMeantGoes) {
    Program program(Options());
    Scenes& scenes = program.GetWorld().Get<Scenes>();
    scenes.Load("Annex", LoadMode::Add);
    scenes.Load("Annex", LoadMode::Add);
    for (int i = 0; i < 5; ++i) program.Frame(0.016);
    Scene* first = scenes.Find("Annex");
    // Both calls come before the frame, so back() is the same scene twice. The second request must
    // fail and not fall on the other Annex.
    const auto gone = scenes.Unload(*scenes.All().back()), again = scenes.Unload(*scenes.All().back());
    program.Frame(0.016);
    EXPECT_TRUE(gone->Done() && !gone->Failed() && again->Failed());
    EXPECT_EQ(first, scenes.All().back());
}
