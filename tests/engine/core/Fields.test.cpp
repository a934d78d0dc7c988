/*
 * Writes records to JSON text and reads them back, and checks what happens to text that is broken
 * or doesn't fit. Two outcomes have to be kept apart: text that can't be read at all, or is of the
 * wrong kind for the target, makes FromJson() return false, while a single field that doesn't fit
 * is skipped and the call still succeeds. Enumerations are read by name or number and written as
 * numbers.
 */
#include "engine/core/Fields.h"

#include "engine/core/Curve.h"
#include "engine/core/OrderedMap.h"

#include <gtest/gtest.h>

#include <array>
#include <map>

using namespace engine;

ENUM(RespawnType, NewGame, Free, Watch = 5, Subscription)
FLAGS(Channel, None = 0, Red = 1 << 0, Green = 1 << 1, Both = Red | Green, Everything = -1)
struct Ingredient {
    std::string Uid;
    int Quantity = 1;
    // The order here also serves records written as bare lists: ["Nail", 3] fills Uid, then
    // Quantity.
    FIELDS(Uid, Quantity)
};
struct Recipe {
    RespawnType Type{};
    std::vector<::Ingredient> Ingredient;  // a field named like its type names the type in full
    std::int64_t Ticks = 0;
    float Share = 0;
    FIELDS(Type, Ingredient, Ticks, Share)
};

TEST(Fields, SavesAndTablesReadTheSameRecord) {
    Recipe recipe;
    // Comments, a comma at the end and unknown fields are accepted. Subscription follows Watch =
    // 5, so it is written as 6. Ticks is beyond 2^53, where a double no longer holds each whole
    // number, so it may not pass through one.
    ASSERT_TRUE(FromJson(R"({ "Type": "Subscription", // by name in a table
                              "Ingredient": [{"Uid": "Log"}, {"Uid": "Rope", "Quantity": 2}, ["Nail", 3]],
                              "Ticks": 638000000000000001, "Share": 0.1, "Unknown": {}, })",
                         recipe));
    const std::string text =
        R"({"Type":6,"Ingredient":[{"Uid":"Log","Quantity":1},{"Uid":"Rope","Quantity":2},{"Uid":"Nail","Quantity":3}],)"
        R"("Ticks":638000000000000001,"Share":0.1})";
    EXPECT_EQ(text, ToJson(recipe));
    recipe.Share = 0.f / 0.f;
    Recipe back;
    EXPECT_TRUE(FromJson(ToJson(recipe), back));
    EXPECT_EQ(0, back.Share);
}

struct Everything : Ingredient {
    bool On = false;
    std::uint8_t Small = 7;
    std::uint64_t Large = 0;
    double Real = 0.1;
    std::optional<Ingredient> Spare, Other;
    std::vector<bool> Bits;
    std::array<int, 3> Three{1, 2, 3};
    OrderedMap<std::string, float> Totals;
    std::map<int, Ingredient> Rows;
    OrderedSet<std::string> Seen;
    Vector3 At;
    Color Paint;
    Channel Channels = Channel::None;
    FIELDS_AFTER(Ingredient, On, Small, Large, Real, Spare, Other, Bits, Three, Totals, Rows, Seen, At, Paint, Channels)
};

TEST(Fields, EachKindReadsBackAsWritten) {
    Everything all;
    all.Uid = "quote \" back \\ line \n bell \a верёвка";
    all.Large = ~0ull;
    all.Spare.emplace().Uid = "spare";
    all.Bits = {true, false, true};
    all.Totals = {{"b", 0.25f}, {"a", 1e-9f}};
    all.Rows[-3].Uid = "row";
    all.Seen = {"z", "a"};
    all.At = {1, 0.1f, -2};
    all.Channels = Channel::Red | Channel::Green;
    const std::string text = ToJson(all);
    EXPECT_NE(text.npos, text.find(R"("Spare":{"Uid":"spare","Quantity":1},"Other":null,"Bits":[true,false,true])"))
        << text;
    // Maps are written as two parallel lists in order of insertion, so "b" stays ahead of "a".
    EXPECT_NE(text.npos, text.find(R"("Totals":{"_keys":["b","a"],"_values":[0.25,1e-09]})")) << text;
    Everything back;
    // Filled beforehand so that the null in the text has something to clear.
    back.Other.emplace();
    ASSERT_TRUE(FromJson(text, back));
    EXPECT_EQ(text, ToJson(back));
    EXPECT_EQ(all.Uid, back.Uid);
    EXPECT_FALSE(back.Other);
}

TEST(Fields, WhatDoesntFitLeavesItsFieldAlone) {
    Everything all;
    all.Totals["kept"] = 1;
    // Each value misses its field in its own way: 3000000000 is beyond int, 256 beyond eight bits,
    // one key has no value, and Blue is no channel, which also drops Red. The list [9] is short
    // but fits, so it replaces the first of three numbers.
    ASSERT_TRUE(FromJson(R"({"Uid": 5, "Quantity": 3000000000, "On": 1, "Small": 256, "Real": "x", "At": "far",
                             "Totals": {"_keys": ["a"], "_values": []}, "Three": [9], "Channels": "Red, Blue"})",
                         all));
    Everything same;
    same.Totals["kept"] = 1;
    same.Three[0] = 9;
    EXPECT_EQ(ToJson(same), ToJson(all));
    RespawnType type = RespawnType::Watch;
    // This is 2^32 + 1; cut down to 32 bits it would become 1, which is Free.
    EXPECT_TRUE(FromJson("4294967297", type));
    EXPECT_EQ(RespawnType::Watch, type);
    // The second to last text starts with a good record and still changes nothing: Small is 7 at
    // the end. A number too large for a double, 1e999, spoils the whole text and not just its
    // field.
    for (const char* broken : {"", "{", "{\"Small\": 1} x", "[1", "{\"Small\": 1e999}"})
        EXPECT_FALSE(FromJson(broken, all)) << broken;
    for (const char* other : {"5", "null", "\"Log\""}) EXPECT_FALSE(FromJson(other, all)) << other;
    EXPECT_FALSE(FromJson("{}", type));
    EXPECT_FALSE(FromJson(std::string(1'000'000, '['), all));  // deeper than any stack
    EXPECT_EQ(7, all.Small);
}

