#include "game/player/figure/Player3dManager.h"

#include "engine/animation/Figure.h"
#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/body/Movement.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/player/figure/ClothData.h"
#include "game/player/figure/Player3dView.h"
#include "game/ui/windows/WindowSignals.h"

namespace player {

Player3dManager::Player3dManager(Player3dView* view, Player3dManagerNeeds needs)
    : Player3dManagerNeeds(needs), _view(view) {
    _pause.Listen(this, [this](bool pause) {
        _isPause = pause;
        Look();
    });
}

void Player3dManager::Listen(actions::UITouchpad& touchpad) {
    touchpad.Listen({this, &Player3dManager::OnMoveX}, {});
    _shownBy = &touchpad;
    Look();
}
// Other windows don't pay for a picture that they don't show.
void Player3dManager::Look() {
    if (_view) _view->Look(_rehearsal > 0 || (_isPause && _shownBy && _shownBy->Object().ActiveInScene()));
}
void Player3dManager::OnMoveX(float delta) {
    constexpr float rotateSpeed = 25;
    _angle -= delta * rotateSpeed;
    if (_view) _view->SetAngle(_angle);
}

std::shared_ptr<engine::Texture> Player3dManager::TargetTexture() const {
    return _view ? _view->TargetTexture() : nullptr;
}
engine::SceneObject* Player3dManager::GetPlayer() const { return _view ? &_view->Player().Object() : nullptr; }
void Player3dManager::Reset() {
    if (_view) _view->Reset();
}

void Player3dManager::Tick() {
    if (!_view) return;
    Look();
    if (_rehearsal > 0) --_rehearsal;
    if (!_isPause && _isDressed) return;
    const std::vector<std::string> worn = WornOn(_backpacks.GetEquipmentStorage());
    if (_isDressed && worn == _currentCloth) return;
    _currentCloth.resize(worn.size());
    int puttingOn = 0;
    for (std::size_t i = 0; i < worn.size(); ++i) puttingOn += !worn[i].empty() && worn[i] != _currentCloth[i];
    _currentCloth = worn;
    _isDressed = true;
    _clothData.Dress(_view->Player(), worn);
    if (auto* arms = _movement.Object().GetBelow<engine::Figure>(engine::Inactive::Include))
        arms->CopyLook(_view->Player());
    for (; puttingOn > 0; --puttingOn) _playerParameters.Fire();
}

}  // namespace player

SERVICE(player::Player3dManager)
