/*
 * Shakes the scene tree with random changes made from inside the engine's own calls. Each call a
 * Sailor gets goes through Go, which checks that it came in the right stage and then has the
 * current Storm strike again; a strike may add, copy, move, switch or destroy objects, which leads
 * to more such calls. The global pointer lets Sailors and listeners find the Storm of the running
 * seed. After each frame the test compares every Sailor's stage with the state of its object.
 */
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <functional>

using namespace engine;

namespace {

struct Storm;
Storm* storm = nullptr;

// Each kind is kept in lists of the system that serves it.
constexpr const char* kinds[] = {"BoxCollider",  "Body",  "Joint", "Contacts", "Character", "PathAgent", "FlatCircle",
                                 "MeshRenderer", "Line",  "Light", "Camera",   "Particles", "Animator",  "AudioSource",
                                 "Rectangle",    "Image", "Text",  "Canvas",   "RowLayout", "Button",    "Group"};

// Lives its life in order, though each of its calls may do anything to the tree that the engine is walking.
class Sailor : public Component {
public:
    bool IsOn() const { return _stage == Stage::On; }

private:
    // Goes from Asleep to Off, then between Off and On as often as wanted, and from Off to Over.
    // So OnDisable must come before OnDestroy, and a Sailor that never woke must not hear of its
    // end.
    enum class Stage { Asleep, Off, On, Over } _stage = Stage::Asleep;
    bool _started = false;

    void Go(const char* call, Stage from, Stage to);
    // Frame calls need a Sailor that is on and has started, and leave the stage as it is.
    void Frame(const char* call) {
        EXPECT_TRUE(_started) << call;
        Go(call, Stage::On, Stage::On);
    }
    void Awake() override { Go("Awake", Stage::Asleep, Stage::Off); }
    void OnEnable() override { Go("OnEnable", Stage::Off, Stage::On); }
    void Start() override {
        // Marked before Frame, which requires it; a second Start fails here.
        EXPECT_FALSE(std::exchange(_started, true));
        Frame("Start");
    }
    void OnDisable() override { Go("OnDisable", Stage::On, Stage::Off); }
    void OnDestroy() override { Go("OnDestroy", Stage::Off, Stage::Over); }
    void FixedUpdate() override { Frame("FixedUpdate"); }
    void Update() override { Frame("Update"); }
    void LateUpdate() override { Frame("LateUpdate"); }
};

struct Storm {
    explicit Storm(int seed) : random(seed) { storm = this; }

    void Strike() {
        // Strikes lead to strikes, so the nesting ends at four deep.
        if (depth > 3) return;
        // Entries whose objects have gone read as null and are dropped before one is picked.
        std::erase(objects, nullptr);
        if (objects.empty()) objects.push_back(&world->Make("raft"));
        SceneObject& one = *objects[random.Int(0, static_cast<int>(objects.size()))];
        // May be the same object as one, so copying or moving an object beneath itself is tried
        // too.
        SceneObject& other = *objects[random.Int(0, static_cast<int>(objects.size()))];
        // Int leaves out its upper bound: Int(0, 2) gives 0 or 1. The listeners among these
        // outlive this call, so they capture nothing and go through storm.
        const std::function<void()> blows[] = {
            [&] { objects.push_back(&world->Make("raft", random.Int(0, 2))); },
            [&] { objects.push_back(&one.AddChild("deck")); },
            [&] { objects.push_back(&Instantiate(one, {.Parent = &other})); },
            [&] { one.Add<Sailor>(); },
            [&] { one.GetOrAdd<Sailor>().SetEnabled(random.Int(0, 2)); },
            [&] { one.GetOrAdd<Sailor>().Destroy(); },
            [&] { one.Add(std::string("engine::") + kinds[random.Int(0, static_cast<int>(std::size(kinds)))]); },
            [&] { one.SetActive(false); },
            [&] { one.SetActive(true); },
            [&] { one.Destroy(); },
            [&] { one.Destroy(0.05f); },
            [&] { one.DestroyNow(); },
            [&] { one.GetTransform().SetParent(&other.GetTransform()); },
            [&] { one.GetTransform().SetParent(nullptr); },
            [&] { one.GetTransform().SetSiblingIndex(1); },
            [&] { one.SurviveScenes(); },
            [&] { one.Destroyed().Listen(&*world, [] { storm->Strike(); }); },
            [&] { one.Updated().Listen(&one, [] { storm->Strike(); }); },
        };
        ++depth;
        // From 60 entries on, each strike destroys, which keeps the tree from growing without end.
        objects.size() < 60 ? blows[random.Int(0, static_cast<int>(std::size(blows)))]() : one.DestroyNow();
        --depth;
    }

    Random random;
    std::vector<Ref<SceneObject>> objects;
    int depth = 0;
    // Stands last so that it is destructed first: its objects may still strike while they end, and
    // that needs the members above.
    TestWorld world;
};

void Sailor::Go(const char* call, Stage from, Stage to) {
    EXPECT_EQ(from, _stage) << call;
    // Set before the strike, which may bring this Sailor's next call before this one returns.
    _stage = to;
    storm->Strike();
}

}  // namespace

COMPONENT(Sailor)

TEST(SceneStorm, AnyCallMayChangeAnything) {
    // The seed fixes the whole run, so a failure can be repeated from the seed in its trace. The
    // loop stops after the first seed that fails.
    for (int seed = 1; seed <= 500 && !testing::Test::HasFailure(); ++seed) {
        SCOPED_TRACE(seed);
        Storm now(seed);
        for (int frame = 0; frame < 40; ++frame) {
            for (int i = 0; i < 4; ++i) now.Strike();
            now.world.Frame();
            // Inactive ones are included, so those that should be off are checked as well.
            for (Sailor* sailor : now.world->FindAll<Sailor>(Inactive::Include))
                EXPECT_EQ(sailor->Enabled() && sailor->Object().ActiveInScene(), sailor->IsOn());
        }
        now.world->EndObjects();
        EXPECT_EQ(0u, now.world->Roots().size()) << "who comes while the others go, goes too";
    }
}
