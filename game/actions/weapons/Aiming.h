#pragma once
// What all weapons ask of the world under the crosshair.

namespace creatures {
struct AdaptiveDifficultySignal;
}
namespace engine {
class Camera;
struct Hit;
class Physics;
struct Ray;
class SceneObject;
}  // namespace engine

namespace actions {

engine::Ray RayOfAim(const engine::Camera& eyes);  // through the middle of the screen

// The nearest part of an enemy on the way; none when a wall or the ground stands before it.
engine::Hit AimAtEnemy(const engine::Physics& physics, const engine::Ray& ray, float range);

// The same for a blow, which also falls on who sits low before him: a snake at his feet lies far below the crosshair.
engine::Hit AimBlow(const engine::Physics& physics, const engine::Ray& ray, float range);

// The enemy to which this part belongs: the object with an enemy's tag, this one or one above it. None for what is no
// enemy.
engine::SceneObject* EnemyAbove(engine::SceneObject* part);
engine::SceneObject* TargetAbove(engine::SceneObject* part);  // the same, or a barrel

// Every fourth miss tells how good the player is.
class Misses {
public:
    void Count(creatures::AdaptiveDifficultySignal& difficulty);

private:
    int _miss = 0;
};

}  // namespace actions
