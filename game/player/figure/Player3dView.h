#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <string>

namespace engine {
class Camera;
class Figure;
class Texture;
}  // namespace engine

namespace player {

// A named place within the model.
class RootMarker final : public engine::Component {
public:
    FIELDS(Name)
    std::string Name;
};

// The player's figure on a stage of its own, before a camera that draws only while somebody looks.
class Player3dView final : public engine::Component {
public:
    FIELDS(_player, _playerRoot, _cameraMain)
    engine::Figure& Player() const { return *_player; }
    const std::shared_ptr<engine::Texture>& TargetTexture() const;
    void SetAngle(float degrees);
    void Look(bool on);
    engine::Transform* GetRoot(const std::string& name) const;  // of the marker of that name; none without it
    void Reset();                                               // a cutscene gives the figure back

private:
    void Awake() override;
    engine::Ref<engine::Figure> _player;
    engine::Ref<engine::Transform> _playerRoot;
    engine::Ref<engine::Camera> _cameraMain;
};

}  // namespace player
