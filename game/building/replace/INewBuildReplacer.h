#pragma once

namespace engine {
class SceneObject;
}

namespace building {

// Finds the piece of the home raft that the player looks at, and carries it elsewhere.
struct INewBuildReplacer {
    virtual ~INewBuildReplacer() = default;
    virtual bool IsSelected() const = 0;                // the player looks at a piece that may be taken
    virtual engine::SceneObject* Selected() const = 0;  // also one that may not be taken; or the one that he carries
    virtual void Start() = 0;                           // begins to look for one
    virtual void Stop() = 0;                            // a carried piece is back where it stood
    virtual void StartMove() = 0;                       // takes the selected piece
    virtual void StopMove() = 0;  // puts the piece down where the preview is, if it may stand there
    virtual void Tick() = 0;
};

}  // namespace building
