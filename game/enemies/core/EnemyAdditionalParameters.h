#pragma once
#include "engine/container/Container.h"

namespace creatures {
struct EnemyModel;
class EnemyModels;
}  // namespace creatures

namespace enemies {

enum class StandardAddKeysForIndependent;

// The numbers that a row may tell beside the usual ones, else the table's own.
class EnemyAdditionalParameters final : public engine::Implements<> {
public:
    explicit EnemyAdditionalParameters(creatures::EnemyModels& table) : _table(table) {}
    float Get(const creatures::EnemyModel& model, StandardAddKeysForIndependent key) const;

private:
    creatures::EnemyModels& _table;
};

}  // namespace enemies
