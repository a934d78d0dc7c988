/*
 * Sorts screens into named shapes and measures the rectangle before a camera. ZippedAspect folds
 * the shapes of Aspect into two.
 */
#include "game/framework/utilities/ScreenShape.h"

#include "engine/render/Camera.h"

#include <utility>

namespace framework {

AspectRatio AspectRatioUtils::Aspect(engine::Vector2 screen) {
    // Limits must ascend, since the first one above the ratio wins. A limit itself belongs to the
    // next row: 1024 by 768 isn't below 4 / 3 and becomes R4x3.
    static constexpr std::pair<float, AspectRatio> below[] = {
        {4 / 3.f, AspectRatio::R5x4},   {1.5625f, AspectRatio::R4x3}, {1.6f, AspectRatio::R25x16},
        {5 / 3.f, AspectRatio::R16x10}, {1.7f, AspectRatio::R5x3},    {16 / 9.f, AspectRatio::R17x10},
        {2.5f, AspectRatio::R18x9}};
    const float ratio = std::max(screen.x, screen.y) / std::min(screen.x, screen.y);
    for (auto [limit, aspect] : below)
        if (ratio < limit) return aspect;
    return AspectRatio::R16x9;
}

AspectRatio AspectRatioUtils::ZippedAspect(engine::Vector2 screen) {
    const AspectRatio aspect = Aspect(screen);
    // A ratio of 1.5 ends as R4x3, while 1.6 is R16x10 and so ends as R16x9.
    const bool square = aspect == AspectRatio::R5x4 || aspect == AspectRatio::R4x3 || aspect == AspectRatio::R25x16;
    return square ? AspectRatio::R4x3 : AspectRatio::R16x9;
}

void ScreenUtil::Init(const engine::Camera& camera) {
    const engine::Vector3 corner = camera.ToWorld(0, 0, 1), size = camera.ToWorld(corner.x, corner.y, 0);
    _screen = {corner.x, corner.y, std::abs(size.x), std::abs(size.y)};
    _init = true;
}

}  // namespace framework