TEST(Fields, AnyKindMayStandAloneAndTextsHoldTexts) {
    RespawnType type{};
    EXPECT_TRUE(FromJson("\"Watch\"", type));
    EXPECT_EQ("5", ToJson(type));
    std::vector<std::string> list{ToJson(Ingredient{"Log"})};
    // The inner record is text within text, so its quotes are escaped and it takes a second
    // reading to get it out.
    EXPECT_EQ(R"(["{\"Uid\":\"Log\",\"Quantity\":1}"])", ToJson(list));
    Ingredient inner;
    EXPECT_TRUE(FromJson(ToJson(list), list));
    EXPECT_TRUE(FromJson(list[0], inner));
    EXPECT_EQ("Log", inner.Uid);
}

struct Hooked {
    int Sum = 0;
    std::vector<int> List;
    // List exists for the written form: Sum 5 goes out as [5, 1], and reading takes Sum from the
    // first entry. An empty list would make at(0) throw.
    void BeforeWriting() { List = {Sum, 1}; }
    void AfterReading() { Sum = List.at(0); }
    void Describe(Fields& fields) { fields.Field("_list", List); }
};

TEST(Fields, RecordsPrepareThemselves) {
    EXPECT_EQ(R"({"_list":[5,1]})", ToJson(Hooked{5}));
    Hooked read;
    ASSERT_TRUE(FromJson(R"({"_list":[9]})", read));
    EXPECT_EQ(9, read.Sum);
}

TEST(Fields, ColoursVectorsAndCurvesAreWrittenShort) {
    // The palette is shared by all colours, so it is taken away again below. It returns false for
    // names it doesn't know, and such entries, like the five-digit one, keep the default colour
    // and their place in the list.
    Color::Palette = [](std::string_view name, Color& color) {
        return name == "sand" ? (color = {1, 0.5f, 0}, true) : false;
    };
    std::vector<Color> colors;
    ASSERT_TRUE(FromJson(R"(["#ff0000", "#00ff0080", "sand", [0, 0, 1], "mud", "#12345"])", colors));
    EXPECT_EQ((std::vector<Color>{{1, 0, 0}, {0, 1, 0, 128 / 255.f}, {1, 0.5f, 0}, {0, 0, 1}, {}, {}}), colors);
    Color::Palette = nullptr;
    Curve curve;
    // Keys may come in any order and are sorted by time. Two keys at time 2 make a jump, where the
    // later one, 4, counts from that moment on. Outside its keys the curve holds the nearest end
    // value.
    ASSERT_TRUE(FromJson("[[1, 10], [0, 0], [2, 10], [2, 4]]", curve));
    for (auto [time, value] : {std::pair{-1, 0.f}, {0, 0.f}, {1, 10.f}, {2, 4.f}, {9, 4.f}})
        EXPECT_FLOAT_EQ(value, curve.At(time)) << time;
    EXPECT_FLOAT_EQ(10, curve.At(1.5f));  // never beyond its keys
    EXPECT_FLOAT_EQ(0.25, Curve::Line({0, 0}, {1, 1}).At(0.25f));
    Gradient gradient;
    ASSERT_TRUE(FromJson(R"([[0, "#000000"], [1, "#ffffff"]])", gradient));
    EXPECT_FLOAT_EQ(0.5, gradient.At(0.5f).g);
}

TEST(Enum, KnowsItsMembersByNameAndNumber) {
    EXPECT_EQ("Subscription", ToText(RespawnType::Subscription));
    EXPECT_EQ("3", ToText(RespawnType(3)));
    EXPECT_EQ(RespawnType::Watch, FromName<RespawnType>("Watch"));
    EXPECT_EQ(std::nullopt, FromName<RespawnType>("watch"));
    EXPECT_EQ(std::nullopt, FromName<RespawnType>("5"));
    RespawnType type{};
    EXPECT_TRUE(Parse("5", type));
    EXPECT_EQ(RespawnType::Watch, type);
    EXPECT_FALSE(Parse("Never", type));
    // This is 2^32, which would wrap round to 0 and pass for NewGame.
    EXPECT_FALSE(Parse("4294967296", type));  // too great for the enumeration
    EXPECT_EQ((std::vector{RespawnType::NewGame, RespawnType::Free, RespawnType::Watch, RespawnType::Subscription}),
              MembersOf<RespawnType>());
    // 1 | 2 is 3, which has a name of its own. Has() wants each bit asked for, so Red alone
    // doesn't hold Both.
    EXPECT_EQ("Both", ToText(Channel::Red | Channel::Green));
    EXPECT_TRUE(Has(Channel::Everything, Channel::Both));
    EXPECT_FALSE(Has(Channel::Red, Channel::Both));
    Channel channel{};
    EXPECT_TRUE(Parse("Green, Red", channel));
    EXPECT_EQ(Channel::Both, channel);
}
