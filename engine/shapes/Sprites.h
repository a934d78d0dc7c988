#pragma once
// Flat pictures made from text: content/sprites/FOLDER/NAME.json, or else the shape of that name, photographed.

#include "engine/render/Sprite.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// "Frames/Panel", "Tools/BigAxe"; its own name is the last part. None for an unknown name. On the game's thread; a
// resource too, like the atlas.
std::shared_ptr<Sprite> LoadSprite(const std::string& name);
// Begins to make it on another thread, so that a later load needn't wait.
void PrepareSprite(const std::string& name);

// A list of sprites from content/atlases/NAME.json: ["Frames/*", "Tools/BigAxe", {"axe_big": "Tools/BigAxe"}]. The
// first of a name wins.
class SpriteAtlas final {
public:
    static std::shared_ptr<SpriteAtlas> Load(const std::string& name);
    explicit SpriteAtlas(std::vector<std::shared_ptr<Sprite>> sprites);

    const std::vector<std::shared_ptr<Sprite>>& Sprites() const { return _sprites; }  // in the text's order
    std::shared_ptr<Sprite> Find(std::string_view name) const;                        // none for an unknown name

private:
    std::vector<std::shared_ptr<Sprite>> _sprites;
};

}  // namespace engine
