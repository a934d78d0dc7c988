#include "game/offers/missing/EnergyOfferManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/money/coins/ICoins.h"

#include <algorithm>

namespace offers {

void EnergyOfferView::Listen(engine::Callback<> video, engine::Callback<> dublons, engine::Callback<> no) {
    _videoBuy->Listen(std::move(video));
    _dublonBuy->Listen(std::move(dublons));
    ListenNo(std::move(no));
}
void EnergyOfferView::Unlisten() {
    _videoBuy->Unlisten();
    _dublonBuy->Unlisten();
    OfferWindow::Unlisten();
}
void EnergyOfferView::Show(int portion, int full, int price, int dublons) {
    _videoAmount->SetText(engine::Format("+{0}", portion));
    _fullAmount->SetText(engine::Format("+{0}", full));
    _price->SetText(engine::ToText(price));
    _dublons->SetText(engine::ToText(dublons));
}

int EnergyOfferManager::Missing() const { return std::max(_stamina.GetMax() - _stamina.GetCurrent(), 0); }

void EnergyOfferManager::Open(EnergyOfferData data) { _data = std::move(data); }
void EnergyOfferManager::Listen() {  // also when another window above it has closed
    _view->Show(_data.PortionSize, Missing(), _data.MaxPrice, _coins.GetRuby());
    _view->Listen({this, &EnergyOfferManager::OnBuyAd}, {this, &EnergyOfferManager::OnBuyRuby},
                  {this, [this] { CloseSelf(); }});
}
void EnergyOfferManager::OnBuyAd() {
    _advertise.ShowVideo(_data.AnalyticPlacement, {this, [this, portion = _data.PortionSize] {
                                                       _stamina.Add(portion);
                                                       CloseSelf();
                                                   }});
}
// Too few dublons are offered above this window, which stays.
void EnergyOfferManager::OnBuyRuby() {
    if (!Missing()) return CloseSelf();  // he has rested meanwhile
    _dublons.SubtractExtended.Fire({.Dublon = _data.MaxPrice,
                                    .OnEnough = {this,
                                                 [this] {
                                                     _stamina.Add(Missing());
                                                     CloseSelf();
                                                 }},
                                    .Placement = _data.AnalyticPlacement});
}

}  // namespace offers

COMPONENT(offers::EnergyOfferView)
SERVICE(offers::EnergyOfferManager)
