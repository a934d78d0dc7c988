#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Maths.h"

#include <optional>

namespace actions {
class Movement;
}
namespace engine {
class Physics;
class SceneObject;
class Scenes;
class Transform;
}  // namespace engine

namespace building {

class NewBuildSettings;
class TransformBinding;

// Where the player looks, seen from the raft.
class PreviewRayCaster final : public engine::Implements<> {
public:
    PreviewRayCaster(NewBuildSettings& settings, TransformBinding& transformBinding, engine::Scenes& scenes,
                     engine::Physics& physics, engine::Lazy<actions::Movement> player)
        : _settings(settings),
          _transformBinding(transformBinding),
          _scenes(scenes),
          _physics(physics),
          _player(std::move(player)) {}

    // On the raft on the storey where he is, or the one above when he looks up; also beside the raft, in mid-air.
    std::optional<engine::Vector3> Cast();
    std::optional<engine::Vector3> CastExtendToGlobal();  // on the ground, in the world

    float GetTerrainHeight(engine::Vector3 point) const;  // of the land there; without any the point's own

    // The middle of the cell of such a size in which a place lies, on its storey.
    engine::Vector3 Floor(engine::Vector3 position, engine::Vector3 size) const;
    engine::Vector3 GetPlayerPosition() const;  // on the raft
    const engine::Transform& Raft() const;

    // Whether he sees such a piece there without a step: all of it, neither at his feet nor far off.
    bool IsInPlainView(engine::Vector3 place, engine::Vector3 size);

private:
    std::optional<engine::Ray> Look();
    NewBuildSettings& _settings;
    TransformBinding& _transformBinding;
    engine::Scenes& _scenes;
    engine::Physics& _physics;
    engine::Lazy<actions::Movement> _player;
    engine::Ref<engine::SceneObject> _camera;
};

}  // namespace building
