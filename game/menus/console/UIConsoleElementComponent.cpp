#include "game/menus/console/UIConsoleElementComponent.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/ui/support/UISupport.h"

namespace menus {
namespace {

constexpr float In = 0.2f, Stays = 1, Out = 0.4f, OnTheWay = 0.2f;  // seconds

}  // namespace

void UIConsoleElementComponent::Show(engine::Vector3 from, const std::string& icon, const std::string& background,
                                     const std::string& text, engine::Callback<> onHide) {
    _onHide = std::move(onHide);
    GetTransform().SetPosition(from);
    ui::UISupport::SetSprite(_icon.Get(), icon);
    ui::UISupport::SetSprite(_background.Get(), background.empty() ? "Plate" : background);
    _label->SetText(text);
    _canvas->SetAlpha(0);
    Object().SetActive(true);
    GetTransform().SetLastSibling();
    auto& tweens = GetWorld().Get<engine::Tweens>();
    _life = tweens.Sequence(this)
                .Append(tweens.Fade(*_canvas, 1, In))
                .Wait(Stays)
                .Append(tweens.Fade(*_canvas, 0, Out))
                .OnEnd(this, &UIConsoleElementComponent::Hide);
}
void UIConsoleElementComponent::Move(engine::Vector3 to) {
    _way = GetWorld().Get<engine::Tweens>().Move(GetTransform(), to, OnTheWay);
}
void UIConsoleElementComponent::Hide() {
    Object().SetActive(false);
    std::exchange(_onHide, {})();
}

}  // namespace menus

COMPONENT(menus::UIConsoleElementComponent)
