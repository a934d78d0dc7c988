#include "game/chains/timelines/ShowServices.h"

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/scene/World.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/ui/windows/WindowLayers.h"

namespace chains {

void ShowCameraService::Initialize() { _mainCameraGo = _world.FindTagged(MAIN_CAMERA_TAG); }
void ShowCameraService::ShowMainCamera(bool show) {
    if (_mainCameraGo) _mainCameraGo->SetActive(show);
}
void ShowCameraService::ShowFirstPersonCamera(bool show) {
    if (auto* arms = _world.Find<actions::ArmsDrawer>(engine::Inactive::Include)) arms->Object().SetActive(show);
}

void ShowInterfaceServices::ShowCanvasController(bool show) {
    _canvasController.Object().GetOrAdd<engine::Group>().SetAlpha(show ? 1.f : 0.f);
}

}  // namespace chains

SERVICE(chains::ShowCameraService)
SERVICE(chains::ShowInterfaceServices)
