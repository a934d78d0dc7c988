#pragma once

namespace engine {
class SceneObject;
}

namespace building {

// Finds the piece of the home raft that the player looks at, and carries it elsewhere.
struct INewBuildReplacer {
    virtual ~INewBuildReplacer() = default;
    virtual bool IsSelected() const = 0;                // one that may be taken
    virtual engine::SceneObject* Selected() const = 0;  // also one that may not, or none; while one is carried, that
    virtual void Start() = 0;                           // looks out for one
    virtual void Stop() = 0;                            // what is carried stands again where it stood
    virtual void StartMove() = 0;                       // takes the selected one
    virtual void StopMove() = 0;                        // puts it down where the preview is, if it may stand there
    virtual void Tick() = 0;
};

}  // namespace building
