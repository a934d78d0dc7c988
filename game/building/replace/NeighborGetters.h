#pragma once
// The pieces that touch another, and may hang by it.

#include "engine/core/Maths.h"
#include "game/building/pieces/NewConstructions.h"

#include <map>
#include <memory>
#include <vector>

namespace building {

class NewBuildData;
class NewBuildSettings;
struct NewBuildValue;

struct INeighborGetter {
    virtual ~INeighborGetter() = default;
    virtual std::vector<const NewBuildValue*> GetNeighbors(const NewBuildValue& piece, engine::Vector3 size) const = 0;
};

std::map<NewConstructionTypes, std::unique_ptr<INeighborGetter>> MakeNeighborGetters(const NewBuildData& data,
                                                                                     NewBuildSettings& settings);

}  // namespace building
