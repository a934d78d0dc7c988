#include "game/stations/dormant/BuyMoreManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/framework/localization/Localization.h"
#include "game/stations/processes/ProcessesManager.h"
#include "game/stations/processes/ProcessesSettings.h"

#include <algorithm>

namespace stations {

std::string HoursOrDays(const framework::LocalizationManager& localization, int seconds) {
    constexpr int hour = 60 * 60, day = 24 * hour;
    const int count = seconds < day ? seconds / hour : seconds / day;
    const std::string word = (seconds < day ? "Hour" : "Day") + std::to_string(std::clamp(count, 1, 3));
    return std::to_string(count) + " " + localization.Get("BuyProcessWindow", word);
}

void BuyMoreButton::Set(const std::string& time, int cost) {
    _video->SetActive(cost == 0), _money->SetActive(cost > 0);
    _price->SetText(engine::ToText(cost));
    _time->SetText(time);
}

void BuyMoreView::SetOffers(const std::vector<ProcessTimer>& offers) {
    for (std::size_t i = 0; i < _buttons.size(); ++i) {
        _buttons[i]->Object().SetActive(i < offers.size());
        if (i < offers.size()) _buttons[i]->Set(HoursOrDays(*_localization, offers[i].Time), offers[i].Cost);
    }
}
void BuyMoreView::Listen(engine::Callback<int> onClick, engine::Callback<> onClose) {
    for (int i = 0; i < static_cast<int>(_buttons.size()); ++i) _buttons[i]->Listen({this, [=] { onClick(i); }});
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void BuyMoreView::Unlisten() {
    for (const auto& button : _buttons) button->Unlisten();
    _close->Unlisten();
}

void BuyMoreManager::Listen() {
    _view->SetOffers(_processes.GetOffers());
    _view->Listen({this, &BuyMoreManager::OnClick}, {this, [this] { CloseSelf(); }});
}
void BuyMoreManager::OnClick(int offer) {
    if (_processes.GetOffers().at(offer).Cost > 0) return _processes.BuyProcess(offer);
    _advertiseShow.ShowVideo("addprocess", {this, [this, offer] { _processes.BuyProcess(offer); }});
}

}  // namespace stations

COMPONENT(stations::BuyMoreButton)
COMPONENT(stations::BuyMoreView)
SERVICE(stations::BuyMoreManager)
