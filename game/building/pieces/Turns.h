#pragma once
// How a piece lies, by its angle.

#include "engine/core/Maths.h"

namespace building {

inline int QuarterTurns(float angle) { return static_cast<int>(std::lround(angle / 90)) & 3; }
inline bool IsDiagonal(float angle) { return std::abs(std::fmod(std::abs(angle), 90.f) - 45) < 0.1f; }
inline bool IsAcross(float angle) {  // the piece's width along x lies along z
    return std::abs(angle - std::round(angle / 90) * 90) < 0.1f && QuarterTurns(angle) % 2 == 1;
}

// The corners of a cell, 1 or -1 along each axis. Half a floor has its right angle at the corner of its own quarter
// turns.
inline engine::Vector3 Corner(int turns) {
    constexpr engine::Vector3 corners[]{{1, 0, -1}, {-1, 0, -1}, {-1, 0, 1}, {1, 0, 1}};
    return corners[turns & 3];
}

}  // namespace building
