#pragma once
#include "engine/scene/Component.h"
#include "game/creatures/components/IEnemyModel.h"

namespace enemies {

// Holds an enemy's row of the table. It is on the enemy's root.
class IndependentEnemyModel final : public engine::Component, public creatures::IEnemyModel {
public:
    const std::shared_ptr<creatures::EnemyModel>& Model() const override { return _model; }
    void SetModel(std::shared_ptr<creatures::EnemyModel> model) override { _model = std::move(model); }

private:
    std::shared_ptr<creatures::EnemyModel> _model;
};

}  // namespace enemies
