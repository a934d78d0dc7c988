#include "game/app/dormant/SpriteFromResourceLoader.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/app/assets/ResourceManager.h"

namespace app {

void SpriteFromResourceLoader::Awake() { _image = Get<engine::Image>(); }

void SpriteFromResourceLoader::LoadImage() {
    if (!_image) _image = Get<engine::Image>();
    if (_image)
        _image->SetSprite(
            GetWorld().Get<ResourceManager>().GetAsset<engine::Sprite>(ResourceFolders::WindowSprites, _spriteName));
}
void SpriteFromResourceLoader::UnloadImage() {
    if (_image) _image->SetSprite(nullptr);
    GetWorld().Get<ResourceManager>().Dispose<engine::Sprite>(ResourceFolders::WindowSprites, _spriteName);
}

void SpriteFromResourceLoaderGroup::LoadImages() {
    for (auto& image : _images) image->LoadImage();
}
void SpriteFromResourceLoaderGroup::UnloadImages() {
    for (auto& image : _images) image->UnloadImage();
}

}  // namespace app

COMPONENT(app::SpriteFromResourceLoader)
COMPONENT(app::SpriteFromResourceLoaderGroup)
