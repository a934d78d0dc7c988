/*
 * Shows gains one kind at a time. The signals only add to _waiting; Tick takes the first kind off
 * it, in the order of the enum, once the time has come and the HUD is in sight.
 */
#include "game/offers/perks/TopAddWindowManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/money/coins/CoinsValue.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/hud/HudSight.h"

#include <algorithm>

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
    _perkAdd.Listen(this, [this](int cards, const std::string&) { Add(Perks, cards); });
    _coinsAdd.Listen(this, [this](const money::CoinsValue& coins) {
        if (coins.Type == money::CoinsType::Ferrite) Add(Ferrite, coins.Quantity);
        if (coins.Type == money::CoinsType::Soft) Add(Soft, coins.Quantity);
    });
}

void TopAddWindowManager::Add(TopAddWindowView::Kind kind, int count) {
    constexpr double toOpen = 0.3;  // for a card that the same prize brings
    // At 10.0 an empty queue opens at 10.3, but if the last gain may be read until 11.5, that
    // stands.
    if (_waiting.empty()) _nextTime = std::max(_nextTime, _clock.Real() + toOpen);
    // Gains of one kind add up while they wait: 1 and 2 show as "+3".
    _waiting[kind] += count;
}
void TopAddWindowManager::Tick() {
    constexpr double toRead = 2.2;
    if (!_view) return;
    // Leaves _waiting untouched, so those gains are shown later.
    if (!_sight.IsClear())
        return _view->Object().SetActive(false);  // it would lie on their tabs, or tell what an idol has yet to give
    if (_waiting.empty() || _clock.Real() < _nextTime) return;
    const auto [kind, count] = *_waiting.begin();
    // kind and count are copies, so they outlive the entry.
    _waiting.erase(_waiting.begin());
    _nextTime = _clock.Real() + toRead;
    _view->Show(kind, count);
}

}  // namespace offers

COMPONENT(offers::TopAddWindowView)
SERVICE(offers::TopAddWindowManager)
