#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <optional>

namespace engine {
class Physics;
class SceneObject;
class Scenes;
}  // namespace engine

namespace building {

class NewBuildSettings;
class TransformBinding;

// Where the player looks, seen from the raft.
class PreviewRayCaster final : public engine::Implements<> {
public:
    PreviewRayCaster(NewBuildSettings& settings, TransformBinding& transformBinding, engine::Scenes& scenes,
                     engine::Physics& physics)
        : _settings(settings), _transformBinding(transformBinding), _scenes(scenes), _physics(physics) {}

    // On the raft on the storey where he is, or the one above when he looks up; also beside the raft, in mid-air.
    std::optional<engine::Vector3> Cast();
    std::optional<engine::Vector3> CastExtendToGlobal();  // on the ground, in the world

private:
    std::optional<engine::Ray> Look();
    NewBuildSettings& _settings;
    TransformBinding& _transformBinding;
    engine::Scenes& _scenes;
    engine::Physics& _physics;
    engine::Ref<engine::SceneObject> _camera;
};

}  // namespace building
