#include "game/items/artefacts/ArtefactFerrumGainsData.h"

#include "engine/core/Log.h"

#include <algorithm>

namespace items {
namespace {

template <class List, class Key, class Field>
auto OwnOrAny(const List& list, const Key& own, const Key& any, Field field) {
    const auto found = std::ranges::find(list, own, field);
    return found == list.end() ? std::ranges::find(list, any, field) : found;
}

}  // namespace

const ArtefactFerrumGain* ArtefactFerrumGainsData::Get(int rare, int stars, ThingClass kind) const {
    const std::string name = engine::ToText(kind);
    const auto value = OwnOrAny(_data, name, std::string("Any"), &ArtefactFerrumGainValue::Kind);
    if (value != _data.end()) {
        const auto byStars = OwnOrAny(value->Stars, stars, 0, &ArtefactFerrumGainByStars::Stars);
        if (byStars != value->Stars.end())
            for (const ArtefactFerrumGainByRare& each : byStars->Rare)
                if (each.Rare == rare) return &each.Gain;
    }
    engine::LogError("Gain wasn't found (rare=" + std::to_string(rare) + ", stars=" + std::to_string(stars) +
                     ", kind=" + name);
    return nullptr;
}

}  // namespace items

TABLE(items::ArtefactFerrumGainsData, "ArtefactFerrumGainsData")
