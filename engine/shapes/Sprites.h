#pragma once
// Flat pictures made from text: content/sprites/FOLDER/NAME.json, or else the shape of that name, photographed.

#include "engine/render/Sprite.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// "Frames/Panel", "Tools/BigAxe"; its own name is the last part. None for an unknown name. On the game's thread; a
// resource too, like the atlas.
std::shared_ptr<Sprite> LoadSprite(const std::string& name);
// The bare picture, for what isn't drawn on canvases.
std::shared_ptr<Texture> DrawSprite(const std::string& name);
// Begins to make it on another thread, so that a later load needn't wait.
void PrepareSprite(const std::string& name);

// A list of sprites from content/atlases/NAME.json: ["Frames/*", "Tools/BigAxe", {"axe_big": "Tools/BigAxe"}]. The
// first of a name wins. Each is made when it is first asked for, or before that in spare time, and kept on the disk.
class SpriteAtlas final {
public:
    struct Entry {
        std::string Name, Source;  // as the game calls it, and its text
    };
    static std::shared_ptr<SpriteAtlas> Load(const std::string& name);
    explicit SpriteAtlas(const std::vector<Entry>& entries);

    std::shared_ptr<Sprite> First() const;                      // none in an empty list
    std::shared_ptr<Sprite> Find(std::string_view name) const;  // none for an unknown name
    void Prepare(std::string_view name) const;                  // begins to make it on another thread

private:
    struct Slot {
        std::string Source;
        mutable std::shared_ptr<Sprite> Made;
    };
    std::map<std::string, Slot, std::less<>> _slots;
    std::string _first;
};

}  // namespace engine
