#include "game/items/backpack/ExtendableBackpackSettings.h"

namespace items {

int StorageModel::Level::VideoCount() const {
    const TierBased* tier = menus::TierValueHelper<TierBased>::GetValue(Tiers);
    return tier ? tier->VideoCount : 0;
}
const StorageModel::Level* StorageModel::Next(int size) const {
    for (const Level& each : Levels)
        if (each.Size > size) return &each;
    return nullptr;
}

const BackpackVariants* ExtendableBackpackSettings::Find(const std::string& item) const {
    for (const BackpackVariants& each : _backpackVariants)
        if (each.ItemUid == item) return &each;
    return nullptr;
}
int ExtendableBackpackSettings::GetSizeBackpackForItem(const std::string& item) const {
    const BackpackVariants* variant = Find(item);
    return variant ? variant->Size : 0;
}
const StorageModel* ExtendableBackpackSettings::GetModel(const std::string& uid) const {
    for (const StorageModel& each : _models)
        if (each.Uid == uid) return &each;
    return nullptr;
}
int ExtendableBackpackSettings::NextSize(const std::string& uid, int size) const {
    const StorageModel* model = GetModel(uid);
    const StorageModel::Level* next = model ? model->Next(size) : nullptr;
    return next ? next->Size : 0;
}

}  // namespace items

TABLE(items::ExtendableBackpackSettings, "ExtendableBackpackSettings")
