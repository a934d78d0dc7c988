#include "game/building/pieces/NewBuildData.h"

#include "engine/container/Service.h"
#include "game/building/pieces/NewConstructions.h"

namespace building {

std::vector<NewBuildValue*> NewBuildData::GetAllType(NewBuildKey key, const std::vector<NewConstructionTypes>& types) {
    std::vector<NewBuildValue*> pieces;
    for (NewBuildValue& piece : GetAll(key))
        if (const NewConstructionsValue* row = _constructions.Get(piece.Uid))
            if (std::find(types.begin(), types.end(), row->Type) != types.end()) pieces.push_back(&piece);
    return pieces;
}

}  // namespace building

STAND_IN(building::NewBuildData)
