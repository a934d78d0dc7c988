#include "game/actions/arms/ArmsData.h"

#include "game/framework/tables/Table.h"

namespace actions {

const Tools* ArmsData::Find(const std::string& name) const {
    for (const Tools& each : List)
        if (each.Name == name) return &each;
    return nullptr;
}

}  // namespace actions

TABLE(actions::ArmsData, "ArmsData")
