#pragma once
// The player as others see him while he talks to them: a figure beside them, dressed as he is, and a camera that flies
// in. Whoever stages a talk calls these in their order.

#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Animator;
class Camera;
class Figure;
}  // namespace engine
namespace items {
class PlayerBackpacksManager;
}

namespace player {

class ClothData;

struct IPlayerForDialogController {
    virtual ~IPlayerForDialogController() = default;
    virtual void SetActive(bool on) = 0;
    virtual void SetCameraActive(bool on) = 0;
    virtual void SetCharacterActive(bool on) = 0;
    virtual void ShowCameraBeginDialogAnimation(const engine::Transform& playerPoint,
                                                engine::Callback<> onComplete) = 0;
    virtual void ShowCameraEndDialogAnimation(engine::Callback<> onComplete) = 0;
    virtual void ShowCharacterBeginDialogAnimation() = 0;
    virtual void ShowCharacterEndDialogAnimation() = 0;
    virtual void SetCameraAnimatorController(const std::string& name) = 0;  // of somebody who is filmed in his own way
    virtual void ResetCameraAnimatorController() = 0;
};

class PlayerForDialogView final : public engine::Component {
public:
    FIELDS(_cameraAnimator, _characterAnimator, _camera, _character)
    OPERATIONS(OnBeginAnimationEnd, OnEndAnimationEnd)
    engine::Signal<> OnAnimationEnd;
    void OnBeginAnimationEnd() { OnAnimationEnd.Fire(); }
    void OnEndAnimationEnd() { OnAnimationEnd.Fire(); }

    engine::Animator& CameraAnimator() const { return *_cameraAnimator; }
    engine::Animator& CharacterAnimator() const { return *_characterAnimator; }
    engine::Camera& Camera() const { return *_camera; }
    engine::Figure& Character() const { return *_character; }

private:
    engine::Ref<engine::Animator> _cameraAnimator, _characterAnimator;
    engine::Ref<engine::Camera> _camera;
    engine::Ref<engine::Figure> _character;
};

class PlayerForDialogController final : public engine::Implements<IPlayerForDialogController, engine::IInitializable> {
public:
    PlayerForDialogController(PlayerForDialogView* view, ClothData& clothData,
                              items::PlayerBackpacksManager& backpacks);
    void Initialize() override { SetActive(false); }
    void SetActive(bool on) override;
    void SetCameraActive(bool on) override;
    void SetCharacterActive(bool on) override;
    void ShowCameraBeginDialogAnimation(const engine::Transform& playerPoint, engine::Callback<> onComplete) override;
    void ShowCameraEndDialogAnimation(engine::Callback<> onComplete) override;
    void ShowCharacterBeginDialogAnimation() override;
    void ShowCharacterEndDialogAnimation() override;
    void SetCameraAnimatorController(const std::string& name) override;
    void ResetCameraAnimatorController() override;

private:
    const engine::Ref<PlayerForDialogView> _view;
    ClothData& _clothData;
    items::PlayerBackpacksManager& _backpacks;
    std::string _usualController;  // while another one films
    engine::Callback<> _onAnimationComplete;
};

}  // namespace player
