/*
 * Checks the life of a whole program: start, frames, folding, scene changes and end. The classes
 * here append a word to one shared text when they are built, called or destroyed, and tests
 * compare that text, so the order of calls is what is tested. The fixture writes project, scene
 * and template files to a folder, from which the Program builds scenes and containers. Loads and
 * unloads wait for later frames, which the tests run by hand. Reading the text clears it.
 */
#include "engine/program/Program.h"

#include "engine/container/Service.h"
#include "engine/device/App.h"
#include "engine/scene/Installer.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "engine/time/Later.h"
#include "engine/time/Routine.h"
#include "engine/time/Tween.h"
#include "tests/support/TestFolder.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <stdexcept>

#include <chrono>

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
    // The count belongs to this bell, so "heard1" in the text means that a new one has been built.
    void Tick() override { _rang.Fire(++_count); }
    void Dispose() override { Tell("dispose"); }

private:
    Rang& _rang;
    int _count = 0;
};

class Ears : public Component {
public:
    // The pointer marks a service that may be missing: ShedInstaller binds no Bell, and Ears are
    // still injected there.
    void Inject(Rang& rang, Bell*) {
        Tell("inject");
        rang.Listen(this, [](int count) { Tell("heard" + std::to_string(count)); });
    }

private:
    void Awake() override { Tell("awake"); }
    void Start() override { Tell("start"); }
    void OnPause(bool paused) override { Tell(paused ? "paused" : "resumed"); }
    void OnQuit() override { Tell("quit"); }
    // Tells an end together with the scene from one before it.
    void OnDestroy() override { Tell(Object().Leaving() ? "destroy" : "destroy early"); }
};

// All that runs in a frame says its name.
struct Winch : Implements<IFixedTickable, ITickable, ILateTickable> {
    void FixedTick() override { Tell("fixedTick"); }
    void Tick() override { Tell("tick"); }
    void LateTick() override { Tell("lateTick"); }
};
class Rope : public Component {
    // Waits and speaks for as long as its owner lets it. Parameters are copied into the coroutine,
    // but a pointer stays a pointer, so the name has to be a literal or something else that lasts.
    Routine Wait(Wait until, const char* name) {
        for (;;) {
            co_await until;
            Tell(name);
        }
    }
    void Start() override {
        auto& routines = GetWorld().Get<Routines>();
        routines.Start(this, Wait(NextStep(), "afterStep"));
        routines.Start(this, Wait(NextFrame(), "routine"));
        routines.Start(this, Wait(FrameEnd(), "frameEnd"));
        // With no delay and no interval it comes once in every frame.
        GetWorld().Get<Later>().Every(this, 0, 0, [] { Tell("later"); });
        GetWorld().Get<Tweens>().Number(this, 0, 1, 9, [](float) { Tell("tween"); });
    }
    void FixedUpdate() override { Tell("step"); }
    void Update() override {
        Tell("update");
        // Replaces the knot in each frame. The old one goes after LateUpdate, and its listener
        // then says "gone". The knot from the scene file has no listener, so this word is first
        // heard in the second frame.
        Object().Child("knot")->Destroy();
        Object().AddChild("knot").Destroyed().Listen(this, [] { Tell("gone"); });
    }
    void LateUpdate() override { Tell("late"); }
};
struct Watch : System {
    using System::System;
    void Animate() override { Tell("animate"); }
    void Layout() override { Tell("layout"); }
    void Render() override { Tell("render"); }
};

// The player turns to another app and comes back, as the system tells it.
class Player : public Component {
public:
    void Inject(App& app) { _app = &app; }

private:
    // Posts a window event to SDL's queue, as if it came from the system. The program finds it
    // there when it next reads events.
    static void Notice(Uint8 what) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = what;
        SDL_PushEvent(&event);
    }
    void OnPause(bool paused) override {
        Tell(paused ? "paused" : "resumed");
        // Update doesn't run while folded, so the way back must be asked for here, or Run would
        // wait without an end.
        if (paused) Notice(SDL_WINDOWEVENT_RESTORED);
    }
    void Update() override {
        Tell(std::to_string(++_frames));
        if (_frames == 2) Notice(SDL_WINDOWEVENT_MINIMIZED);
        if (_frames == 9) _app->Quit();
    }
    App* _app = nullptr;
    int _frames = 0;
};

