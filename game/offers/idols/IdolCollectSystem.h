#pragma once
#include "engine/container/Requests.h"
#include "engine/time/Routine.h"
#include "game/offers/idols/IdolOpenService.h"

#include <deque>

namespace actions {
class ArmsDrawer;
class MovementController;
}  // namespace actions
namespace app {
class AbTestManager;
class BlockMechanicsService;
class PlayerManager;
struct StatisticsAdd;
}  // namespace app
namespace loot {
class IdolComponentMarker;
}
namespace ui {
class SmoothDisappearManager;
class WindowsController;
struct OnBackFull;
struct PauseSettings;
struct TempBlockWindows;
}  // namespace ui
namespace world {
class AudioPlayer;
struct PlayMusicSignal;
}  // namespace world

namespace offers {

class IdolCollectState;
class IdolOpenWindowManager;
struct CollectIdols;
struct CollectIdolsValue;
struct IdolResHit;

struct IdolCollectSystemNeeds {
    using FromContainer = void;
    IdolResHit& _idolResHit;
    CollectIdols& _collectIdols;
    IdolOpenService& _idolOpenService;
    IdolCollectState& _found;
    IdolOpenWindowManager& _window;
    engine::World& _world;
    engine::Routines& _routines;
    engine::Lazy<actions::ArmsDrawer> _arms;
    engine::Lazy<actions::MovementController> _movement;
    engine::Lazy<world::AudioPlayer> _audioPlayer;
    const app::PlayerManager& _player;
    app::AbTestManager& _abTests;
    engine::Lazy<app::BlockMechanicsService> _gates;
    app::StatisticsAdd& _statisticsAdd;
    ads::AnalyticsRaft& _analytics;
    ui::WindowsController& _windows;
    engine::Lazy<ui::SmoothDisappearManager> _smoothDisappear;
    ui::OnBackFull& _onBackFull;
    ui::PauseSettings& _pauseSettings;
    ui::TempBlockWindows& _tempBlockWindows;
    world::PlayMusicSignal& _playMusic;
};

// Idols that the player has found or bought pay him at once. Then he holds them in his hands and sees what they gave,
// while the world waits. Several hand-overs follow each other.
class IdolCollectSystem final : public engine::Implements<engine::ITickable>, IdolCollectSystemNeeds {
public:
    explicit IdolCollectSystem(IdolCollectSystemNeeds needs);
    void Tick() override;

private:
    struct HandOver {
        std::vector<Idol> Idols;
        bool IsFound = false;  // he has found them, not bought
        engine::Callback<> OnComplete;
    };
    void OnIdolResHit(loot::IdolComponentMarker& marker);
    void OnCollectIdols(const CollectIdolsValue& value);
    void Add(HandOver handOver);
    engine::Routine Work();
    engine::Routine Show(const HandOver& handOver);
    void Hold(bool hold, int idols);
    void Tell(const HandOver& handOver);

    std::deque<HandOver> _waiting;
    bool _isWorking = false, _isHeld = false, _isWindowOpen = false;
};

}  // namespace offers
