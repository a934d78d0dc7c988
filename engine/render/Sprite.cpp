#include "engine/render/Sprite.h"

#include <utility>

namespace engine {

std::shared_ptr<Sprite> Sprite::Whole(std::shared_ptr<engine::Texture> texture, std::string name) {
    if (!texture) return nullptr;
    auto sprite = std::make_shared<Sprite>();
    sprite->Name = std::move(name);
    sprite->Size = {static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
    sprite->_spot.Page = std::move(texture);
    return sprite;
}

const TextureSpot& Sprite::Spot() const {
    if (const auto bring = std::exchange(Bring, {})) _spot = bring();
    return _spot;
}

Rect Sprite::Uv() const {
    const auto& [page, x, y] = Spot();
    if (!page) return {};
    const auto width = static_cast<float>(page->Width()), height = static_cast<float>(page->Height());
    return {static_cast<float>(x) / width, static_cast<float>(y) / height, Size.x * Density / width,
            Size.y * Density / height};
}

}  // namespace engine
