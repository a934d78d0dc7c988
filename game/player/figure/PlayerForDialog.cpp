#include "game/player/figure/PlayerForDialog.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Figure.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/markers/scene/SignLayers.h"
#include "game/player/figure/ClothData.h"

namespace player {

PlayerForDialogController::PlayerForDialogController(PlayerForDialogView* view, ClothData& clothData,
                                                     items::PlayerBackpacksManager& backpacks)
    : _view(view), _clothData(clothData), _backpacks(backpacks) {
    if (!_view) return;
    _view->OnAnimationEnd.Listen(this, [this] { _onAnimationComplete(); });
    _view->Camera().SetLayers(markers::LayersWithoutSigns());
}

void PlayerForDialogController::SetActive(bool on) {
    if (!_view) return;
    _view->Object().SetActive(on);
    if (on) _clothData.Dress(_view->Character(), WornOn(_backpacks.GetEquipmentStorage()));
}
void PlayerForDialogController::SetCameraActive(bool on) { _view->Camera().SetEnabled(on); }
void PlayerForDialogController::SetCharacterActive(bool on) {
    engine::SceneObject& character = _view->Character().Object();
    if (character.Active() == on) return;
    character.SetActive(on);
    if (!on) character.GetTransform().SetLocalPosition({});
}

void PlayerForDialogController::ShowCameraBeginDialogAnimation(const engine::Transform& playerPoint,
                                                               engine::Callback<> onComplete) {
    _view->GetTransform().SetPosition(playerPoint.Position());
    _view->GetTransform().SetRotation(playerPoint.Rotation());
    _onAnimationComplete = std::move(onComplete);
    _view->CameraAnimator().Fire("BeginDialog");
}
void PlayerForDialogController::ShowCameraEndDialogAnimation(engine::Callback<> onComplete) {
    _onAnimationComplete = std::move(onComplete);
    _view->CameraAnimator().Fire("EndDialog");
}
void PlayerForDialogController::ShowCharacterBeginDialogAnimation() {
    _view->CharacterAnimator().Set("Dialog", true);
    _view->CharacterAnimator().Fire("Talk");
}
void PlayerForDialogController::ShowCharacterEndDialogAnimation() { _view->CharacterAnimator().Set("Dialog", false); }

void PlayerForDialogController::SetCameraAnimatorController(const std::string& name) {
    if (_usualController.empty()) _usualController = _view->CameraAnimator().Controller();
    _view->CameraAnimator().SetController(name);
}
void PlayerForDialogController::ResetCameraAnimatorController() {
    if (!_usualController.empty()) _view->CameraAnimator().SetController(std::exchange(_usualController, ""));
}

}  // namespace player

COMPONENT(player::PlayerForDialogView)
SERVICE(player::PlayerForDialogController)
