#pragma once
#include "game/money/dublons/DublonSignals.h"
#include "game/offers/missing/OfferWindow.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace ads {
class AdvertiseShow;
}
namespace craft {
struct ICraftStaminaManager;
}
namespace money {
struct ICoins;
}

namespace offers {

enum class EEnergyType { Craft };

struct EnergyOfferData {
    EEnergyType EnergyType = EEnergyType::Craft;
    std::string AnalyticPlacement;
    int MaxPrice = 0;     // dublons for all the strength that he lacks
    int PortionSize = 0;  // strength for one video
};

class EnergyOfferView final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _videoBuy, _dublonBuy, _videoAmount, _fullAmount, _price, _dublons)
    void Listen(engine::Callback<> video, engine::Callback<> dublons, engine::Callback<> no);
    void Unlisten() override;
    void Show(int portion, int full, int price, int dublons);
    using OfferWindow::Show;

private:
    engine::Ref<ui::UISimpleButton> _videoBuy, _dublonBuy;
    engine::Ref<engine::Text> _videoAmount, _fullAmount, _price, _dublons;
};

struct EnergyOfferManagerNeeds {
    using FromContainer = void;
    craft::ICraftStaminaManager& _stamina;
    money::ICoins& _coins;
    money::DublonSignals _dublons;
    ads::AdvertiseShow& _advertise;
};

// Sells strength to a player who lacks it: some for a video, all of it for dublons.
class EnergyOfferManager final
    : public engine::Extends<ui::WindowManager<EnergyOfferView>, ui::IOpen<EnergyOfferData>, ui::IPopUp>,
      EnergyOfferManagerNeeds {
public:
    EnergyOfferManager(EnergyOfferView* view, EnergyOfferManagerNeeds needs)
        : Extends(view), EnergyOfferManagerNeeds(needs) {}
    void Open(EnergyOfferData data) override;
    void Listen() override;

private:
    void OnBuyAd();
    void OnBuyRuby();
    int Missing() const;  // never below 0: a gift may have given more than the maximum
    EnergyOfferData _data;
};

}  // namespace offers
