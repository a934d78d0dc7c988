#pragma once
// Whether a piece may be taken away, for each kind on which others may rest. Pieces of all other kinds always may.

#include "game/building/pieces/NewConstructions.h"

#include <map>
#include <memory>

namespace engine {
class SceneObject;
}

namespace building {

class FreeObjectsChecker;
class NewBuildData;
class NewBuildSettings;
struct NewBuildValue;

struct ICheckForDestroy {
    virtual ~ICheckForDestroy() = default;
    virtual bool IsCan(const NewBuildValue& piece, const NewConstructionsValue& row, engine::SceneObject* object) = 0;
};

struct CollapseCheckNeeds {
    using FromContainer = void;
    NewBuildData& _data;
    NewConstructions& _constructions;
    NewBuildSettings& _settings;
    FreeObjectsChecker& _freeObjectsChecker;
};
std::map<NewConstructionTypes, std::unique_ptr<ICheckForDestroy>> MakeCollapseChecks(CollapseCheckNeeds needs);

}  // namespace building
