#include "game/offers/perks/TopAddWindowManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/money/coins/CoinsValue.h"
#include "game/offers/perks/PerksManager.h"

namespace offers {

void TopAddWindowView::Show(Kind kind, int count) {
    Object().SetActive(false);  // its animation begins anew
    _perks->SetActive(kind == Kind::Perks);
    _soft->SetActive(kind == Kind::Soft);
    _ferrite->SetActive(kind == Kind::Ferrite);
    _count->SetText("+" + std::to_string(count));
    GetTransform().SetLastSibling();
    Object().SetActive(true);
}

TopAddWindowManager::TopAddWindowManager(TopAddWindowManagerNeeds needs) : TopAddWindowManagerNeeds(needs) {
    using enum TopAddWindowView::Kind;
    _perkAdd.Listen(this, [this](int cards, const std::string&) { Show(Perks, cards); });
    _coinsAdd.Listen(this, [this](const money::CoinsValue& coins) {
        if (coins.Type == money::CoinsType::Ferrite) Show(Ferrite, coins.Quantity);
        if (coins.Type == money::CoinsType::Soft) Show(Soft, coins.Quantity);
    });
}

void TopAddWindowManager::Show(TopAddWindowView::Kind kind, int count) {
    constexpr double PAUSE_BETWEEN = 2.2;
    const auto show = [this, kind, count] {
        _pauseTime = _clock.Game() + PAUSE_BETWEEN;
        if (_view) _view->Show(kind, count);
    };
    const double wait = _pauseTime - _clock.Game();
    wait > 0 ? void(_later.In(this, wait, show, engine::Timing::Real)) : show();
}

}  // namespace offers

COMPONENT(offers::TopAddWindowView)
SERVICE(offers::TopAddWindowManager)
