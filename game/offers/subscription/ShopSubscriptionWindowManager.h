#pragma once
// Sells the subscription beside the shop's goods:
//
//     _windows.Window<offers::ShopSubscriptionWindowManager, offers::ESubscriptionType>().Fire(from_shop);

#include "game/offers/subscription/SubscriptionTypes.h"
#include "game/ui/windows/WindowManager.h"

namespace offers {

class ShopSubscriptionWindowView;

class ShopSubscriptionWindowManager final
    : public engine::Extends<ui::WindowManager<ShopSubscriptionWindowView>, ui::IOpen<ESubscriptionType>> {
public:
    explicit ShopSubscriptionWindowManager(ShopSubscriptionWindowView* view);
    void Open(ESubscriptionType from) override;
    void Listen() override;

private:
    ESubscriptionType _from = ESubscriptionType::from_shop;
};

}  // namespace offers
