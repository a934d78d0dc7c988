#pragma once
// Shows how many shots are left, and a ring that fills while a magazine does. A press in the ring's middle ends the
// reload, an earlier one spoils the chance.

#include "engine/container/Service.h"
#include "game/ui/windows/Hud.h"

namespace building {
class ReplaceSignals;
}
namespace engine {
class Clock;
class Image;
class Text;
}  // namespace engine
namespace ui {
struct PauseSettings;
}

namespace actions {

class ActivityController;
struct SkipActiveZone;

class ReloadView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _ammo, _magazineCapacity, _textReloadGroup, _ammoGroup, _circleGroup, _ringFilled,
                 _ringNoReload, _circleFilled, _markerTransform)
    void SetReloading(float left, bool noReload);  // the share that is still to come, 0 for none
    void ShowAmmo(bool on);
    void SetAmmo(int ammo, int capacity);

private:
    engine::Ref<engine::Text> _ammo, _magazineCapacity;
    engine::Ref<engine::SceneObject> _textReloadGroup, _ammoGroup, _circleGroup;
    engine::Ref<engine::Image> _ringFilled, _ringNoReload, _circleFilled;
    engine::Ref<engine::Transform> _markerTransform;
};

struct ReloadManagerNeeds {
    using FromContainer = void;
    ActivityController& _activityController;
    SkipActiveZone& _skipActiveZone;
    ui::PauseSettings& _pauseSettings;
    building::ReplaceSignals& _replaceSignals;
    engine::Clock& _clock;
};

class ReloadManager final : public engine::Extends<ui::PanelManager<ReloadView>, ui::IHud, engine::ITickable>,
                            ReloadManagerNeeds {
public:
    ReloadManager(ReloadView* view, ReloadManagerNeeds needs);
    std::string Uid() const override { return "Reload"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void Unlisten() override {}
    void Tick() override;

private:
    void OnSkipActiveZone();
    void OnPause(bool isPause);
    void OnActivityIconChange();

    double _timeToReload = 0;  // when the magazine is full; 0: it isn't being filled
    float _reloadTime = 0, _leftToReload = 0;
    bool _noReload = false;  // the chance is spoilt
    bool _isPause = false;
    double _beginPause = 0;
};

}  // namespace actions
