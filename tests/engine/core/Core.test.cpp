/*
 * Tries the small building blocks that other code leans on: type names and traits, a map that
 * remembers insertion order, random numbers, and globals that return to their first value. The
 * tests share nothing with each other; each makes its own objects and checks edge cases with exact
 * values.
 */
#include "engine/core/Global.h"
#include "engine/core/OrderedMap.h"
#include "engine/core/Random.h"
#include "engine/core/TypeName.h"
#include "engine/time/Value.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <limits>
#include <set>

using namespace engine;

namespace panels {
struct Panel {
    virtual ~Panel() = default;
};
struct ReplacePanel : Panel {};
struct CraftPanel : ReplacePanel {};
struct StaysOpen {
    int seconds = 0;
};
}  // namespace panels
TYPE_NAME(panels::ReplacePanel, "Construct.Replace.View.ReplacePanel")
TRAIT(panels::ReplacePanel, panels::StaysOpen{5})

TEST(TypeName, IsStoredAndFreeOfTheNamespace) {
    const panels::CraftPanel craft;
    const panels::ReplacePanel replace;
    // Both are seen through the base class, so TypeOf() must find the type of the actual object.
    const panels::Panel &first = craft, &second = replace;
    EXPECT_EQ("CraftPanel", TypeOf(first).Name());
    EXPECT_EQ("Construct.Replace.View.ReplacePanel", TypeOf(second).Name());
    EXPECT_EQ("ReplacePanel", TypeOf(second).ShortName());
    EXPECT_EQ(TypeOf<panels::ReplacePanel>(), TypeOf(second));
    EXPECT_EQ(5, TypeOf(second).Trait<panels::StaysOpen>()->seconds);
    EXPECT_FALSE(TypeOf(first).Has<panels::StaysOpen>());  // derived classes have none of their base's
}

TEST(OrderedMap, WalksInOrderOfInsertion) {
    OrderedMap<std::string, int> map{{"c", 1}, {"a", 2}};
    // This reference has to outlive a hundred insertions and erasures, since it is written to
    // afterwards. Setting "c" again keeps its place, while "a" is erased and added anew, so it
    // moves to the end.
    int& kept = map["b"];
    map["c"] = 3;
    for (int i = 0; i < 100; ++i) map["x" + std::to_string(i)] = i;
    for (int i = 0; i < 100; ++i) EXPECT_EQ(1u, map.erase("x" + std::to_string(i)));
    map.erase("a");
    map["a"] = 4;
    kept = 5;
    const auto copy = map;
    map.clear();
    std::string told;
    for (auto& [key, value] : copy) told += key + std::to_string(value);
    EXPECT_EQ("c3b5a4", told);
    EXPECT_EQ(5, copy.at("b"));
    EXPECT_THROW(copy.at("z"), std::out_of_range);
    auto moved = copy;
    const auto taken = std::move(moved);
    EXPECT_TRUE(moved.empty());
    EXPECT_EQ(copy, taken);
}

TEST(Random, KeepsToItsRangesAndReachesBothEnds) {
    Random random(1);
    std::set<int> out, in;
    for (int i = 0; i < 200; ++i) {
        out.insert(random.Int(-2, 2));
        in.insert(random.IntUpTo(-2, 2));
        const float share = random.Share();
        EXPECT_TRUE(share >= 0 && share <= 1);
        EXPECT_LE(random.InCircle().Length(), 1.0001f);
        EXPECT_NEAR(1, (random.Rotation() * Vector3::Up()).Length(), 1e-5);
    }
    EXPECT_EQ((std::set{-2, -1, 0, 1}), out);
    EXPECT_EQ((std::set{-2, -1, 0, 1, 2}), in);
    EXPECT_EQ(5, random.Int(5, 5));
    // Ranges that are empty or upside down give back their lower end. The widest one spans more
    // than an int can hold, so its width can't be worked out in int.
    EXPECT_EQ(5, random.IntUpTo(5, 4));
    EXPECT_EQ(2e9f, random.Float(2e9f, 2e9f));
    EXPECT_NO_THROW(random.Int(std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
    const std::string id = random.UniqueId();
    EXPECT_EQ(36u, id.size());
    // In the usual 8-4-4-4-12 layout, place 14 is the first digit of the third group, which tells
    // the version of a random id.
    EXPECT_EQ('4', id[14]);
    EXPECT_EQ(id.npos, id.find_first_not_of("0123456789abcdef-"));
    std::vector<int> list{1, 2, 3, 4, 5};
    random.Shuffle(list);
    std::sort(list.begin(), list.end());
    EXPECT_EQ((std::vector{1, 2, 3, 4, 5}), list);
}

TEST(Random, ASeedMeansTheSameOnEveryMachine) {
    // These exact numbers depend on the order of the calls. Braces evaluate from left to right, so
    // the three draws come in sequence and NextDouble() is the fourth.
    SeededRandom random(-7);
    EXPECT_EQ((std::vector{13, 13, -47}),
              (std::vector{random.Next(0, 100), random.Next(0, 100), random.Next(-50, 50)}));
    EXPECT_DOUBLE_EQ(0.057337956352714214, random.NextDouble());
}

TEST(Global, ReturnsToItsInitialValue) {
    static Global<bool> immortal{true};
    static Global<std::string> key{"none", Renew::WithScene};
    static Global<Value<bool>> flies{false};
    struct : Trackable {
        int heard = 0;
    } watcher;
    flies->OnChange(&watcher, [&](bool) { ++watcher.heard; });
    flies = true;
    EXPECT_EQ(1, watcher.heard);
    immortal = false;
    key = "axe";
    // Renewing with the scene resets key alone. Renewing with the program resets all three, key
    // included, and undoes the append made in place, so the initial text must be held apart from
    // the current one.
    GlobalBase::RenewAll(Renew::WithScene);
    EXPECT_FALSE(immortal);
    EXPECT_EQ("none", *key);
    key->append("!");
    GlobalBase::RenewAll(Renew::WithProgram);
    EXPECT_TRUE(immortal);
    EXPECT_EQ("none", *key);
    EXPECT_FALSE(**flies);
}
