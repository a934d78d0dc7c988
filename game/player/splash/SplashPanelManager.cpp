#include "game/player/splash/SplashPanelManager.h"

#include "engine/animation/Animator.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/player/hud/HudSignals.h"
#include "game/player/hud/ItemAdd.h"
#include "game/player/levels/LevelUp.h"
#include "game/ui/support/UISupport.h"

namespace player {

void SubMessage::Set(const SplashSub& sub) {
    ui::UISupport::SetSprite(_icon.Get(), sub.Icon);
    ui::UISupport::SetSprite(_background.Get(), sub.Background);
    _lable->SetText(sub.Text);
}

void SplashView::ShowItemGet(const ItemAdd& item, bool isLevelUp) {
    if (!item.Icon.empty()) ui::UISupport::SetSprite(_itemImage.Get(), item.Icon);
    if (!item.Name.empty()) _itemTitle->SetText(item.Name);
    _itemDescription->SetActive(!item.Subs.empty());
    for (std::size_t i = 0; i < _messages.size(); ++i) {
        const bool isUsed = i < item.Subs.size();
        _messages[i]->Object().SetActive(isUsed);
        if (isUsed) _messages[i]->Set(item.Subs[i]);
    }
    GetWorld().Get<engine::Later>().In(
        this, isLevelUp ? 6 : 0.5, [this] { _animItem->Fire("Show"); }, engine::Timing::Real);
}

bool SplashView::IsAnimate() const { return _animItem && _animItem->State().Clip == "SplashReward"; }

SplashPanelManager::SplashPanelManager(SplashView* view, app::ScreenMessage& screenMessage) : PanelManager(view) {
    screenMessage.Listen(this, &SplashPanelManager::OnMessage);
}
void SplashPanelManager::OnMessage(const ItemAdd& item) {
    if (!_view) return;
    const auto* levelUp = _view->GetWorld().Find<LevelUp>();
    _view->ShowItemGet(item, levelUp && levelUp->IsAnimate());
}

}  // namespace player

COMPONENT(player::SubMessage)
COMPONENT(player::SplashView)
SERVICE(player::SplashPanelManager)
