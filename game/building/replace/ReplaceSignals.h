#pragma once
// The two modes that carry a piece: a new one is placed, or one that stands is taken elsewhere.

#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace engine {
class SceneObject;
}

namespace building {

namespace replace {
struct Init : engine::Signal<> {};     // he may choose one that stands
struct Craft : engine::Signal<> {};    // he holds a new one
struct Choose : engine::Signal<> {};   // takes the piece under the crosshair
struct Replace : engine::Signal<> {};  // puts the carried piece down
struct Remove : engine::Signal<> {};
struct Reset : engine::Signal<> {};  // either mode ends; a carried piece goes back
struct Rotate : engine::Signal<> {};
struct RotateStep : engine::Signal<> {};  // while the button is held
struct Highlight : engine::Signal<bool /*may be taken*/, engine::SceneObject*> {};
}  // namespace replace

class ReplaceSignals final : public engine::Implements<> {
public:
    static inline engine::Global<bool> IsReplace{false, engine::Renew::WithScene};  // one of the modes is on

    ReplaceSignals(replace::Init& init, replace::Craft& craft, replace::Reset& reset)
        : InitReplace(init), CraftBuilding(craft), ResetReplace(reset) {
        InitReplace.Listen(this, [] { IsReplace = true; });
        CraftBuilding.Listen(this, [] { IsReplace = true; });
        ResetReplace.Listen(this, [] { IsReplace = false; });
    }

    // For those who need all three.
    replace::Init& InitReplace;
    replace::Craft& CraftBuilding;
    replace::Reset& ResetReplace;
};

}  // namespace building
