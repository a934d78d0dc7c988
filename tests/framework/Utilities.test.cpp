#include "game/framework/dormant/BinaryUtils.h"
#include "game/framework/dormant/CoRoutine.h"
#include "game/framework/dormant/ColorUtils.h"
#include "game/framework/dormant/MathUtils.h"
#include "game/framework/dormant/QuTree.h"
#include "game/framework/dormant/Texts.h"
#include "game/framework/localization/Language.h"
#include "game/framework/time/Timestamps.h"
#include "game/framework/utilities/Cost.h"
#include "game/framework/utilities/D.h"
#include "game/framework/utilities/ScreenShape.h"
#include "game/framework/utilities/TimeUtil.h"

#include <gtest/gtest.h>

using namespace framework;

TEST(Utilities, LabelsAndPrices) {
    for (auto [seconds, hms, hm, price] : {std::tuple{0, "00:00", "00:00", 0},
                                           {30, "00:30", "00:00", 1},
                                           {61, "01:01", "00:01", 2},
                                           {3600, "01:00:00", "01:00", 40},
                                           {86'400, "24:00:00", "24:00", 520},
                                           {604'800, "168:00:00", "168:00", 2000}}) {
        EXPECT_EQ(hms, TimeUtil::GetHMS(seconds));
        EXPECT_EQ(hm, TimeUtil::GetHM(seconds));
        EXPECT_EQ(price, Cost::GetInt(float(seconds))) << seconds;
    }
    EXPECT_EQ("01:02:03", LongUtils::FormatTime(3723));
    EXPECT_EQ("45s", LongUtils::FormatTime(45));
    EXPECT_EQ("1 234 567", Helpers::SetSpaces("1234567"));
    EXPECT_EQ("999", Helpers::SetSpaces("999"));
}

TEST(Utilities, ScreensByShape) {
    for (auto [width, height, aspect] : {std::tuple{1920, 1080, AspectRatio::R18x9},
                                         {1080, 1920, AspectRatio::R18x9},
                                         {2560, 1024, AspectRatio::R16x9},
                                         {1024, 768, AspectRatio::R4x3},
                                         {1280, 1024, AspectRatio::R5x4},
                                         {2560, 1600, AspectRatio::R16x10},
                                         {1280, 768, AspectRatio::R5x3}})
        EXPECT_EQ(aspect, AspectRatioUtils::Aspect({float(width), float(height)})) << width << " x " << height;
}

TEST(Utilities, TimeServersAreReadWithCare) {
    EpochLinuxTimeParser parser;
    EXPECT_TRUE(parser.Parse("0"));
    EXPECT_EQ(621'355'968'000'000'000, parser.Timestamp());
    for (const char* text : {"abc", "", "9223372036854775807", "253402300800"}) {
        EXPECT_FALSE(parser.Parse(text)) << text;
        EXPECT_EQ(-1, parser.Timestamp());
    }
}

TEST(Utilities, LanguagesFallBackToTheirNeighbours) {
    const LanguageGroups groups;
    const std::vector offered{Language::English, Language::Russian};
    EXPECT_EQ(Language::Russian, groups.FindSubstitution(LanguageOfDevice("Ukrainian"), offered));
    EXPECT_EQ(Language::English, groups.FindSubstitution(LanguageOfDevice("Afrikaans"), offered));
    const LanguageGroups circle{{{{Language::Danish}, Language::Dutch}, {{Language::Dutch}, Language::Danish}}};
    EXPECT_EQ(Language::English, circle.FindSubstitution(Language::Danish, offered));
}

TEST(Utilities, ColoursThereAndBack) {
    EXPECT_EQ("#FF8000", ColorUtils::GetHex({255, 128, 0, 10}));
    EXPECT_EQ(engine::Color32(255, 128, 0), ColorUtils::FromHex("#FF8000"));
    for (const char* text : {"#fff", "#ffff", "#zzzzzz", ""}) EXPECT_EQ(engine::Color32(), ColorUtils::FromHex(text));
    const engine::Vector3 hsv = ColorUtils::RGBToHSV({0.2f, 0.4f, 0.6f});
    EXPECT_EQ(engine::Color32(51, 102, 153), ColorUtils::HsvToRgb(hsv.x, hsv.y, hsv.z));
}

TEST(Utilities, DiagnosticsAreBuiltWhateverTheyAreGiven) {
    EXPECT_EQ("", D::Plain().ToString());
    EXPECT_EQ("rope 2.5 Null ", D::Plain("rope", 2.5f, nullptr).ToString());
    EXPECT_EQ("{1} of 1.50", D::Format("{0} of {1:F2}", "{1}", 1.5).ToString());
    EXPECT_EQ("{0} of {1} 3 ", D::Format("{0} of {1}", 3).ToString());
    EXPECT_EQ("1 2 ", D::Format(1, 2).ToString());
    EXPECT_EQ("<color=red><b>left </b></color>", D::Plain("left").Bold().Red().ToString());
}

TEST(Utilities, PointsAndLinesInThePlane) {
    const std::vector<engine::Vector2> deck{{0, 0}, {4, 0}, {4, 2}, {0, 2}};
    EXPECT_TRUE(MathUtils::ContainsPoint(deck, {1, 0})) << "the lower edge belongs to it";
    EXPECT_FALSE(MathUtils::ContainsPoint(deck, {1, 2}));
    EXPECT_FALSE(MathUtils::ContainsPoint({}, {0, 0}));
    engine::Vector3 meeting;
    EXPECT_TRUE(MathUtils::LineIntersect(meeting, {0, 0, 0}, {1, 0, 0}, {3, -1, 0}, {0, 2, 0}));
    EXPECT_EQ((engine::Vector3{3, 0, 0}), meeting);
    EXPECT_FALSE(MathUtils::LineIntersect(meeting, {0, 0, 0}, {1, 0, 0}, {3, -1, 1}, {0, 2, 0}));
    EXPECT_FLOAT_EQ(270, MathUtils::PointDirection({0, 0}, {0, -1}));
    EXPECT_FLOAT_EQ(10, MathUtils::SetAngle(0, 50, 10));
}

TEST(Utilities, AListThatPromisesMoreThanThereIsGivesWhatThereIs) {
    std::vector<std::uint8_t> bytes(15);
    BinaryUtils::WriteIntList(bytes, 2, {7, -8});
    const std::vector<std::int32_t> both{7, -8};
    EXPECT_EQ(both, BinaryUtils::ReadIntList(bytes, 2));
    bytes[2] = 200;
    EXPECT_EQ(both, BinaryUtils::ReadIntList(bytes, 2));
    bytes[5] = 0xff;  // a count below 0
    for (std::size_t offset : {2, 14, 99}) EXPECT_TRUE(BinaryUtils::ReadIntList(bytes, offset).empty()) << offset;
}

TEST(Utilities, TheTreeSplitsWhenItIsFull) {
    struct Bush : IQuadTreeObject {
        explicit Bush(engine::Vector2 p) : place(p) {}
        engine::Vector2 GetPosition() const override { return place; }
        engine::Vector2 place;
    };
    std::vector<Bush> bushes{Bush({1, 1}), Bush({9, 1}), Bush({1, 9}), Bush({9, 9}), Bush({10, 5})};
    QuTree<Bush> tree({0, 0, 10, 10}, 4, 1);
    for (Bush& bush : bushes) tree.Insert(&bush);
    EXPECT_EQ(4, tree.Count({0, 0, 20, 20})) << "the one on the upper edge went with the split";
    EXPECT_EQ(std::vector{&bushes[3]}, tree.RetrieveObjectsInArea({8, 8, 2, 2}));
    EXPECT_FALSE(tree.RetrieveObjectsInArea({30, 30, 1, 1}));
}

namespace {

struct Baker : engine::Trackable {
    engine::Routine Knead(int steps) {
        for (int i = 1; i <= steps; ++i) co_yield i;
    }
    engine::Routine Bake(std::string& log) {
        co_await Knead(2);
        log += "baked";
        co_yield 7;
    }
    engine::Routine Burn() {
        co_await engine::NextFrame();
        throw std::runtime_error("black");
    }
};

}  // namespace

TEST(CoRoutines, RunToTheirEndWithinACall) {
    Baker baker;
    std::string log;
    EXPECT_EQ(7, CoRoutineUtil::SyncWaitGet<int>(baker.Bake(log)));
    EXPECT_EQ("baked", log);
    std::vector<engine::Routine> both;
    both.push_back(baker.Knead(1));
    both.push_back(baker.Knead(3));
    CoRoutineUtil::SyncWait(CoRoutineUtil::MakeParallelGroup(std::move(both)));
    try {
        CoRoutineUtil::SyncWait(baker.Burn());
        FAIL();
    } catch (const CoRoutine::CoRoutineException& failed) {
        EXPECT_STREQ("Coroutine Object Trace: Baker\n", failed.what());
    }
    EXPECT_THROW(CoRoutineUtil::SyncWait(CoRoutineUtil::Wrap<std::string>(baker.Knead(1))), std::exception);
}
