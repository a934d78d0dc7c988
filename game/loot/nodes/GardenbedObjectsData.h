#pragma once
// The kinds of nodes: what each takes, and gives.

#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace loot {

struct ResWithProbality {
    std::string Uid;    // an item
    int Probality = 1;  // its weight
    int Amount = 1;     // by each blow
    FIELDS(Uid, Probality, Amount)
};

struct GardenbedObject {
    std::string Uid, Prefab;
    std::vector<std::string> Tools;  // none: the bare hand
    int Quantity = 0;                // blows
    std::vector<ResWithProbality> Res;
    std::string SoundPick, SoundDepletion;
    FIELDS(Uid, Prefab, Tools, Quantity, Res, SoundPick, SoundDepletion)
};

class GardenbedObjectsData final : public framework::DownloadableScriptableObject {
public:
    std::vector<GardenbedObject> Res;
    FIELDS(Res)
    const GardenbedObject* Get(const std::string& uid) const;  // an unknown one is logged
};

}  // namespace loot
