#pragma once
#include "engine/core/Life.h"
#include "engine/core/Maths.h"

#include <optional>
#include <string>

namespace engine {
class SceneObject;
}

namespace markers {

// How a thing is to be marked or outlined. Lengths are in metres.
struct MarkerSettings {
    engine::SceneObject* Root = nullptr;          // the thing; it has one marker at most
    std::optional<engine::Vector3> LayerPoint{};  // the ground below, else a ray looks for it
    engine::Callback<> OnClick{};
    std::string Icon{};  // empty: a hand
    bool IsOn = true;
    float Distance = 5, MinDistance = 0;  // the second for dots only
    bool OnMinHeightStick = false;
    std::string StationKind{};  // "Sequence", "Drop", or any other
    engine::Color IconColor{};
};

}  // namespace markers
