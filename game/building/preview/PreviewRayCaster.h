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

    // The point on the raft at which he looks: on his storey, or on the one above when he looks up; also beside the
    // raft, in mid-air.
    std::optional<engine::Vector3> Cast();
    std::optional<engine::Vector3> CastExtendToGlobal();  // the same on the ground of a place, in the world's frame

    float GetTerrainHeight(engine::Vector3 point) const;  // of the land there; if there is none, the point's own

    // The middle of the cell in which a position lies, for cells of that size, on its storey.
    engine::Vector3 Floor(engine::Vector3 position, engine::Vector3 size) const;
    engine::Vector3 GetPlayerPosition() const;  // in the raft's frame
    float Heading() const;                      // where he looks, in degrees as a piece's angle
    const engine::Transform& Raft() const;

    // Whether he would see such a piece there, or that share of it, without taking a step: neither at his feet nor far off.
    bool IsInPlainView(engine::Vector3 place, engine::Vector3 size, float share = 1);
    float ShareInView(engine::Vector3 place, engine::Vector3 size);  // how much of it he would see, however far off

private:
    std::optional<engine::Ray> Look();
    std::optional<engine::Vector3> Land(engine::Vector3 point) const;  // above or below it
    NewBuildSettings& _settings;
    TransformBinding& _transformBinding;
    engine::Scenes& _scenes;
    engine::Physics& _physics;
    engine::Lazy<actions::Movement> _player;
    engine::Ref<engine::SceneObject> _camera;
};

}  // namespace building
