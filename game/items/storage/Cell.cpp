#include "game/items/storage/Cell.h"

#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/SaveFlags.h"
#include "game/ui/alerts/AlertSignals.h"

#include <algorithm>
#include <cstdlib>
#include <stdexcept>

namespace items {

float Cell::DurabilityPercent() const {
    return Thing && Thing->Durability > 0 ? static_cast<float>(Durability) / static_cast<float>(Thing->Durability) : 0;
}

void Cell::Put(const Item& item, int count, int durability, int rare, int stars, int artefactUnique, int bagUnique) {
    if (_isBlocked) return;
    Thing = &item;
    Durability = durability ? std::min(durability, item.Durability) : item.Durability;
    Rare = rare, Stars = stars;
    ArtefactUnique = artefactUnique, BagUnique = bagUnique;
    Add(count);
}
void Cell::Set(const Item* item, int count, int durability, int rare, int stars) {
    static_cast<CellContent&>(*this) = {.Thing = item, .Quantity = count, .Rare = rare, .Stars = stars};
    if (item) Durability = durability ? durability : item->Durability;
}

void Cell::Add(int count) {
    UnsafeAdd(count);
    if (Thing && Thing->Kind != ThingClass::Build) Quantity = std::min(Quantity, Thing->StackSize);
}
void Cell::UnsafeAdd(int count) { Quantity += std::max(count, 1); }
void Cell::Remove(int count) {
    count = std::abs(count);
    if (count > Quantity)
        throw std::invalid_argument("Not enough of items" + std::to_string(Quantity - count) + "/" +
                                    std::to_string(count));
    if (count == Quantity)
        Reset();
    else
        Quantity -= count;
}
void Cell::Reset() {
    static_cast<CellContent&>(*this) = {};
    Selected = false;
}

void Cell::CopyFrom(const Cell& other) {
    static_cast<CellContent&>(*this) = other;
    _isBlocked = other._isBlocked, _isAvailable = other._isAvailable;
    Selected = other.Selected;
}
void Cell::Swap(Cell& other) {
    if (!other.Thing) return;
    std::swap(static_cast<CellContent&>(*this), static_cast<CellContent&>(other));
    std::swap(_isBlocked, other._isBlocked);
    std::swap(_isAvailable, other._isAvailable);
    Selected = other.Selected = false;
}

void Cell::Repair() { Repair(Thing ? Thing->Durability : 0); }
void Cell::Repair(int durability) {
    Durability = durability;
    OnUpdateDurability();
}
void Cell::UseItem(ui::AlertsShow& alerts, int value, bool withDestroy) {
    if (!Thing || Durability < 1 || app::SaveFlags::SandboxEnabled ||
        app::BlockMechanicsService::IsBlocked(app::EMechanic::ToolDurability))
        return;
    Durability -= value;
    if (Durability > 0) return OnUpdateDurability();
    const std::string alert = "Broken." + Thing->Uid.Uid;
    if (withDestroy)
        Reset();
    else
        Durability = -1;
    alerts.Fire(alert);
}
void Cell::RemoveAmmo(int value) {
    if (Durability == 0)
        ResetAmmo();
    else if (Ammo > 0)
        Ammo -= value;
}

}  // namespace items
