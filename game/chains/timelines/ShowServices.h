#pragma once
// What a cutscene hides of the player's view.

#include "engine/container/Container.h"

namespace engine {
class SceneObject;
class World;
}  // namespace engine
namespace ui {
class UIHudController;
}  // namespace ui

namespace chains {

class ShowCameraService final : public engine::Implements<engine::IInitializable> {
public:
    static constexpr const char* MAIN_CAMERA_TAG = "MainCamera";

    explicit ShowCameraService(engine::World& world) : _world(world) {}
    void Initialize() override;
    void ShowMainCamera(bool show);
    void ShowFirstPersonCamera(bool show);  // what he holds

private:
    engine::World& _world;
    engine::Ref<engine::SceneObject> _mainCameraGo;
};

class ShowInterfaceServices final : public engine::Implements<> {
public:
    explicit ShowInterfaceServices(ui::UIHudController& controller) : _canvasController(controller) {}
    void ShowCanvasController(bool show);

private:
    ui::UIHudController& _canvasController;
};

}  // namespace chains
