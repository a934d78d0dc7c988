#pragma once
#include "game/framework/tables/Table.h"
#include "game/items/artefacts/FightParametersType.h"
#include "game/items/table/Item.h"

#include <vector>

namespace engine {
class Random;
}

namespace items {

// How much a thing's rarity raises its damage or armour.
struct ArtefactRaiseRareValue {
    int Rare = 0;
    float Raise = 0;  // percent
    FIELDS(Rare, Raise)
};
struct ArtefactRaiseTypeValue {
    FightParametersType Type = FightParametersType::Health;
    std::vector<ArtefactRaiseRareValue> Values;
    FIELDS(Type, Values)
};
struct ArtefactRaiseValue {
    ThingClass Kind = ThingClass::Trash;
    std::vector<ArtefactRaiseTypeValue> List;
    FIELDS(Kind, List)
};

// How often a rarity is drawn, and how many stars it then gets. Both are weights.
struct StarsWithProbability {
    int Star = 0, Probability = 0;
    FIELDS(Star, Probability)
};
struct ArtefactStarsProbability {
    int Rare = 0, RareProbability = 0;
    std::vector<StarsWithProbability> Probabilities;
    FIELDS(Rare, RareProbability, Probabilities)
};

class ArtefactRaiseData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_data, _stars)
    float GetRaise(float value, int rare, ThingClass kind, FightParametersType type) const;
    int GetRandomStars(engine::Random& random, int rare, int minStars) const;
    int GetRandomRare(engine::Random& random) const;
    void Clear() override { _data.clear(), _stars.clear(); }

private:
    std::vector<ArtefactRaiseValue> _data;
    std::vector<ArtefactStarsProbability> _stars;
};

}  // namespace items
