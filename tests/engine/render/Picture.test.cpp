#include "tests/support/Desert.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Picture, First) {
    Desert desert;
    desert.Picture("afternoon");
    desert.Look({-3, 2.2f, -16}, {-5, 2, -6});
    desert.SetHour(9);
    desert.Picture("morning");
    desert.SetHour(18.2f);
    desert.Look({16, 3, -16}, {0, 6, 0});
    desert.Picture("dusk");
    desert.SetHour(23);
    desert.Picture("night");
    desert.SetHour(12);
    desert.Look({-20, 60, -60}, {0, 2, 0});
    desert.Picture("above");
    desert.Look({-13, 5, -14}, {2, 2, 2});
    desert.SetRain(true);
    desert.Picture("rain");
}
