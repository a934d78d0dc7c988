#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace building {

struct NewBuildValue;

struct FindConstructionPlace : engine::Signal<std::string /*item uid*/> {};
struct BuildNow : engine::Signal<const NewBuildValue&, engine::SceneObject*> {};

// The mode in which pieces of the raft are carried elsewhere.
namespace replace {
struct Choose : engine::Signal<> {};
struct Init : engine::Signal<> {};
struct Craft : engine::Signal<> {};
struct Upgrade : engine::Signal<> {};
struct Remove : engine::Signal<> {};
struct Reset : engine::Signal<> {};
struct Rotate : engine::Signal<> {};
struct RotateStep : engine::Signal<> {};
struct Highlight : engine::Signal<bool /*may be taken*/, engine::SceneObject*> {};
struct Replace : engine::Signal<> {};
}  // namespace replace

}  // namespace building