class ShipInstaller : public Installer {
    void InstallBindings() override { Bind<Winch>(); }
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
    void Awake() override { Tell("wick"); }
};

struct Cracked : Component {
    Cracked() { throw std::runtime_error("cracked"); }
};

class Phoenix : public Component {
public:
    std::string Song = "song";

private:
    // Makes a successor whenever one is destroyed, which would go on for ever if the end of a
    // scene or world kept destroying what appears meanwhile.
    void OnDestroy() override { GetWorld().Make("again").Add<Phoenix>(); }
};

// Outlives the component that it was given, and the scene.
class Listener {
public:
    explicit Listener(Phoenix& phoenix) : _phoenix(phoenix) {}
    // Reads the component and its scene while being destroyed itself, so the memory of both must
    // outlast the services.
    ~Listener() { Tell(_phoenix.Song + _phoenix.Object().GetScene()->Name()); }

private:
    Phoenix& _phoenix;
};

class NestInstaller : public Installer {
    void InstallBindings() override {
        BindInScene<Phoenix>();
        // No one asks for a Listener and it has no interface to be called by, so it has to be
        // built at the start.
        Bind<Listener>().AtStart();
    }
};

class Watchman : public Implements<IInitializable> {
public:
    // Takes the lamp lazily, so that it is first asked for when a scene has been unloaded. By then
    // its own container can't provide it and throws, which the handler turns into "dark".
    Watchman(Scenes& scenes, Lazy<Lamp> lamp) : _lamp(std::move(lamp)) {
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
    // Lets the scene file set the width. Without an entry there it stays 0.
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

// Both join the scene "Port".
struct Quay : Installer {
    void InstallBindings() override { Tell("quay"); }
};
struct Beacon : Installer {
    void InstallBindings() override { Tell("beacon"); }
};

struct ProgramTest : testing::Test {
    ProgramTest() {
        // The scene that starts unless ProgramOptions name another.
        folder.Write("content/project.json", R"({ "scene": "Yard" })");
        folder.Write("content/scenes/Yard.json", R"({ "installers": ["YardInstaller"],
            "objects": { "Listener": { "components": ["Ears"] } } })");
        // Objects may also be a list with names inside, where Yard has them keyed by name.
        folder.Write("content/scenes/Annex.json", R"({ "objects": [{ "name": "Guest", "components": ["Ears"] }] })");
        // Drops what the end of an earlier test's program has told.
        Told();
    }
    ProgramOptions Options() { return {.Outside = {.In = folder.Parts()}, .Seed = 5}; }
    TestFolder folder;
};

}  // namespace

// Scene files name components and installers by these registrations. Quay and Beacon are tied to a
// scene's name instead, and no file mentions them.
SERVICE(Bell)
SERVICE(Winch)
COMPONENT(Ears)
COMPONENT(Rope)
COMPONENT(Player)
INSTALLER(ShipInstaller)
INSTALLER(YardInstaller)
SERVICE(Watchman)
COMPONENT(Cracked)
COMPONENT(Phoenix)
SERVICE(Listener)
INSTALLER(NestInstaller)
COMPONENT(Lamp)
COMPONENT(Wick)
INSTALLER(ShedInstaller)
INSTALLER_OF("Port", Quay)
INSTALLER_OF("Port", Beacon)

TEST_F(ProgramTest, StartsRunsAndEndsInTheOrderThatServicesRelyOn) {
    Program program(Options());
    // The constructor alone builds and wakes the scene. Components wake before services
    // initialise, and Start waits for the first frame.
    EXPECT_EQ("bell inject awake initialize ", Told());
    program.Frame(0.016);
    EXPECT_EQ("resumed start heard1 ", Told());
    EXPECT_NE(nullptr, program.GetSceneContainer().TryResolve<Ears>());
    program.Fold(100);
    EXPECT_EQ("paused resumed ", Told());
    // Folded time counts for the real clock but not for the game's.
    EXPECT_LT(program.GetClock().Game(), 0.1);
    EXPECT_GT(program.GetClock().Real(), 100);
    program.Quit();
    // Services are disposed before components are destroyed, but their destructors run after, so a
    // component may still reach its service in OnDestroy.
    EXPECT_EQ("quit dispose destroy ~bell ", Told());
}

