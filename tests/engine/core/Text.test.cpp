#include "engine/core/Text.h"

#include "engine/core/DecimalComma.h"
#include "engine/core/Fields.h"

#include <gtest/gtest.h>

#include <clocale>
#include <cmath>
#include <limits>

using namespace engine;

namespace {

ENUM(Season, Dry, Wet = 4)

TEST(Numbers, RoundHalvesToEvenAndNeverGiveMinusZero) {
    for (auto [value, decimals, expected] : {std::tuple{0.5, 0, "0"},
                                             {1.5, 0, "2"},
                                             {-0.4, 0, "0"},
                                             {-2.5, 0, "-2"},
                                             {0.125, 2, "0.12"},
                                             {-0.001, 2, "0"},
                                             {1234.5678, 1, "1234.6"},
                                             {1e300, 2, "1e+300"}})
        EXPECT_EQ(expected, ToText(Round(value, decimals))) << value;
}

TEST(Numbers, ConversionsSaturate) {
    const double nan = std::nan(""), huge = 1e300;
    EXPECT_EQ((std::vector{0, std::numeric_limits<int>::max(), std::numeric_limits<int>::min(), -2, 2}),
              (std::vector{ToInt(nan), ToInt(huge), ToInt(-huge), ToInt(-2.9), RoundToInt(2.5)}));
    EXPECT_EQ(std::numeric_limits<std::int64_t>::max(), ToLong(9.3e18));
}

TEST(Numbers, TextsAreTheShortestThatReadBackTheSame) {
    for (const float value : {12.f, 12.5f, 0.1f, 1e-7f, 16777216.f, 3.4028235e38f, -0.f, 1.f / 3}) {
        float back = -1;
        EXPECT_TRUE(Parse(ToText(value), back));
        EXPECT_EQ(value, back);
    }
    EXPECT_EQ("12", ToText(12.f));
    EXPECT_EQ("0.1", ToText(0.1f));
    EXPECT_EQ("100000", ToText(1e5));
}

TEST(Numbers, AreReadWholeOrNotAtAll) {
    int whole = 7;
    for (const char* text : {"", " 5", "5 ", "5.0", "+5", "99999999999", "0x5", "5a"})
        EXPECT_FALSE(Parse(text, whole)) << text;
    EXPECT_EQ(7, whole);
    EXPECT_TRUE(Parse("-12", whole));
    EXPECT_EQ(-12, whole);
    double real = 7;
    EXPECT_FALSE(Parse("nan", real));
    EXPECT_TRUE(ParseLenient(" +1,250.5e1 ", real));
    EXPECT_EQ(12505, real);
    EXPECT_FALSE(ParseLenient("12 apples", real));
    EXPECT_FALSE(ParseLenient("+-5", real));
}

TEST(Texts, CountAndChangeCaseByCharacter) {
    EXPECT_EQ("ВЕРЁВКА ROPE", Upper("верёвка rope"));
    EXPECT_EQ("верёвка", Lower("ВЕРЁВКА"));
    EXPECT_EQ(7u, Characters("верёвка"));
    EXPECT_EQ("рёв", Excerpt("верёвка", 2, 3));
    EXPECT_EQ("", Excerpt("верёвка", 9));
    EXPECT_EQ(3u, Characters("a\xff\x62"));  // a broken byte is a character, too
}

TEST(Texts, AreSplitAndJoined) {
    EXPECT_EQ((std::vector<std::string>{"a", "", "b", ""}), Split("a,,b,", ","));
    EXPECT_EQ("a - b", Join({"a", "b"}, " - "));
    EXPECT_EQ("xbxb", Replace("abab", "a", "x"));
    EXPECT_EQ("a b", Trim(" \ta b\r\n"));
}

TEST(Format, FillsPatternsFromTranslations) {
    setlocale(LC_ALL, "");
    SetCurrency("€");
    EXPECT_EQ("05:65", Format("{0:D2}:{1:D2}", 5, 65));
    EXPECT_EQ("-05 5", Format("{0:D2} {1:D}", -5, 5));
    EXPECT_EQ("2.5 2.50 3 002", Format("{0:F1} {0:0.00} {1:0} {2:000}", 2.5f, 2.6, 2));
    EXPECT_EQ("1,234,567.80 €0.99 12.5", Format("{0:N2} {1:C2} {2:0.##}", 1234567.8, 0.99, 12.5));
    EXPECT_EQ("0.0 -1", Format("{0:F1} {1:F0}", -0.01, -1.2));
    EXPECT_EQ("40% 40%", Format("{0}% {1:0%}", 40, 0.4));
    EXPECT_EQ("Wet 3 rope True", Format("{0} {1} {2} {3}", Season::Wet, Season(3), std::string("rope"), true));
    EXPECT_EQ("{x}", Format("{{{0}}}", "x"));
    SetDecimalComma(true);
    EXPECT_EQ("1 234,50 2,5 2.5", Format("{0:N2} {1:F1} {2}", 1234.5, 2.5, "2.5"));
    SetDecimalComma(false);
}

TEST(Format, LeavesWhatItCantFillAsWritten) {
    for (const char* pattern : {"{1} left", "{} left", "{0:D2", "{0:Q} left", "{0:P0} left", "{-1}", "{", "a } b"})
        EXPECT_EQ(pattern, Format(pattern, 1.5));
    EXPECT_EQ("{0:D2}", Format("{0:D2}", 1.5));
}

}  // namespace
