/*
 * Follows components from waking to their end by what they say. Each Teller adds its object's name
 * and the call to one shared string, and the tests change the tree, run frames and compare that
 * string with the exact order expected. Told empties it at each reading, so an expectation covers
 * just what was said since the reading before. The last test says nothing and looks at searches
 * instead.
 */
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

std::string heard;  // what the components below said, in order

class Teller : public Component {
public:
    void Say(const char* what) { heard += Object().Name() + "." + what + " "; }
    std::function<void()> OnFirstUpdate;

protected:
    void Awake() override { Say("awake"); }
    void OnEnable() override { Say("on"); }
    void Start() override { Say("start"); }
    void OnDisable() override { Say("off"); }
    void OnDestroy() override { Say("end"); }

private:
    void Update() override {
        Say("update");
        // The function is moved out before it is called, so it runs once even if it throws, and
        // the local copy keeps it alive should it destroy this component.
        if (auto call = std::exchange(OnFirstUpdate, nullptr)) call();
    }
};

struct IEdible {
    virtual ~IEdible() = default;
};
class Fruit : public Component, public IEdible {};

std::string Told() { return std::exchange(heard, ""); }

struct SceneLife : testing::Test {
    // The string outlives a test, so what an earlier one left in it is dropped.
    SceneLife() { heard.clear(); }
    TestWorld world;
};

}  // namespace

COMPONENT(Teller)
COMPONENT(Fruit)

TEST_F(SceneLife, WakesParentsFirstAndRunsWhatIsActive) {
    SceneObject& raft = world->Make("raft", false);
    raft.Add<Teller>();
    SceneObject& deck = raft.AddChild("deck");
    deck.Add<Teller>();
    world.Frame();
    EXPECT_EQ("", Told());

    raft.SetActive(true);
    // Both are awake before either is enabled. Start waits for the next frame, where again all
    // starts come before the updates.
    EXPECT_EQ("raft.awake deck.awake raft.on deck.on ", Told());
    world.Frame();
    EXPECT_EQ("raft.start deck.start raft.update deck.update ", Told());
    deck.Get<Teller>()->SetEnabled(false);
    world.Frame();
    EXPECT_EQ("deck.off raft.update ", Told());
    raft.SetActive(false);
    raft.SetActive(true);
    // Waking and starting happen once, so switching off and on repeats neither. deck is silent
    // because it is still disabled itself.
    EXPECT_EQ("raft.off raft.on ", Told());
}

TEST_F(SceneLife, DestroyedStaysUsableUntilTheFramesEndButIsNoLongerFound) {
    SceneObject& box = world->Make("box");
    SceneObject& row = box.AddChild("row");
    row.AddChild("cell").Add<Teller>();
    Ref<SceneObject> held = &row;
    // Drops what cell said on waking, to leave the frame's own calls.
    Told();

    row.Destroy();
    // A second Destroy must change nothing: cell ends once below.
    row.Destroy();
    EXPECT_TRUE(held);
    EXPECT_EQ(&box, row.Parent());
    EXPECT_NE(nullptr, row.Child("cell"));
    // The link upwards still holds while the one downwards is already gone, so searches from box
    // miss row and all beneath it.
    EXPECT_EQ(0u, box.ChildCount());
    EXPECT_EQ(nullptr, box.Child("row"));
    EXPECT_EQ(nullptr, box.GetBelow<Teller>());

    bool readable = false;
    row.Destroyed().Listen(&box, [&] { readable = held->Name() == "row" && !heard.empty(); });
    world.Frame();
    // What is marked for destruction still starts and updates in its last frame.
    EXPECT_EQ("cell.start cell.update cell.off cell.end ", Told());
    EXPECT_TRUE(readable);
    EXPECT_FALSE(held);
}

TEST_F(SceneLife, ComponentsMayChangeEverythingWhileTheyRun) {
    SceneObject& first = world->Make("a");
    Teller& teller = first.Add<Teller>();
    SceneObject& second = world->Make("b");
    second.Add<Teller>();
    Told();
    teller.OnFirstUpdate = [&] {
        // DestroyNow takes b out at once, before its update, while the teller's own Destroy waits
        // for the frame's end. The exception must not stop the frame.
        second.DestroyNow();
        world->Make("c").Add<Teller>();
        teller.Destroy();
        throw std::runtime_error("ends this call only");
    };
    world.Frame();
    // c comes in mid-frame: it starts in this frame but has its first update in the next.
    EXPECT_EQ("a.start b.start a.update b.off b.end c.awake c.on c.start a.off a.end ", Told());
    world.Frame();
    EXPECT_EQ("c.update ", Told());
    EXPECT_EQ(nullptr, first.Get<Teller>());
}

TEST_F(SceneLife, FindsByClassAndInterfaceInAStableOrder) {
    SceneObject& tree = world->Make("tree");
    SceneObject& left = tree.AddChild("left");
    SceneObject& right = tree.AddChild("right");
    Fruit& low = left.AddChild("twig").Add<Fruit>();
    Fruit& high = right.Add<Fruit>();
    left.SetActive(false);

    // low is found by neither this nor Find, as left, above it, is inactive.
    EXPECT_EQ(&high, tree.GetBelow<IEdible>());
    // Ordered by place in the tree: left was added before right.
    EXPECT_EQ((std::vector<IEdible*>{&low, &high}), tree.GetAllBelow<IEdible>(Inactive::Include));
    EXPECT_EQ((std::vector<Component*>{&high}), std::vector<Component*>(1, world->Find<Fruit>()));
    // Goes upwards from the twig, so the root comes last.
    EXPECT_EQ(&tree.GetTransform(), low.Object().GetAllAbove<Transform>().back());
    EXPECT_EQ("tree/left/twig", low.Object().Path());
}
