#pragma once
#include "game/framework/tables/Table.h"
#include "game/menus/start/TierValueHelper.h"

#include <string>
#include <vector>

namespace items {

struct BackpackVariants {
    std::string Uid;      // of its storage
    std::string ItemUid;  // the backpack to wear
    int Size = 0;
    std::string IAP_Uid;  // of its offer
    FIELDS(Uid, ItemUid, Size, IAP_Uid)
};

// The sizes to which a storage can be bought, ascending.
struct StorageModel {
    struct Level {
        struct TierBased {
            menus::TierType Tier = menus::TierType::Tier1;
            int VideoCount = 3;
            menus::TierType Type() const { return Tier; }
            FIELDS(Tier, VideoCount)
        };
        int Size = 0, Cost = 0;
        std::vector<TierBased> Tiers;
        int VideoCount() const;  // that open it in place of money; 0: none do
        FIELDS(Size, Cost, Tiers)
    };
    std::string Uid;
    std::vector<Level> Levels;
    const Level* Next(int size) const;  // the first that is larger; none beyond the last
    FIELDS(Uid, Levels)
};

class ExtendableBackpackSettings final : public engine::Trackable {
public:
    FIELDS(ExtendStorageMaxSize, _backpackVariants, _models)
    int ExtendStorageMaxSize = 5;

    const std::vector<BackpackVariants>& Variants() const { return _backpackVariants; }
    const BackpackVariants* Find(const std::string& item) const;  // none for what is no backpack
    int GetSizeBackpackForItem(const std::string& item) const;    // 0 for what is none
    const StorageModel* GetModel(const std::string& uid) const;
    int NextSize(const std::string& uid, int size) const;  // 0 beyond the last

private:
    std::vector<BackpackVariants> _backpackVariants;
    std::vector<StorageModel> _models;
};

}  // namespace items
