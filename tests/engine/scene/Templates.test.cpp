/*
 * Builds templates from JSON texts and checks what they inherit, refer to and leave out, and how
 * live objects are copied. The fixture writes files into a temporary folder that the world's
 * Resources reads, and Get returns the object that a template holds, which is asleep until
 * Instantiate copies it. Label and Panel supply fields of several sorts: text, numbers, references
 * and an Action. Broken or misspelt input is judged by what remains and by the text that reaches
 * the log. One test reads a table straight into plain structs.
 */
#include "engine/scene/Templates.h"

#include "engine/scene/Action.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Label : public Component {
public:
    std::string Caption = "none";
    FIELDS(Caption)
    void Rename(const std::string& caption) { Caption = caption; }
    // Makes Rename callable by name from an Action's text, as in "Title:Rename(Open)".
    OPERATIONS(Rename)
};

class Panel : public Component {
public:
    FIELDS(_title, _row, _door, _sizes, _self, _opened)
    Action _opened;
    Ref<Label> _title, _row;
    Ref<SceneObject> _door, _self;
    std::vector<float> _sizes;
    // Tells a template, which stays at 0, from a copy that has come to life.
    int woken = 0;

protected:
    void Awake() override { ++woken; }
};

struct Kettle {
    std::string Name;
    int Size = 1;
    FIELDS(Name, Size)
};
struct Kettles {
    std::vector<Kettle> Rows;
    std::map<std::string, int> Prices;
    FIELDS(Rows, Prices)
};

struct Templates : testing::Test {
    Templates() { world->Get<Resources>().SetFolder(folder); }
    void Write(const std::string& name, const char* text) { folder.Write("templates/" + name + ".json", text); }
    SceneObject& Get(const std::string& name) { return world->Get<Resources>().Get<Template>(name)->Object(); }

    // Stands before world, so the folder is still there while the world ends.
    TestFolder folder;
    TestWorld world;
};

}  // namespace

COMPONENT(Label)
COMPONENT(Panel)

TEST_F(Templates, AreBuiltOnOthersAndReferToWhatStandsInThem) {
    // Without a value for $Caption the field keeps its default, "none".
    Write("Kit/Row", R"({ "components": [{ "type": "Label", "Caption": "$Caption" }] })");
    Write("Kit/Popup", R"({
        "tag": "Popup",
        "components": [{ "type": "Panel", "_sizes": [1, 2], "_title": "Title" }],
        "children": { "Title": { "at": [0, 5, 0], "scale": 2, "components": [{ "type": "Label", "Caption": "Popup" }] },
                      "Rows": { "each": { "use": "Kit/Row", "with": { "Caption": "$Text" } } } } })");
    // The raw string needs its own delimiter, as the )" after Open would end a plain one.
    Write("Kettle", R"json({  // comments are fine
        "use": "Kit/Popup", "with": { "names": ["Cold", { "name": "Hot", "Text": "Boil" }] },
        "components": [{ "type": "Panel", "_row": "template:Kit/Row", "_door": "Rows/Hot", "_self": "template:Kettle",
                          "_opened": "Title:Rename(Open)" }],
        "children": { "Title": { "active": false, "components": [{ "type": "Label", "Caption": "Kettle" }] } }, })json");

    SceneObject& kettle = Get("Kettle");
    Panel& view = *kettle.Get<Panel>();
    // A component of the same type is merged into the inherited one and not put beside it, which
    // is also why _sizes keeps 1 and 2.
    EXPECT_EQ(1u, kettle.GetAll<Panel>().size());
    EXPECT_EQ("Popup", kettle.Tag());
    EXPECT_EQ("Kettle", view._title->Caption);
    EXPECT_EQ((std::vector<float>{1, 2}), view._sizes);
    // Text "Boil" goes in as $Text, on as Caption to Kit/Row and from there into the Label. Cold
    // has no Text and so keeps "none".
    EXPECT_EQ("Boil", view._door->Get<Label>()->Caption);
    EXPECT_EQ("none", kettle.Child("Rows/Cold")->Get<Label>()->Caption);
    EXPECT_EQ(0, view.woken);

    Panel& copy = Instantiate(view);
    EXPECT_EQ(1, copy.woken);
    EXPECT_EQ("Kettle", copy.Object().Name());
    // References within the template lead to the copy's own parts, not back to the template's.
    EXPECT_EQ(copy.Object().Child("Title")->Get<Label>(), copy._title.Get());
    EXPECT_EQ(copy.Object().Child("Rows/Hot"), copy._door.Get());
    EXPECT_FALSE(copy.Object().Child("Title")->Active());
    // Place and scale come from Kit/Popup, though Kettle changes the same child.
    EXPECT_EQ(5, copy._title->GetTransform().LocalPosition().y);
    EXPECT_EQ(Vector3::One() * 2, copy._title->GetTransform().LocalScale());

    copy._opened.Run();
    EXPECT_EQ("Open", copy._title->Caption);
    // The action was turned to the copy's title as well, so the template keeps its caption.
    EXPECT_EQ("Kettle", view._title->Caption);

    // What it refers to outlives the cache, and it can be copied itself.
    world->Get<Resources>().Release<Template>("Kit/");
    world->Get<Resources>().Release<Template>("Kettle");
    copy._sizes.push_back(3);
    // Puts the copy beneath the very object it is made from, which must not be copied into itself
    // without end.
    Panel& second = Instantiate(copy, &copy.Object());
    EXPECT_EQ(3u, second._sizes.size());
    EXPECT_EQ("none", Instantiate(*second._row).Caption);
}

