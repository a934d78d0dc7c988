#include "tests/support/Desert.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Picture, First) {
    Desert desert;
    desert.Picture("afternoon");
    desert.Look({-4, 2.0f, -19}, {-2, 3, -6});
    desert.SetHour(9);
    desert.Picture("morning");
    desert.SetHour(18.2f);
    desert.Look({20, 3, -22}, {0, 6, 0});
    desert.Picture("dusk");
    desert.SetHour(23);
    desert.Picture("night");
    desert.SetHour(14.5f);
    desert.Look({-20, 60, -60}, {0, 2, 10});
    desert.Picture("above");
    desert.Look({-16, 6, -17}, {2, 3, 2});
    desert.SetRain(true);
    desert.Picture("rain");
}
