#pragma once
// What share of a hit armour takes, by bands of armour.

#include "game/framework/tables/Table.h"

#include <vector>

namespace player {

struct ArmorValue {
    float MinArmor = 0, MaxArmor = 0, Reduction = 0;
    FIELDS(MinArmor, MaxArmor, Reduction)
};
class ArmorDatabase final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_list)
    float GetReduction(float armor) const;  // 0 outside of all bands

private:
    std::vector<ArmorValue> _list;
};

}  // namespace player
