#include "game/enemies/core/EnemyAdditionalParameters.h"

#include "engine/container/Service.h"
#include "game/creatures/table/EnemyModels.h"
#include "game/enemies/core/StandardAddKeysForIndependent.h"

namespace enemies {

float EnemyAdditionalParameters::Get(const creatures::EnemyModel& model, StandardAddKeysForIndependent key) const {
    const float own = model.AdditionalEnemyData.GetAddFloatValue(engine::ToText(key));
    return own != 0 ? own : _table.GetDefaultAdditional(key);
}

}  // namespace enemies

SERVICE(enemies::EnemyAdditionalParameters)
