#pragma once
#include "engine/core/Maths.h"
#include "engine/render/Color32.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Random;
}

namespace framework {

class ColorUtils {
public:
    static std::string GetHex(engine::Color32 color);       // "#FF8000", without alpha
    static engine::Color32 FromHex(std::string_view text);  // white for what isn't one
    static engine::Color32 GetRandom(engine::Random& random);
    static engine::Color32 GetLightReverseColor(engine::Color32 color);
    static engine::Vector3 RGBToHSV(engine::Color color);  // each from 0 to 1
    static engine::Color32 HsvToRgb(float h, float s, float v);

    // Strong colours, each well apart from the last.
    engine::Color32 GetRandomColor(engine::Random& random);

private:
    float _lastH = 0;
};

}  // namespace framework