TEST_F(ProgramTest, AFrameCallsAllInTheirOrder) {
    folder.Write("content/project.json", R"({ "scene": "Ship" })");
    folder.Write("content/scenes/Ship.json", R"({ "installers": ["ShipInstaller"],
        "objects": { "rope": { "components": ["Rope"], "children": { "knot": {} } } } })");
    Program program(Options());
    // Nothing else names Watch, so asking for it is what brings it into the world.
    program.GetWorld().Get<Watch>();
    // Gets Start and the first knot out of the way. The frame after it is the one compared.
    program.Frame(Clock::Step);
    Told();
    program.Frame(Clock::Step, true);
    EXPECT_EQ(
        "step fixedTick afterStep update tick routine later tween animate late lateTick gone layout render frameEnd ",
        Told());
}

TEST_F(ProgramTest, RunsAtItsFrameRateAndRestsWhileFolded) {
    folder.Write("content/project.json", R"({ "scene": "Away" })");
    folder.Write("content/scenes/Away.json", R"({ "objects": { "player": { "components": ["Player"] } } })");
    Program program(Options());
    const auto start = std::chrono::steady_clock::now();
    program.Run();
    // Folded after frame 2, the player doesn't update again until the window is restored, so 3
    // follows "resumed".
    EXPECT_EQ("resumed 1 2 paused resumed 3 4 5 6 7 8 9 ", Told());
    // Nine frames at 60 a second can't be over sooner than this, with some room left for timing.
    EXPECT_GE(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count(), 7 / 60.);
}

TEST_F(ProgramTest, ScenesReplaceAndJoinEachOtherAtAFramesStart) {
    Program program(Options());
    program.Frame(0.016);
    Scenes& scenes = program.GetWorld().Get<Scenes>();
    Told();

    const auto annex = scenes.Load("Annex", LoadMode::Add);
    const auto again = scenes.Load("Yard");
    const auto nowhere = scenes.Load("Nowhere");
    // Holds the new Yard back when it is ready: its progress reaches 1, but it isn't done and the
    // old scenes stay.
    again->AllowActivation(false);
    EXPECT_EQ(nullptr, scenes.Find("Annex"));
    for (int i = 0; i < 20; ++i) program.Frame(0.016);
    // The load after the one held back isn't blocked by it, and a scene that doesn't exist ends as
    // done and failed.
    EXPECT_TRUE(annex->Done() && nowhere->Done() && nowhere->Failed());
    EXPECT_EQ("Yard", scenes.Active().Name());
    EXPECT_EQ(2u, scenes.All().size());
    EXPECT_FALSE(again->Done());
    EXPECT_EQ(1, again->Progress());

    Told();
    again->AllowActivation(true);
    program.Frame(0.016);
    // Two words "destroy", for the Ears of Yard and of Annex. The old bell is gone before the new
    // one is built, so the two never share the world.
    EXPECT_EQ("dispose destroy destroy ~bell bell inject awake initialize start heard1 ", Told());
    EXPECT_EQ(1u, scenes.All().size());

    const auto last = scenes.Unload("Yard");
    program.Frame(0.016);
    // The last scene can't be unloaded.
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
    EXPECT_NE(told.npos, told.find("width4 watchman")) << told;

    Told();
    // Gives the template itself, which is injected but doesn't wake. Only the copy made from it
    // does.
    Ears& mould = program.GetSceneContainer().Resolve<Ears>();
    EXPECT_EQ("inject ", Told());
    EXPECT_EQ("Mould", Instantiate(mould).Object().Name());
    EXPECT_EQ("awake ", Told());

    scenes.Load("Yard");
    for (int i = 0; i < 5; ++i) program.Frame(0.016);
    // Searched for rather than compared whole, as the text also holds what Yard tells when it
    // starts.
    EXPECT_NE(told.npos, told.find("dark ")) << told;
    EXPECT_EQ("Yard", scenes.Active().Name());
    EXPECT_EQ("Listener", scenes.Active().Roots().front()->Name());  // whatever the installers hang on
}

