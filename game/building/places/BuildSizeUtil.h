#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/core/Maths.h"

#include <map>

namespace engine {
class SceneObject;
}

namespace building {

struct BuildNow;
struct MoveNow;
class NewConstructions;
struct NewBuildValue;
struct RemoveNow;

struct BuildSizeChanged : engine::Signal<engine::Vector3> {};

// How far the raft reaches that the player sees, in whole metres. What merely stands on its floors doesn't count.
class BuildSizeUtil final : public engine::Implements<> {
public:
    static inline engine::Global<int> BUILDINGS{0};  // pieces that got their object since the program's start

    BuildSizeUtil(NewConstructions& constructions, BuildNow& buildNow, MoveNow& moveNow, RemoveNow& removeNow,
                  BuildSizeChanged& changed);
    engine::Vector3 GetSize() const { return _size; }

private:
    struct Piece {
        engine::Ref<engine::SceneObject> Object;
        engine::Vector3 Least, Most;
    };
    void Add(const NewBuildValue& value, engine::SceneObject* object);
    void Refresh();
    NewConstructions& _constructions;
    BuildSizeChanged& _changed;
    std::map<int, Piece> _pieces;  // by their objects' ids
    engine::Vector3 _size;
};

}  // namespace building
