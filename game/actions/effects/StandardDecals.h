#pragma once
#include "engine/scene/Component.h"
#include "game/actions/effects/IDecals.h"

#include <vector>

namespace actions {

ENUM(DecalType, DPWoodCut, DPRockHit, DPCactusCut)  // templates among those of the environment

// Marks that stay until the thing is whole again.
class StandardDecals : public engine::Component, public IDecals {
public:
    FIELDS(_prefabName)
    void Show(engine::Vector3 point) override;  // the mark faces who struck the thing
    void Clear() override;

private:
    DecalType _prefabName = DecalType::DPWoodCut;
    std::vector<engine::Ref<engine::SceneObject>> _spawnedDecals;
};

}  // namespace actions
