#pragma once
// An older way to travel: a boat carries the player to islands that are pictures from afar. Nothing makes these yet.

#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

#include <memory>
#include <string>

namespace actions {
class MovementController;
}
namespace app {
struct PlayerLookAt;
}
namespace engine {
class Container;
class Template;
}  // namespace engine
namespace world {
class WaterMove;
}

namespace worldmap {

class Boat final : public engine::Component {
public:
    void Inject(actions::MovementController& movement, app::PlayerLookAt& playerLookAt) {
        _movement = &movement, _playerLookAt = &playerLookAt;
    }
    FIELDS(_waterMove)
    void Swim(engine::Vector3 to, engine::Vector3 see, float seconds);
    void Stop();
    void Pause() { _way.Pause(); }
    void Resume() { _way.Play(); }

private:
    void Update() override;
    engine::Ref<world::WaterMove> _waterMove;  // else the scene's
    actions::MovementController* _movement = nullptr;
    app::PlayerLookAt* _playerLookAt = nullptr;
    engine::Tween _way;
    bool _isSwim = false;
};

// A flat picture that faces the player, or the island itself.
class IslandView final : public engine::Component {
public:
    void Inject(engine::Container& container) { _diContainer = &container; }
    FIELDS(Image)
    engine::Ref<engine::SceneObject> Image;

    void Initial(std::string islandPath);  // a template among the islands
    void SpriteOn(bool on) { on ? ImageOn() : IslandOn(); }
    engine::SceneObject* Island() const { return _island.Get(); }  // while it is there

private:
    void OnEnable() override;
    void ImageOn();
    void IslandOn();
    void ShowImage(bool show);
    engine::Container* _diContainer = nullptr;
    std::string _islandPath;
    engine::Ref<engine::SceneObject> _island;
};

}  // namespace worldmap
