#pragma once
#include "engine/container/Container.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/money/dublons/DublonSignals.h"

namespace items {
class PlayerBackpacksManager;
}
namespace ui {
class WindowsController;
}

namespace offers {

class ThingsInDublons;

// The player lacks something that he is asked for: he may pay for the rest, and what he wanted goes on. A missing key
// has an offer of its own.
class ThingsOfferListener final : public engine::Implements<> {
public:
    ThingsOfferListener(items::ThingsOfferNeed& thingsOfferNeed, items::KeyOfferNeed& keyOfferNeed,
                        ThingsInDublons& prices, items::PlayerBackpacksManager& backpacks, money::DublonSignals dublons,
                        ui::WindowsController& windows);

private:
    void OnSignal(const items::IngredientData& asked, const std::vector<items::Ingredient>& missing);
    template <class Popup>
    engine::Callback<> Payment(const items::IngredientData& asked, int price);

    items::KeyOfferNeed& _keyOfferNeed;
    ThingsInDublons& _prices;
    items::PlayerBackpacksManager& _backpacks;
    money::DublonSignals _dublons;
    ui::WindowsController& _windows;
};

}  // namespace offers
