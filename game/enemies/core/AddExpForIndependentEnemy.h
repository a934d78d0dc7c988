#pragma once
#include "engine/container/Container.h"

namespace app {
struct AddExperience;
}

namespace enemies {

struct IndependentEnemyDyed;

class AddExpForIndependentEnemy final : public engine::Implements<> {
public:
    AddExpForIndependentEnemy(IndependentEnemyDyed& dyed, app::AddExperience& addExperience);
};

}  // namespace enemies
