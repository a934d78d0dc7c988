#pragma once
#include "engine/container/Container.h"

namespace creatures {
struct EnemyModel;
class EnemyModels;
}  // namespace creatures

namespace enemies {

enum class StandardAddKeysForIndependent;

// Finds the numbers that an enemy's row may give beside the usual ones. Without them the table's defaults hold.
class EnemyAdditionalParameters final : public engine::Implements<> {
public:
    explicit EnemyAdditionalParameters(creatures::EnemyModels& table) : _table(table) {}
    float Get(const creatures::EnemyModel& model, StandardAddKeysForIndependent key) const;

private:
    creatures::EnemyModels& _table;
};

}  // namespace enemies
