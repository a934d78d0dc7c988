/*
 * Holds a plain record of a clip's name and length.
 */
#pragma once
#include <string>

namespace engine {

struct ClipLength {
    std::string Name;
    float Seconds = 0;
};

}  // namespace engine
