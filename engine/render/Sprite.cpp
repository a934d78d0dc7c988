#include "engine/render/Sprite.h"

namespace engine {

std::shared_ptr<Sprite> Sprite::Whole(std::shared_ptr<engine::Texture> texture, std::string name) {
    if (!texture) return nullptr;
    auto sprite = std::make_shared<Sprite>();
    sprite->Name = std::move(name);
    sprite->Area = {0, 0, static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
    sprite->Texture = std::move(texture);
    return sprite;
}

}  // namespace engine
