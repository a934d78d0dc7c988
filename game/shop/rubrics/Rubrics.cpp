#include "game/shop/rubrics/Rubrics.h"

#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/levels/LevelSignals.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/shop/rubrics/CycledShopData.h"
#include "game/shop/rubrics/SlotFabric.h"
#include "game/shop/rubrics/VerticalShopTimer.h"

#include <algorithm>

namespace shop {

// --- What all have ---

IVerticalRubric::IVerticalRubric(const RubricValue& row)
    : Uid(row.Uid), Icon(row.Icon), TitleLocalization(row.LocalizationKey), ParentIfVertical(row.ParentIfVirtual) {}

void IVerticalRubric::SetSlots(std::vector<std::shared_ptr<Slot>> slots) {
    std::erase(slots, nullptr);
    for (const auto& each : _slots) each->Payout->OnUpdate.Unlisten(this);
    for (const auto& each : slots) each->Payout->OnUpdate.Listen(this, &IVerticalRubric::CountAttention);
    _slots = std::move(slots);
    CountAttention();
    OnSlotsChanged.Fire();
}
void IVerticalRubric::CountAttention() {
    AttentionSlotsAmount = static_cast<int>(
        std::ranges::count_if(_slots, [](const auto& each) { return each->Payout->IsAttentionRequired(); }));
}
void IVerticalRubric::EndDay() {
    for (const auto& each : _slots) each->Payout->OnShopUpdate();
}
void IVerticalRubric::OnPurchased(const std::shared_ptr<Slot>& slot) {
    if (std::ranges::count(_slots, slot)) return;
    slot->Payout->OnShopUpdate();
    FillSlots();
}

// --- Always the same ---

OrdinaryRubric::OrdinaryRubric(const RubricValue& row, Needs needs)
    : IVerticalRubric(row), _slotValues(row.Slots), _needs(needs) {
    _needs._timer.OnEnd.Listen(this, [this] { EndDay(), FillSlots(); });
    const auto tidy = [this](auto&&...) { ShowUseful(); };
    _needs._levelUp.Listen(this, tidy);
    _needs._backpackChanged.Listen(this, tidy);
    FillSlots();
}
void OrdinaryRubric::FillSlots() {
    _all.clear();
    for (const SlotValue& each : _slotValues) _all.push_back(_needs._slotFabric.Create(Uid, each));
    std::erase(_all, nullptr);
    ShowUseful();
}
void OrdinaryRubric::ShowUseful() {
    std::vector<std::shared_ptr<Slot>> useful;
    std::ranges::copy_if(_all, std::back_inserter(useful), [this](const auto& each) { return IsUseful(*each); });
    if (useful != Slots()) SetSlots(std::move(useful));
}
// Experience isn't at the highest level, nor a backpack no larger than his.
bool OrdinaryRubric::IsUseful(const Slot& slot) const {
    const auto* pack = dynamic_cast<const ItemsPackProduct*>(slot.Product.get());
    if (!pack || pack->Items.Items.size() != 1) return true;
    const items::Item& only = *_needs._items.Get(pack->Items.Items.front().Uid);
    if (only.Uid.Uid == "Experience") return !_needs._experience.IsAtTop();
    return only.Kind != items::ThingClass::Backpack || _needs._wearing.HasPlaceFor(only);
}

// --- Another one each day ---

namespace {

constexpr const char *seedKey = "cycledShop.seed", *dayKey = "verticalShop.rotaryDay";

}  // namespace

RotaryRubric::RotaryRubric(const RubricValue& row, Needs needs)
    : IVerticalRubric(row), _slotValues(row.Slots), _needs(needs) {
    _needs._timer.OnEnd.Listen(this, [this] {
        EndDay();
        RefreshSeed();
        _needs._dataService.SetInt(dayKey, Kept(dayKey, 1) + 1);
        FillSlots();
    });
    if (!_needs._dataService.Has(seedKey)) RefreshSeed();
    FillSlots();
}
const IVerticalShopTimer* RotaryRubric::ShopTimer() const { return &_needs._timer; }

// A damaged number doesn't shut the shop.
int RotaryRubric::Kept(const char* key, int otherwise) const {
    return static_cast<int>(_needs._dataService.GetLong(key, otherwise));
}
void RotaryRubric::RefreshSeed() {
    _needs._dataService.SetInt(seedKey, static_cast<int>(static_cast<std::uint32_t>(_needs._time.GetTicks())));
    _needs._dataService.Save();
}
void RotaryRubric::FillSlots() {
    engine::SeededRandom random(Kept(seedKey, 0));
    const auto lots = _needs._data.Draw(_slotValues.size(), Kept(dayKey, 1), random);
    std::vector<std::shared_ptr<Slot>> slots;
    for (std::size_t i = 0; i < std::min(lots.size(), _slotValues.size()); ++i) {
        const items::ItemForAdd item = _needs._products.ItemOf(lots[i].ItemUid, lots[i].Amount);
        auto slot = std::make_shared<Slot>();
        slot->RubricUid = Uid;
        slot->Ribbon = _slotValues[i].Ribbon;
        slot->PrefabUid = _slotValues[i].PrefabUid;
        slot->Product = _needs._products.Create(
            {.Uid = lots[i].ItemUid,
             .Type = item.Kind == items::ThingClass::Idol ? EProductType::Idol : EProductType::ItemsPack,
             .Icon = item.Icon,
             .TitleLocalizationKey = item.Uid + ".Name",
             .Rewards = {{lots[i].ItemUid, lots[i].Amount}}});
        slot->Payout = _needs._payouts.CreateInGameWithLastInactive(lots[i].ItemUid, lots[i].Payout);
        slots.push_back(std::move(slot));
    }
    SetSlots(std::move(slots));
}

// --- What is on offer ---

OffersRubric::OffersRubric(const RubricValue& row, Needs needs)
    : IVerticalRubric(row), _slotValues(row.Slots), _needs(needs) {
    const auto refill = [this](const offers::TimeOfferSet::Offer&) { FillSlots(); };
    _needs._timeOfferSet.OnAddOffer.Listen(this, refill);
    _needs._timeOfferSet.OnRemoveOffer.Listen(this, refill);
    _needs._fundedBoxShop.OnBuy.Listen(this, &OffersRubric::FillSlots);
    _needs._levelUp.Listen(this, [this](int) { FillSlots(); });  // the funded box holds more
    FillSlots();
}
std::shared_ptr<Slot> OffersRubric::Row(const std::string& part) const {
    for (const SlotValue& each : _slotValues)
        if (engine::Contains(each.RegularInAppUid, part)) return _needs._slotFabric.Create(Uid, each);
    return nullptr;
}
void OffersRubric::FillSlots() {
    std::vector<std::shared_ptr<Slot>> slots;
    if (!FundedBoxShop::IsBuy) slots.push_back(Row("FundedBox"));
    for (const auto& each : _needs._timeOfferSet.Offers()) slots.push_back(_needs._slotFabric.Create(Uid, each));
    if (slots.empty()) slots.push_back(Row("best"));
    SetSlots(std::move(slots));
}

}  // namespace shop
