#pragma once
#include "engine/scene/World.h"

#include <memory>
#include <string>
#include <string_view>

namespace engine {
class SpriteAtlas;
struct Sprite;
}  // namespace engine

namespace ui {

// All icons that the game knows by name: the shipped ones, and those of the downloaded assets once these are there.
class UIAtlases final : public engine::System {
public:
    explicit UIAtlases(engine::World& world) : System(world) {}
    void Init(const std::string& atlas);  // the shipped one
    void SetBundleAtlas(std::shared_ptr<const engine::SpriteAtlas> atlas) { _bundle = std::move(atlas); }

    // An unknown name shows the first icon, so that nobody meets an empty place.
    std::shared_ptr<engine::Sprite> GetSprite(const std::string& name) const;
    std::shared_ptr<engine::Sprite> GetSpriteWithoutErrorText(const std::string& name) const;
    void Prepare(const std::string& name) const;  // another thread makes it, so that it is ready when it is asked for

private:
    std::shared_ptr<const engine::SpriteAtlas> _buildIn, _bundle;
};

}  // namespace ui
