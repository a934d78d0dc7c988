#pragma once
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace engine {

// The outlines of a short text in the interface's bold face, around its middle; capitals are as high as told.
std::vector<std::vector<Vector2>> LetterOutlines(const std::string& text, float height);

}  // namespace engine
