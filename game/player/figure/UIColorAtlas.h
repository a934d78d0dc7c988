#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Material;
class World;
struct Sprite;
}  // namespace engine

namespace ui {

// Icons that take a building's colour, and the material that tints them; most need none.
class UIColorAtlas final : public engine::Trackable {
public:
    struct SpriteMaterial {
        std::shared_ptr<engine::Sprite> Sprite;
        std::shared_ptr<engine::Material> Material;
    };
    FIELDS(_materialSpritesList)
    bool TryGet(engine::World& world, const std::string& spriteName, SpriteMaterial& spriteMaterial) const;

private:
    struct MaterialSprites {
        std::string Material;
        std::vector<std::string> Sprites;
        FIELDS(Material, Sprites)
    };
    std::vector<MaterialSprites> _materialSpritesList;
};

}  // namespace ui
