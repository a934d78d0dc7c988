#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Maths.h"

namespace engine {
class Camera;
}

namespace framework {

ENUM(AspectRatio, R5x4, R4x3, R5x3, R25x16, R16x10, R17x10, R16x9, R18x9)

struct AspectRatioUtils {
    // Goes by the longer side over the shorter. 16:9 itself counts as R18x9, and only what is longer than 5:2 as R16x9.
    static AspectRatio Aspect(engine::Vector2 screen);
    static AspectRatio ZippedAspect(engine::Vector2 screen);  // R4x3 or R16x9
    static bool Between(float value, float min, float max) { return min <= value && value < max; }
};

// The screen's rectangle in the world, a metre before a camera.
class ScreenUtil {
public:
    void Init(const engine::Camera& camera);
    bool IsInit() const { return _init; }
    const engine::Rect& Screen() const { return _screen; }

private:
    engine::Rect _screen;
    bool _init = false;
};

}  // namespace framework
