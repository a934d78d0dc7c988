#include "game/building/pieces/NewBuild.h"

#include "engine/container/Service.h"
#include "game/building/pieces/NewBuildData.h"

namespace building {

void NewBuild::Build(NewBuildValue value, NewBuildKey key) { _newBuildData.AddAndSave(std::move(value), key); }
std::list<NewBuildValue>& NewBuild::GetAll(NewBuildKey key) { return _newBuildData.GetAll(key); }

}  // namespace building

STAND_IN(building::NewBuild)
