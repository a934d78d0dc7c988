#pragma once
#include "engine/container/Container.h"

#include <memory>

namespace actions {
class UITouchpad;
}
namespace engine {
class SceneObject;
class Texture;
}  // namespace engine

namespace player {

// The figure of the player, dressed as he is, before a camera of its own. It doesn't stand yet.
class Player3dManager final : public engine::Implements<> {
public:
    void Listen(actions::UITouchpad&) {}                                        // a finger there turns it
    std::shared_ptr<engine::Texture> TargetTexture() const { return nullptr; }  // its picture
    engine::SceneObject* GetPlayer() const { return nullptr; }                  // lent to a cutscene
    void Reset() {}                                                             // and put back
};

}  // namespace player
