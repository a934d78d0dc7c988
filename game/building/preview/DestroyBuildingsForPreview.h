#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <vector>

namespace building {

class NewConstructions;
struct INewBuild;
struct NewBuildValue;
enum class NewConstructionTypes;

// Takes away the floors whose place a new piece takes: a ladder opens those above it.
class DestroyBuildingsForPreview final : public engine::Implements<> {
public:
    DestroyBuildingsForPreview(NewConstructions& constructions, INewBuild& newBuild)
        : _constructions(constructions), _newBuild(newBuild) {}
    void DestroyFoundationIfNeeded(const NewBuildValue& placed);

private:
    void DestroyAt(engine::Vector3 position, const std::vector<NewConstructionTypes>& kinds);
    NewConstructions& _constructions;
    INewBuild& _newBuild;
};

}  // namespace building
