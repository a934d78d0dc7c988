#pragma once
#include "engine/container/Requests.h"
#include "engine/scene/Component.h"
#include "game/ui/windows/WindowsController.h"

#include <deque>
#include <string>
#include <vector>

namespace actions {
class ArmsDrawer;
}
namespace app {
struct StatisticsAdd;
}
namespace engine {
class Routine;
class Routines;
class World;
}  // namespace engine
namespace ui {
class UIHudController;
class UIHudDialogs;
class UIHudInterface;
class WindowPauseSystem;
struct PauseSettings;
struct TempBlockWindows;
}  // namespace ui
namespace world {
class AudioPlayer;
}

namespace worldmap {

// On an object that sleeps beside a building: a camera, and what is to be seen when that building reaches a level.
class UpgradeAnimationComponent final : public engine::Component {
public:
    FIELDS(Uid, Level)
    std::string Uid;
    int Level = 0;
};

struct BaseBuildingsUpgradeAnimationManagerNeeds {
    using FromContainer = void;
    engine::World& _world;
    engine::Routines& _routines;
    engine::Lazy<actions::ArmsDrawer> _arms;
    ui::WindowsController& _windows;
    ui::UIHudController& _canvasControl;
    ui::UIHudInterface& _canvasInterface;
    ui::UIHudDialogs& _canvasDialogs;
    world::AudioPlayer& _audioPlayer;
    ui::PauseSettings& _pauseSettings;
    ui::TempBlockWindows& _tempBlockWindows;
    ui::WindowPauseSystem& _windowPause;
    app::StatisticsAdd& _statisticsAdd;
};

// Shows how a building rises, once no window hides it: for four seconds the player only looks. Several follow each
// other, and the prize for the work comes after them.
class BaseBuildingsUpgradeAnimationManager final : public engine::Implements<engine::ITickable>,
                                                   BaseBuildingsUpgradeAnimationManagerNeeds {
public:
    explicit BaseBuildingsUpgradeAnimationManager(BaseBuildingsUpgradeAnimationManagerNeeds needs)
        : BaseBuildingsUpgradeAnimationManagerNeeds(std::move(needs)) {}
    void Init(engine::SceneObject& root);  // of a place that has just been made
    // The building changes halfway, when `onChange` is called; at once where there is nothing to show.
    void Show(const std::string& uid, int level, engine::Callback<> onChange);
    void Tick() override;

private:
    struct Waiting {
        engine::Ref<UpgradeAnimationComponent> Component;
        engine::Callback<> OnChange;
    };
    static bool IsThere(const engine::Ref<UpgradeAnimationComponent>& show);
    engine::Routine Work();
    engine::Routine Play(const Waiting& show);
    void ShowView(bool show);

    std::vector<engine::Ref<UpgradeAnimationComponent>> _components;
    std::deque<Waiting> _waiting;
    bool _isWorking = false, _isHidden = false;
};

}  // namespace worldmap
