#include "game/world/flight/FlyRotationManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/actions/body/MovementSettings.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/ModernQuestBlockService.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"

namespace world {

void FlyRotationButton::Press(bool pressed) {
    const float scale = pressed ? 0.9f : 1;
    GetWorld().Get<engine::Tweens>().Scale(GetTransform(), engine::Vector3::One() * scale, 0.1f);
    _onPress(pressed);
}
// It hears nothing of a finger that leaves later.
void FlyRotationButton::OnDisable() {
    if (!Object().Leaving()) GetWorld().Get<engine::Tweens>().Scale(GetTransform(), engine::Vector3::One(), 0.1f);
}

void FlyRotationPanelView::Listen(engine::Callback<bool> onLeft, engine::Callback<bool> onRight) {
    _leftButton->Listen(std::move(onLeft));
    _rightButton->Listen(std::move(onRight));
}

void FlyRotationManager::Turn(float rotate, bool pressed, const char* statistics) {
    if (pressed && quests::ModernQuestBlockService::NeedFlyRotateStatistics()) _statisticsAdd.Fire(statistics, 1);
    if (pressed)
        _rotate = rotate;
    else if (_rotate == rotate)
        _rotate = 0;  // else he holds the other one by now
}
void FlyRotationManager::Tick() {
    if (!FlyManager::IsFly()) return;
    if (_rotate != 0) _raft.SetAngle(_raft.Angle() + _settings.Settings().RotateSpeed * _rotate * _clock.Delta());
    const int openWindows = _windows.OpenWindows();
    if (openWindows > _lastOpenWindows) _rotate = 0;
    _lastOpenWindows = openWindows;
}

}  // namespace world

COMPONENT(world::FlyRotationButton)
COMPONENT(world::FlyRotationPanelView)
SERVICE(world::FlyRotationManager)
