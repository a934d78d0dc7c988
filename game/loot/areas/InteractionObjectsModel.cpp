/*
 * Finds an object's row by uid; an unknown uid is logged and gets the first row, so the table must
 * not be empty.
 */
#include "game/loot/areas/InteractionObjectsModel.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"

namespace loot {

const InteractionObject& InteractionObjectsModel::Get(const std::string& uid) const {
    if (const auto* row = engine::FindBy(_objects, &InteractionObject::Uid, uid)) return *row;
    engine::LogError("Interactable Object " + uid + " not found!");
    return _objects.at(0);
}

}  // namespace loot

TABLE(loot::InteractionObjectsModel, "InteractionObjectsModel")
