#include "game/offers/timeoffers/TimeOfferIconManager.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/time/Clock.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace offers {

class TimeOfferManager;

void TimeOfferIconView::SetOffers(const std::vector<TimeOfferSet::Offer>& offers) {
    const TimeOfferSet::Offer shown = Shown();
    std::erase_if(_icons, [&](const TimeOfferIcon& each) {
        const bool hasGone = !std::ranges::count(offers, each.Offer);
        if (hasGone) each.Object->Destroy();
        return hasGone;
    });
    for (const TimeOfferSet::Offer& each : offers) {
        if (each->Settings.IconTemplate.empty() || std::ranges::count(_icons, each, &TimeOfferIcon::Offer)) continue;
        const auto icon = _resources->Get(app::ResourceFolders::WindowOffer, each->Settings.IconTemplate);
        if (icon) _icons.push_back({each, &engine::Instantiate(*_di, icon->Object(), {.Parent = _iconPlace.Get()})});
    }
    _button->Object().SetActive(!_icons.empty());
    const auto at = std::ranges::find(_icons, shown, &TimeOfferIcon::Offer);
    if (!_icons.empty()) Show(at == _icons.end() ? 0 : at - _icons.begin());
}
void TimeOfferIconView::Switch(const TimeOfferSet::Offer& offer) {
    const auto at = std::ranges::find(_icons, offer, &TimeOfferIcon::Offer);
    if (at != _icons.end()) Show(at - _icons.begin());
}
void TimeOfferIconView::Show(std::size_t index) {
    _current = index;
    _switchTimer = 0;
    for (std::size_t i = 0; i < _icons.size(); ++i) _icons[i].Object->SetActive(i == index);
    ShowTime();
}

void TimeOfferIconView::Update() {
    if (_icons.empty()) return;
    ShowTime();
    _switchTimer += _clock->RealDelta();
    if (_icons.size() > 1 && _switchTimer > _offerSwitchDelay) Show((_current + 1) % _icons.size());
}
void TimeOfferIconView::ShowTime() {
    const auto seconds = static_cast<int>(*Shown()->ObservableShowTime);
    if (std::exchange(_shownTime, seconds) != seconds) _showTimer->SetText(framework::TimeUtil::GetHMS(seconds));
}

TimeOfferIconManager::TimeOfferIconManager(TimeOfferIconView* view, TimeOfferIconManagerNeeds needs)
    : Extends(view), TimeOfferIconManagerNeeds(needs) {
    if (!_view) return;
    const auto refresh = [this](const TimeOfferSet::Offer&) { _view->SetOffers(_offers.Offers()); };
    _offers.OnAddOffer.Listen(this, refresh);
    _offers.OnRemoveOffer.Listen(this, refresh);
    _view->SetOffers(_offers.Offers());
    _offers.CurrentOffer.Watch(this, [this](const TimeOfferSet::Offer& offer) { _view->Switch(offer); });
}
void TimeOfferIconManager::Listen() {
    _view->Button().Listen({this, [this] {
                                const TimeOfferSet::Offer shown = _view->Shown();
                                if (!shown || app::BlockMechanicsService::IsBlocked(app::EMechanic::HudButtons)) return;
                                _offers.SetCurrent(shown->Settings.Uid);
                                _windows.Window<TimeOfferManager>().Fire();
                            }});
}

}  // namespace offers

COMPONENT(offers::TimeOfferIconView)
SERVICE(offers::TimeOfferIconManager)
