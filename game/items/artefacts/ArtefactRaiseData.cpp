#include "game/items/artefacts/ArtefactRaiseData.h"

#include "engine/core/Random.h"

#include <algorithm>

namespace items {
namespace {

// The first that fits; none without one.
template <class Row, class F>
const Row* First(const std::vector<Row>& rows, F fits) {
    const auto found = std::find_if(rows.begin(), rows.end(), fits);
    return found == rows.end() ? nullptr : &*found;
}
template <class Row>
const Row* Draw(engine::Random& random, const std::vector<Row>& rows, int Row::*weight) {
    int sum = 0;
    for (const Row& each : rows) sum += each.*weight;
    int left = sum > 0 ? random.Int(0, sum) : 0;
    return First(rows, [&](const Row& each) { return (left -= each.*weight) < 0; });
}

}  // namespace

float ArtefactRaiseData::GetRaise(float value, int rare, ThingClass kind, FightParametersType type) const {
    const auto* ofKind = First(_data, [=](auto& each) { return each.Kind == kind; });
    const auto* ofType = ofKind ? First(ofKind->List, [=](auto& each) { return each.Type == type; }) : nullptr;
    const auto* ofRare = ofType ? First(ofType->Values, [=](auto& each) { return each.Rare == rare; }) : nullptr;
    return ofRare ? value * (ofRare->Raise / 100 + 1) : value;
}
int ArtefactRaiseData::GetRandomStars(engine::Random& random, int rare, int minStars) const {
    const auto* row = First(_stars, [=](auto& each) { return each.Rare == rare; });
    if (!row) return random.IntUpTo(std::clamp(minStars, 1, 6), 6);
    const auto* drawn = Draw(random, row->Probabilities, &StarsWithProbability::Probability);
    return std::max(drawn ? drawn->Star : 1, minStars);
}
int ArtefactRaiseData::GetRandomRare(engine::Random& random) const {
    const auto* drawn = Draw(random, _stars, &ArtefactStarsProbability::RareProbability);
    return drawn ? drawn->Rare : 1;
}

}  // namespace items

TABLE(items::ArtefactRaiseData, "ArtefactRaiseData")
