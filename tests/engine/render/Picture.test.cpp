#include "tests/support/Desert.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Picture, First) {
    Desert desert;
    desert.Picture("afternoon");
}
