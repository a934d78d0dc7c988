#include "game/ui/support/UISupport.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/time/Tween.h"
#include "game/ui/support/UIAtlases.h"

namespace ui {

std::shared_ptr<engine::Sprite> UISupport::GetSprite(engine::World& world, const std::string& name) {
    return name.empty() ? nullptr : world.Get<UIAtlases>().GetSprite(name);
}

void UISupport::SetSprite(engine::Image* image, const std::string& name) {
    if (!image) return;
    auto sprite = GetSprite(image->GetWorld(), name);
    image->SetEnabled(sprite != nullptr);
    if (sprite) image->SetSprite(std::move(sprite));
}

engine::Tween UISupport::DoAlpha(engine::Group& group, float endValue, float duration) {
    return group.GetWorld().Get<engine::Tweens>().Fade(group, endValue, duration);
}

engine::Vector2 UISupport::GetSize(engine::World& world, const std::string& name) {
    const auto sprite = GetSprite(world, name);
    return sprite ? sprite->Size : engine::Vector2{};
}

}  // namespace ui
