#include "game/menus/main/SidePanel.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/menus/settings/SocialButtonSettings.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace menus {

void SocialButton::Set(const SocialPage& page) {
    _page = &page;
    if (_icon) ui::UISupport::SetSprite(_icon.Get(), page.Icon);
}
void SocialButton::Listen(engine::Callback<const SocialPage&> click) {
    _button->Listen({this, [this, click = std::move(click)] { click(*_page); }});
}
void SocialButton::Unlisten() { _button->Unlisten(); }

void SidePanel::Add(const SocialPage& page) {
    SocialButton& button = engine::Instantiate(*_template, _container.Get());
    button.Set(page);
    _socials.push_back(&button);
}
void SidePanel::Listen(const engine::Callback<const SocialPage&>& click) {
    for (const auto& button : _socials) button->Listen(click);
}
void SidePanel::Unlisten() {
    for (const auto& button : _socials) button->Unlisten();
}

void SidePanel::PlayAnimation() {
    _group->SetAlpha(0);
    _appearing =
        GetWorld().Get<engine::Tweens>().Fade(*_group, 1, 1.1f).SetDelay(1 / 3.f).SetEase(engine::Ease::InOutCubic);
}

}  // namespace menus

COMPONENT(menus::SocialButton)
COMPONENT(menus::SidePanel)
