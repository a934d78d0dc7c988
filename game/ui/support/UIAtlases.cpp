#include "game/ui/support/UIAtlases.h"

#include "engine/scene/ComponentType.h"
#include "engine/shapes/Sprites.h"

namespace ui {

void UIAtlases::Init(const std::string& atlas) { _buildIn = engine::SpriteAtlas::Load(atlas); }

std::shared_ptr<engine::Sprite> UIAtlases::GetSpriteWithoutErrorText(const std::string& name) const {
    for (const auto& atlas : {_buildIn, _bundle})
        if (auto sprite = atlas ? atlas->Find(name) : nullptr) return sprite;
    return nullptr;
}

void UIAtlases::Prepare(const std::string& name) const {
    for (const auto& atlas : {_buildIn, _bundle})
        if (atlas) atlas->Prepare(name);
}

std::shared_ptr<engine::Sprite> UIAtlases::GetSprite(const std::string& name) const {
    if (auto sprite = GetSpriteWithoutErrorText(name)) return sprite;
    engine::Log("no icon named " + name);
    return _buildIn ? _buildIn->First() : nullptr;
}

}  // namespace ui

SYSTEM(ui::UIAtlases)
