#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/items/artefacts/ArtefactValue.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/table/Item.h"

namespace engine {
class Random;
}

namespace items {

class ArtefactRaiseData;
class FightParameters;
struct FightParametersGroup;

// Rolls the bonuses of artefacts, and keeps them.
class ArtefactContainerManager final : public engine::Implements<IArtefactsContainer> {
public:
    using Record = app::SavedRecord<std::vector<ArtefactValue>, "art.here">;

    ArtefactContainerManager(Record list, FightParameters& parameters, ArtefactRaiseData& raiseData,
                             engine::Random& random)
        : _list(std::move(list)), _parameters(parameters), _raiseData(raiseData), _random(random) {}

    void DefineArtifact(Cell& cell) override;
    void RerollArtifact(Cell& cell) override;
    const ArtefactValue* Get(int unique) const override;
    const ArtefactValue* GetBeforeReroll(int unique) const override;
    void SetCurrentToPrevious(int unique) override;
    void RemoveArtefact(Cell& cell) override;

private:
    std::vector<FightParameterValue> GetParameters(int rare, int stars, ThingClass kind);
    const FightParametersGroup* GetRandomGroup(const std::vector<std::string>& used, int rare, ThingClass kind);

    const Record _list;
    std::vector<ArtefactValue> _previous;
    FightParameters& _parameters;
    ArtefactRaiseData& _raiseData;
    engine::Random& _random;
};

}  // namespace items
