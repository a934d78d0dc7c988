/*
 * Ends a level, by victory or by death. An EndLevel trigger wins it at once; health at zero or
 * below loses it, first with a fall into the dark and then, in OnKill, with the defeat window.
 * Both ways start the stage's cooldown, report to the analytics, raise a saved counter and open
 * their window with the numbers. GunFightPause is the latch they share: once it is over, neither
 * check lets another ending through.
 */
#include "game/gunfight/end/GunFightEndGameController.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/gunfight/end/Bonuses.h"
#include "game/gunfight/frame/GunFightLoadManager.h"
#include "game/gunfight/frame/GunFightPause.h"
#include "game/gunfight/frame/StageCooldowns.h"
#include "game/gunfight/player/GunFightArmsDrawer.h"
#include "game/gunfight/player/GunFightMovement.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "game/gunfight/score/GunFightStatistics.h"
#include "game/ui/widgets/Shading.h"

namespace gunfight {
namespace {

constexpr const char *END_GAME_WIN = "gunfight.player.wins", *END_GAME_LOSS = "gunfight.player.deaths";

const std::string& Level() { return GunFightLoadManager::CurrentLocation(); }

}  // namespace

GunFightEndGameController::GunFightEndGameController(GunFightEndGameNeeds needs) : GunFightEndGameNeeds(needs) {
    _events.Listen(this, &GunFightEndGameController::CheckVictory);
    _health.ListenChangeHealth({this, &GunFightEndGameController::CheckHealth});
}

void GunFightEndGameController::CheckVictory(GunFightTrigger& trigger) {
    // Other kinds of trigger come through the same signal and are passed over here.
    if (trigger.Type != GunFightEventType::EndLevel || _pause.IsOver()) return;
    _cooldowns.Start(StageOf(Level()));
    _analytics.GunFightWin(Level());
    _analytics.GunFightScores(Level(), true, _score.GetScore());
    // Numbers() fills the base part, which defeat has too; the lines below add what only a victory
    // shows.
    GunFightVictoryWindowManagerData data{Numbers()};
    data.RankMedal = _bestScores.GetMedalName(Level(), _score.GetScore());
    // Counted before the window opens, so the total shown includes this win.
    data.TotalWins = AddPlayerEndGames(END_GAME_WIN);
    data.Score = _score.GetScore();
    data.CoinsReward = _collectors.GetCollected(GunFightTargetType::Coin);
    _playSound.Fire("sound_win");
    _transitions.Victory.Fire(data);
    _pause.End();
}

void GunFightEndGameController::CheckHealth(float now, float) {
    if (now > 0 || _pause.IsOver()) return;
    // Before the animation, not after it: in the 2.5 seconds of darkening, another change of
    // health or an EndLevel trigger would otherwise end the level a second time.
    _pause.End();
    DeathAnimation();
}
// He sinks down, facing where he looked, while all goes dark.
void GunFightEndGameController::DeathAnimation() {
    constexpr float dark = 2.5f, hands = 0.05f;  // seconds
    // OnKill goes along as the callback, so the cooldown, the counter and the defeat window wait
    // until the shading calls it.
    _shading.ShowFromLight({this, &GunFightEndGameController::OnKill}, dark);
    const engine::Transform& body = _movement.GetTransform();
    // The point lies 10 units along the body's forward: from (0, 0, 0), facing (0, 0, 1), he looks
    // at (0, 0, 10).
    _movement.LookAt(body.Position() + body.Forward() * 10.f, {});
    // Counted in real time, so that a slowed or halted game clock doesn't hold the hands back.
    _later.In(
        this, hands, [this] { _movement.GetArmsDrawer().ShowDeath(true); }, engine::Timing::Real);
}
void GunFightEndGameController::OnKill() {
    _cooldowns.Start(StageOf(Level()));
    _analytics.GunFightLoss(Level(), _movement.Steps());
    _analytics.GunFightScores(Level(), false, _score.GetScore());
    GunFightDefeatWindowManagerData data{Numbers()};
    data.TotalDeaths = AddPlayerEndGames(END_GAME_LOSS);
    _playSound.Fire("GameOver");
    _transitions.Defeat.Fire(data);
}

int GunFightEndGameController::AddPlayerEndGames(const std::string& counter) {
    // Each level has a counter of its own: for a level named "A", the wins are kept under
    // "gunfight.player.wins.A".
    const int count = _dataService.AddInt(counter + "." + Level());
    // Saved at once, so the count isn't left to a later save if the player quits at the end
    // window.
    _dataService.Save();
    return count;
}
GunFightEndData GunFightEndGameController::Numbers() {
    // OnShowed takes back the cooldown that CheckVictory or OnKill has started. It asks for the
    // level when it is called, not when the data is made.
    return {.CurrentLevel = Level(),
            .Accuracy = _statistics.GetAccuracy(),
            .HeadShots = _statistics.GetHeadShots(),
            .KilledEnemiesCount = _statistics.GetKills(),
            .OnShowed = {this, [this] { _cooldowns.Stop(StageOf(Level())); }}};
}

}  // namespace gunfight

SERVICE(gunfight::GunFightEndGameControllerTransitions)
SERVICE(gunfight::GunFightEndGameController)
