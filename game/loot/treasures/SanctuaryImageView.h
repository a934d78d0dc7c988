#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <array>
#include <memory>
#include <vector>

namespace engine {
class Material;
}

namespace loot {

// The carved wall of the sanctuary: a line fills up for each skull that came home, and the main line a part further.
class SanctuaryImageView final : public engine::Component {
public:
    FIELDS(_size, _material, _speedFillLine, _speedFillMainLine, _skulls)
    void Show(int count);

private:
    void Awake() override;
    void Update() override;

    engine::Vector2 _size{3, 2};  // metres
    std::shared_ptr<engine::Material> _material;
    float _speedFillLine = 0.5f, _speedFillMainLine = 0.3f;  // shares a second
    std::vector<engine::Ref<engine::SceneObject>> _skulls;
    std::array<float, 5> _values{}, _goals{};  // of the lines; the last is the main one
};

// Wheels of stone that have turned since long before.
class SanctuaryGears final : public engine::Component {
public:
    struct SanctuaryGearsValue {
        engine::Ref<engine::Transform> Gear;
        float Speed = 0;  // degrees a second
        FIELDS(Gear, Speed)
    };
    FIELDS(_gears)

private:
    void Update() override;
    std::vector<SanctuaryGearsValue> _gears;
};

}  // namespace loot
