#pragma once
#include "engine/container/Container.h"
#include "game/building/replace/NeighborGetters.h"
#include "game/building/replace/TileMakers.h"

namespace building {

// Whether the raft stays in one piece when one of its pieces goes: all that touched it must still hang together.
class FreeObjectsChecker final : public engine::Implements<> {
public:
    FreeObjectsChecker(NewBuildData& data, NewConstructions& constructions, NewBuildSettings& settings)
        : _data(data),
          _constructions(constructions),
          _settings(settings),
          _neighborGetters(MakeNeighborGetters(data, settings)),
          _tileMakers(MakeTileMakers(settings)) {}
    bool CanBeDeleted(const NewBuildValue& piece, const NewConstructionsValue& row);

private:
    NewBuildData& _data;
    NewConstructions& _constructions;
    NewBuildSettings& _settings;
    const std::map<NewConstructionTypes, std::unique_ptr<INeighborGetter>> _neighborGetters;
    const std::map<NewConstructionTypes, std::unique_ptr<ITileMaker>> _tileMakers;
};

}  // namespace building
