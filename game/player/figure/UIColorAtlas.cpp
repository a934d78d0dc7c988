#include "game/player/figure/UIColorAtlas.h"

#include "engine/render/Material.h"
#include "engine/scene/Resources.h"
#include "engine/scene/World.h"
#include "game/framework/tables/Table.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>

namespace ui {

bool UIColorAtlas::TryGet(engine::World& world, const std::string& spriteName, SpriteMaterial& spriteMaterial) const {
    spriteMaterial = {};
    for (const MaterialSprites& entry : _materialSpritesList) {
        if (!std::count(entry.Sprites.begin(), entry.Sprites.end(), spriteName)) continue;
        spriteMaterial.Sprite = UISupport::GetSprite(world, spriteName);
        if (!entry.Material.empty())
            spriteMaterial.Material = world.Get<engine::Resources>().Get<engine::Material>(entry.Material);
        return true;
    }
    return false;
}

}  // namespace ui

TABLE(ui::UIColorAtlas, "ColorAtlas")
