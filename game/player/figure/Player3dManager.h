#pragma once
// The figure of the player, dressed as he is, and so his arms before his eyes. Windows show its picture, and a finger
// turns it.

#include "engine/container/Container.h"

#include <memory>
#include <string>
#include <vector>

namespace actions {
class Movement;
class UITouchpad;
}  // namespace actions
namespace engine {
class SceneObject;
class Texture;
}  // namespace engine
namespace items {
class PlayerBackpacksManager;
struct PlayerParametersRefresh;
}  // namespace items
namespace ui {
struct Pause;
}

namespace player {

class ClothData;
class Player3dView;

struct Player3dManagerNeeds {
    using FromContainer = void;
    ClothData& _clothData;
    actions::Movement& _movement;
    items::PlayerBackpacksManager& _backpacks;
    items::PlayerParametersRefresh& _playerParameters;
    ui::Pause& _pause;
};

class Player3dManager final : public engine::Implements<engine::ITickable>, Player3dManagerNeeds {
public:
    Player3dManager(Player3dView* view, Player3dManagerNeeds needs);
    void Listen(actions::UITouchpad& touchpad);  // a finger there turns it
    std::shared_ptr<engine::Texture> TargetTexture() const;
    engine::SceneObject* GetPlayer() const;  // lent to a cutscene
    void Reset();                            // and put back
    void Tick() override;                    // dresses it anew when something else is worn

private:
    void OnMoveX(float delta);
    void Look();
    const engine::Ref<Player3dView> _view;
    engine::Ref<actions::UITouchpad> _shownBy;
    std::vector<std::string> _currentCloth;
    bool _isDressed = false, _isPause = false;
    int _rehearsal = 2;  // first frames in which he is drawn though nobody looks: so no window waits for him
    float _angle = 0;
};

}  // namespace player