TEST_F(Templates, BrokenTextsAreNoneOrLackOnlyWhatIsWrong) {
    Write("Broken", "{ \"children\": [ }");
    Write(
        "Odd",
        R"({ "children": 5, "components": [{ "type": "Nobody" }, 7, { "type": "Panel", "_title": "Gone", "_sizes": 1 }],
                      "at": "here", "layer": [] })");
    EXPECT_EQ(nullptr, world->Get<Resources>().Get<Template>("Broken"));
    EXPECT_EQ(nullptr, world->Get<Resources>().Get<Template>("Missing"));
    // Each wrong part is dropped by itself: the Panel survives the unknown type and the 7 before
    // it, and a title that isn't there leaves the reference empty.
    EXPECT_FALSE(Get("Odd").Get<Panel>()->_title);

    std::string told;
    Logged().Listen(&*world, [&](const LogMessage& message) { told += message.Text; });
    Write("Misspelt", R"({ "components": [{ "type": "Panel", "enabled": true, "_sizes": [2], "_titel": "." }] })");
    EXPECT_EQ(1u, Get("Misspelt").Get<Panel>()->_sizes.size());
    // The unknown field is reported with its component and template, while _sizes beside it is
    // still read.
    EXPECT_TRUE(told.ends_with(R"(Panel has no field "_titel": Misspelt)")) << told;

    told.clear();
    Write("Titled", R"({ "children": { "Title": { "components": [{ "type": "Panel", "_title": "$Title" }] } } })");
    // null removes the inherited child, so its reference to "Gone" is not looked up and nothing is
    // logged.
    Write("Untitled", R"({ "use": "Titled", "with": { "Title": "Gone" }, "children": { "Title": null } })");
    EXPECT_EQ(0u, Get("Untitled").ChildCount());
    EXPECT_EQ("", told) << "what is left out isn't read";

    Write("List", R"({ "each": { "components": ["Label"] } })");
    Write("Nameless", R"({ "use": "List", "with": [{ "Text": "who" }, 5, "Named"] })");
    // Each entry makes a child, even those without a usable name.
    EXPECT_EQ(3u, Get("Nameless").ChildCount());
    EXPECT_NE(nullptr, Get("Nameless").Child("Named"));
    // Uses itself twice, so without a limit every level would double the objects: 2, 4, 8 and on.
    Write("Endless",
          R"({ "children": { "Left": { "use": "Endless", "with": {} }, "Right": { "use": "Endless", "with": {} } } })");
    EXPECT_NE(nullptr, Get("Endless").Child("Left"));
}

TEST_F(Templates, TablesTellWhereTheyAreBrokenOrMisspelt) {
    std::string told;
    Logged().Listen(&*world, [&](const LogMessage& message) { told += message.Text; });
    Kettles kettles;
    folder.Write("tables/Kettles.json", R"({ "Prices": { "Red": 5 },
        "Rows": [{ "Name": "Red", "Sise": 3 }] })");
    // A misspelt field is reported but the record still counts as read, unlike the missing comma
    // further down.
    EXPECT_TRUE(world->Get<Resources>().ReadRecord("tables/Kettles", kettles));
    EXPECT_EQ("Red", kettles.Rows.at(0).Name);
    EXPECT_EQ(R"(content/tables/Kettles.json, line 2: there is no field "Sise")", told);

    told.clear();
    folder.Write("tables/Kettles.json", R"({ "Prices": {},
        "Rows": [{ "Name": "Red" "Size": 3 }] })");
    EXPECT_FALSE(world->Get<Resources>().ReadRecord("tables/Kettles", kettles));
    EXPECT_EQ("content/tables/Kettles.json is broken in line 2", told);
}

TEST_F(Templates, CopiesOfLiveObjectsLackWhatIsBeingDestroyed) {
    SceneObject& door = world->Make("door");
    Label& old = door.Add<Label>();
    Panel& panel = door.Add<Panel>();
    Label& fresh = door.Add<Label>();
    panel._title = &old;
    panel._row = &fresh;
    // Takes effect at the end of a frame, and none runs here, so old is still attached while the
    // copy is made.
    old.Destroy();

    Panel& copy = Instantiate(panel);
    EXPECT_FALSE(copy._title);
    // With old left out, the copy of fresh is the first Label that Get meets.
    EXPECT_EQ(copy.Get<Label>(), copy._row.Get());
    // Asking for a copy of the very component that is going can't be met, so it throws.
    EXPECT_THROW(Instantiate(old), std::logic_error);
}
