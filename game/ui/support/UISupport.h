#pragma once
#include "engine/core/Maths.h"

#include <memory>
#include <string>

namespace engine {
class Group;
class Image;
class Tween;
class World;
struct Sprite;
}  // namespace engine

namespace ui {

// What views do with icons and groups.
struct UISupport {
    static void SetSprite(engine::Image* image, const std::string& name);  // an empty name hides the image
    static std::shared_ptr<engine::Sprite> GetSprite(engine::World& world, const std::string& name);
    static engine::Tween DoAlpha(engine::Group& group, float endValue, float duration);
    static engine::Vector2 GetSize(engine::World& world, const std::string& name);  // in pixels
};

}  // namespace ui
