/*
 * Declares the controller that watches for the end of a level, and the two structures around it.
 * One bundles the services it needs, the other holds the signals that open the end windows.
 * CheckVictory and CheckHealth are the ways in, called by the signals they listen to; a defeat
 * goes on through DeathAnimation to OnKill, and both ends build their data on Numbers.
 */
#pragma once
#include "game/gunfight/end/GunFightEndWindows.h"
#include "game/ui/windows/WindowsController.h"

namespace engine {
class Later;
}
namespace framework {
struct IDataService;
struct PlaySoundSignal;
}  // namespace framework
namespace ui {
class Shading;
}

namespace gunfight {

class GunFightBonusCollectorManager;
struct GunFightEventSignal;
class GunFightMovement;
class GunFightPause;
class GunFightStatistics;
class GunFightTrigger;
struct IGunFightBestScores;
struct IGunFightHealth;
struct IGunFightScore;
class StageCooldowns;

// Ties each window to the data it opens with, once, at construction. Firing Victory with the
// defeat's data wouldn't compile.
class GunFightEndGameControllerTransitions final : public engine::Implements<> {
public:
    explicit GunFightEndGameControllerTransitions(ui::WindowsController& windows)
        : Victory(windows.Window<GunFightVictoryWindowManager, GunFightVictoryWindowManagerData>()),
          Defeat(windows.Window<GunFightDefeatWindowManager, GunFightDefeatWindowManagerData>()) {}
    const ui::OpenSignal<GunFightVictoryWindowManagerData> Victory;
    const ui::OpenSignal<GunFightDefeatWindowManagerData> Defeat;
};

// Bundles the services so that the constructor takes one argument. The members are references: a
// copy of the struct still points to the same services, and these must outlive the controller.
struct GunFightEndGameNeeds {
    using FromContainer = void;
    GunFightEndGameControllerTransitions& _transitions;
    IGunFightScore& _score;  // made before this: at the end it has its bonus already
    IGunFightHealth& _health;
    IGunFightBestScores& _bestScores;
    GunFightEventSignal& _events;
    GunFightPause& _pause;
    GunFightMovement& _movement;
    GunFightStatistics& _statistics;
    GunFightBonusCollectorManager& _collectors;
    StageCooldowns& _cooldowns;
    ui::Shading& _shading;
    ads::AnalyticsRaft& _analytics;
    framework::PlaySoundSignal& _playSound;
    framework::IDataService& _dataService;
    engine::Later& _later;
};

// A level is won where its way ends, and lost with the player's health. It ends once.
class GunFightEndGameController final : public engine::Implements<>, GunFightEndGameNeeds {
public:
    using Transitions = GunFightEndGameControllerTransitions;
    explicit GunFightEndGameController(GunFightEndGameNeeds needs);

private:
    void CheckVictory(GunFightTrigger& trigger);
    // Called with the new health; max plays no part in the decision.
    void CheckHealth(float now, float max);
    // Runs only after CheckHealth has ended the level; OnKill is its second half.
    void DeathAnimation();
    void OnKill();
    int AddPlayerEndGames(const std::string& counter);  // how many there are now
    // The part of the data that victory and defeat share.
    GunFightEndData Numbers();
};

}  // namespace gunfight
