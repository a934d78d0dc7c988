#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Image;
}

namespace app {

// Holds a large picture only while it is seen.
class SpriteFromResourceLoader final : public engine::Component {
public:
    FIELDS(_spriteName)
    void LoadImage();
    void UnloadImage();

private:
    void Awake() override;
    void OnEnable() override { LoadImage(); }
    void OnDisable() override { UnloadImage(); }
    std::string _spriteName;
    engine::Ref<engine::Image> _image;
};

class SpriteFromResourceLoaderGroup final : public engine::Component {
public:
    FIELDS(_images)
    OPERATIONS(LoadImages, UnloadImages)
    void LoadImages();
    void UnloadImages();

private:
    std::vector<engine::Ref<SpriteFromResourceLoader>> _images;
};

}  // namespace app
