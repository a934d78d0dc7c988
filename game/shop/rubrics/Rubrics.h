#pragma once
// The kinds of sections in the shop.

#include "engine/container/Container.h"
#include "game/shop/rubrics/IVerticalRubric.h"
#include "game/shop/rubrics/VerticalShopData.h"

#include <memory>

namespace app {
struct LevelUpSignal;
struct PlayerBackpackActivate;
}  // namespace app
namespace framework {
class BaseTimeProvider;
struct IDataService;
}  // namespace framework
namespace items {
class EquipmentSlots;
class Items;
}  // namespace items
namespace offers {
class TimeOfferSet;
}
namespace player {
class ExperienceManager;
}

namespace shop {

class CycledShopData;
class FundedBoxShop;
class GlobalShopUpdateTimer;
class PayoutFactoryFacade;
class ProductFabric;
class RotaryShopUpdateTimer;
class SlotFabric;

// Sells what its row of the table names. With a new day all can be bought again.
class OrdinaryRubric final : public IVerticalRubric {
public:
    struct Needs {
        using FromContainer = void;
        SlotFabric& _slotFabric;
        GlobalShopUpdateTimer& _timer;
        player::ExperienceManager& _experience;
        items::EquipmentSlots& _wearing;
        items::Items& _items;
        app::LevelUpSignal& _levelUp;
        app::PlayerBackpackActivate& _backpackChanged;
    };
    OrdinaryRubric(const RubricValue& row, Needs needs);

private:
    void FillSlots() override;
    void ShowUseful();
    bool IsUseful(const Slot& slot) const;
    const std::vector<SlotValue> _slotValues;
    const Needs _needs;
    std::vector<std::shared_ptr<Slot>> _all;  // also what he has no use for now
};

// Sells other goods each day, drawn from a pool. The seed is kept, so that a restart draws the same.
class RotaryRubric final : public IVerticalRubric {
public:
    struct Needs {
        using FromContainer = void;
        CycledShopData& _data;
        ProductFabric& _products;
        PayoutFactoryFacade& _payouts;
        RotaryShopUpdateTimer& _timer;
        framework::BaseTimeProvider& _time;
        framework::IDataService& _dataService;
    };
    RotaryRubric(const RubricValue& row, Needs needs);
    const IVerticalShopTimer* ShopTimer() const override;

private:
    int Kept(const char* key, int otherwise) const;
    void RefreshSeed();
    void FillSlots() override;
    const std::vector<SlotValue> _slotValues;
    const Needs _needs;
};

// Sells the funded box until it is bought, and each time offer while it lasts. Without any, another ware stands there.
class OffersRubric final : public IVerticalRubric {
public:
    struct Needs {
        using FromContainer = void;
        SlotFabric& _slotFabric;
        offers::TimeOfferSet& _timeOfferSet;
        FundedBoxShop& _fundedBoxShop;
        app::LevelUpSignal& _levelUp;
    };
    OffersRubric(const RubricValue& row, Needs needs);

private:
    void FillSlots() override;
    std::shared_ptr<Slot> Row(const std::string& part) const;
    const std::vector<SlotValue> _slotValues;
    const Needs _needs;
};

}  // namespace shop
