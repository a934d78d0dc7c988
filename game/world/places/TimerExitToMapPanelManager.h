#pragma once
#include "engine/core/Global.h"
#include "game/ui/windows/Hud.h"

namespace actions {
class Movement;
}
namespace app {
class PlayerManager;
struct ExtraSettings;
}  // namespace app
namespace engine {
class Clock;
class Text;
}  // namespace engine
namespace ui {
struct AlertsHide;
}

namespace world {

class FlyView;
class LightService;
struct DownToSurface;
struct MapLocationCreated;
struct MapLocationLoad;
struct UpToRaft;
struct WorldBorderReached;

class TimerExitToMapPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _main, _timer)
    void Show(bool show) { _main->SetActive(show); }
    void SetTime(const std::string& time);

private:
    engine::Ref<engine::SceneObject> _main;
    engine::Ref<engine::Text> _timer;
};

struct TimerExitToMapPanelManagerNeeds {
    using FromContainer = void;
    WorldBorderReached& _worldBorderReached;
    app::ExtraSettings& _extraSettings;
    MapLocationCreated& _created;
    MapLocationLoad& _load;
    DownToSurface& _down;
    UpToRaft& _up;
    ui::AlertsHide& _alertsHide;
    actions::Movement& _movement;
    app::PlayerManager& _player;
    FlyView& _raft;
    LightService& _light;
    engine::Clock& _clock;
};

// Counts down while the player leaves a place by its edge, and it grows dark; then the map opens.
class TimerExitToMapPanelManager final
    : public engine::Extends<ui::PanelManager<TimerExitToMapPanelView>, ui::IHud, engine::ITickable>,
      TimerExitToMapPanelManagerNeeds {
public:
    static inline engine::Global<bool> IsInBand{false, engine::Renew::WithScene};                   // the fences tell
    static inline engine::Global<bool> PLAYER_LEAVE_LOCATION_NOW{false, engine::Renew::WithScene};  // it counts down
    static inline engine::Global<bool> NEED_SPEED_DECREASE{false, engine::Renew::WithScene};  // he still heads away

    TimerExitToMapPanelManager(TimerExitToMapPanelView* view, TimerExitToMapPanelManagerNeeds needs);
    std::string Uid() const override { return "TimerExitToMap"; }
    void Listen() override {}
    void Tick() override;

private:
    bool IsLeaving() const;
    bool HeadsAway() const;
    void Count();
    void Clear();
    double _endTime = 0;   // 0: nothing is counted
    bool _isOver = false;  // it has run out, and rests until he has left the band
};

}  // namespace world
