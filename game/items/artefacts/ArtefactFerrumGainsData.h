#pragma once
#include "game/framework/tables/Table.h"
#include "game/items/table/Item.h"

#include <string>
#include <vector>

namespace items {

struct ArtefactFerrumGain {
    int Min = 0, Max = 0;
    FIELDS(Min, Max)
};
struct ArtefactFerrumGainByRare {
    int Rare = 0;
    ArtefactFerrumGain Gain;
    FIELDS(Rare, Gain)
};
struct ArtefactFerrumGainByStars {
    int Stars = 0;  // 0: any without a row of its own
    std::vector<ArtefactFerrumGainByRare> Rare;
    FIELDS(Stars, Rare)
};
struct ArtefactFerrumGainValue {
    std::string Kind;  // a ThingClass, or "Any"
    std::vector<ArtefactFerrumGainByStars> Stars;
    FIELDS(Kind, Stars)
};

// The ferrite that an artefact gives when it is broken up.
class ArtefactFerrumGainsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_data)
    void Clear() override { _data.clear(); }
    const ArtefactFerrumGain* Get(int rare, int stars, ThingClass kind) const;

private:
    std::vector<ArtefactFerrumGainValue> _data;
};

}  // namespace items
