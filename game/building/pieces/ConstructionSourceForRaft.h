#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/IConstructionSource.h"

namespace building {

class ConstructionSourceForRaft final : public engine::Implements<IConstructionSource> {
public:
    engine::SceneObject* GetConstructionPrefab(const std::string& /*uid*/) override { return nullptr; }
    engine::SceneObject* GetConstructionCornerPrefab(const std::string& /*uid*/) override { return nullptr; }
};

}  // namespace building