TEST_F(ProgramTest, InstallersJoinAScenesOwnByName) {
    // A scene's own installers come first, then those tied to its name, with Beacon before Quay
    // although it is registered after it.
    for (const auto& [text, expected] : {std::pair{R"({ "installers": ["ShedInstaller"] })", "width0 beacon quay "},
                                         std::pair{R"({ "objects": {} })", "beacon quay "}}) {
        folder.Write("content/scenes/Port.json", text);
        ProgramOptions options = Options();
        options.Scene = "Port";
        Told();
        Program program(options);
        // Only the beginning is compared, as services and objects speak after the installers.
        EXPECT_TRUE(told.starts_with(expected)) << told;
    }
}

TEST_F(ProgramTest, WhatAScenesComponentsAskForWakesWithThem) {
    folder.Write("content/scenes/Shed.json",
                 R"({ "installers": ["ShedInstaller"], "objects": { "Wick": { "components": ["Wick"] } } })");
    ProgramOptions options = Options();
    options.Scene = "Shed";
    Program program(options);
    // The lamp is made for Wick's Inject, yet wakes after Wick and still before any service
    // initialises.
    EXPECT_EQ("width0 wick lamp watchman ", Told());

    // Without its service a component never wakes: it would reach for it.
    folder.Write("content/scenes/Ruin.json", R"({ "objects": { "Wick": { "components": ["Wick", "Phoenix"] } } })");
    program.GetWorld().Get<Scenes>().Load("Ruin");
    for (int i = 0; i < 5; ++i) program.Frame(0.016);
    Told();
    // The component exists and can be found, but it doesn't run, while its neighbour on the same
    // object does.
    EXPECT_EQ(1u, program.GetWorld().FindAll<Wick>().size());
    EXPECT_FALSE(program.GetWorld().FindAll<Wick>().front()->Running());
    EXPECT_TRUE(program.GetWorld().FindAll<Phoenix>().front()->Running());
}

TEST_F(ProgramTest, ServicesMayTouchWhatEndedBeforeThemAndNothingRisesForEver) {
    folder.Write("content/scenes/Nest.json",
                 R"({ "installers": ["NestInstaller"], "objects": { "Phoenix": { "components": ["Phoenix"] } } })");
    ProgramOptions options = Options();
    options.Scene = "Nest";
    Program program(options);
    // Replaces the running Nest by another of the same name, so the first one's Phoenix and
    // Listener end.
    program.GetWorld().Get<Scenes>().Load("Nest");
    for (int i = 0; i < 5; ++i) program.Frame(0.016);
    EXPECT_EQ("songNest ", Told());
    // The one Phoenix is that of the new scene. What the old one made in OnDestroy hasn't stayed.
    EXPECT_EQ(1u, program.GetWorld().FindAll<Phoenix>().size());
    program.Quit();
    EXPECT_EQ("songNest ", Told());
}

TEST_F(ProgramTest, ASceneThatCantBeBuiltFailsAndTheOldOneStays) {
    // "Good" stands first, so part of the scene has been read when the constructor of Cracked
    // throws.
    folder.Write("content/scenes/Bad.json", R"({ "objects": { "Good": {}, "Bad": { "components": ["Cracked"] } } })");
    Program program(Options());
    Scenes& scenes = program.GetWorld().Get<Scenes>();
    const auto bad = scenes.Load("Bad"), annex = scenes.Load("Annex", LoadMode::Add);
    for (int i = 0; i < 5; ++i) program.Frame(0.016);
    EXPECT_TRUE(bad->Done() && bad->Failed());
    // A failed load doesn't stop the ones queued behind it.
    EXPECT_TRUE(annex->Done() && !annex->Failed());
    EXPECT_EQ("Yard", scenes.Active().Name());
}

TEST_F(ProgramTest, OfScenesThatShareANameTheOneThatIsMeantGoes) {
    Program program(Options());
    Scenes& scenes = program.GetWorld().Get<Scenes>();
    scenes.Load("Annex", LoadMode::Add);
    scenes.Load("Annex", LoadMode::Add);
    for (int i = 0; i < 5; ++i) program.Frame(0.016);
    Scene* first = scenes.Find("Annex");
    // Nothing goes before the next frame, so both calls get the same last scene, and the second
    // request for it fails. The other Annex must remain, which unloading by name couldn't tell
    // apart.
    const auto gone = scenes.Unload(*scenes.All().back()), again = scenes.Unload(*scenes.All().back());
    program.Frame(0.016);
    EXPECT_TRUE(gone->Done() && !gone->Failed() && again->Failed());
    EXPECT_EQ(first, scenes.All().back());
}
