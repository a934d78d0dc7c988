#include "game/offers/idols/IdolCollectSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/input/Keys.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/arms/ArmsUtil.h"
#include "game/actions/body/MovementController.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/AbTestManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/loot/nodes/IdolComponentMarker.h"
#include "game/offers/idols/CollectIdols.h"
#include "game/offers/idols/IdolCollectState.h"
#include "game/offers/idols/IdolOpenWindowManager.h"
#include "game/offers/idols/IdolResHit.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/SmoothDisappearManager.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/music/AudioPlayer.h"
#include "game/world/music/MusicSignals.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/places/MapLocationManager.h"

namespace offers {

IdolCollectSystem::IdolCollectSystem(IdolCollectSystemNeeds needs) : IdolCollectSystemNeeds(std::move(needs)) {
    _idolResHit.Listen(this, &IdolCollectSystem::OnIdolResHit);
    _collectIdols.Listen(this, &IdolCollectSystem::OnCollectIdols);
}

void IdolCollectSystem::OnIdolResHit(loot::IdolComponentMarker& marker) {
    if (marker.OpenAudioClip) _audioPlayer->Play(marker.OpenAudioClip);
    _analytics.SendIdolCollected(world::MapLocationManager::CurrentLocation, marker.Uid);
    if (auto* onMap = marker.Object().Get<world::LocationInteractionObject>()) onMap->FireDestroy();
    marker.Object().SetActive(false);
    Add({.Idols = {_idolOpenService.Open(marker.Uid)}, .IsFound = true});
}
void IdolCollectSystem::OnCollectIdols(const CollectIdolsValue& value) {
    HandOver handOver{.OnComplete = value.OnComplete};
    for (const std::string& uid : value.Uids) handOver.Idols.push_back(_idolOpenService.Open(uid));
    if (handOver.Idols.empty()) return handOver.OnComplete();
    if (!_player.IsDead()) _onBackFull.Fire();  // else it would close the window that asks him how he goes on
    Add(std::move(handOver));
}
void IdolCollectSystem::Add(HandOver handOver) {
    _waiting.push_back(std::move(handOver));
    if (!std::exchange(_isWorking, true)) _routines.Start(this, Work());
}

// --- One after the other ---

engine::Routine IdolCollectSystem::Work() {
    while (!_waiting.empty()) {
        const HandOver next = std::move(_waiting.front());
        _waiting.pop_front();
        // The windows that close bring the HUD back, and with it the game's pace.
        while (_player.IsDead() || _windows.OpenWindows() > 1) co_await engine::NextFrame();
        Hold(true, static_cast<int>(next.Idols.size()));
        co_await Show(next);
        Hold(false, 0);
        Tell(next);
        engine::Guarded("idols", [&] { next.OnComplete(); });
    }
    _isWorking = false;
}

engine::Routine IdolCollectSystem::Show(const HandOver& handOver) {
    using enum app::AbTestGroupName;
    const bool isAllAtOnce = _abTests.GetGroupForTest("IdolOpenTest") == IdolOpenOneAnimation;
    const int ghosts = isAllAtOnce ? static_cast<int>(handOver.Idols.size()) : 1;
    for (const Idol& idol : handOver.Idols) {
        if (!isAllAtOnce || &idol == &handOver.Idols.front())
            co_await actions::ArmsUtil::UseIdol(*_arms, idol.Value.Uid, ghosts);
        _isWindowOpen = true;
        _window.Open(idol, {this, [this] { _isWindowOpen = false; }});
        co_await engine::Until([this] { return !_isWindowOpen; });
        _pauseSettings.Fire(true);  // what told of a full backpack has ended the pause
    }
}

void IdolCollectSystem::Hold(bool hold, int idols) {
    _isHeld = hold;
    _pauseSettings.Fire(hold);
    if (hold) _playMusic.Fire(world::MusicType::IdolTheme, false, false, static_cast<float>(idols));
    _smoothDisappear->Disappear(hold);
    _movement->StopMoving(hold);
    _tempBlockWindows.Fire(hold);
    if (hold)
        _gates->BlockWithoutSave(app::EMechanic::HudButtons);
    else
        _gates->Unblock(app::EMechanic::HudButtons);
}
// While the hands are busy nothing hears the back key.
void IdolCollectSystem::Tick() {
    if (_isHeld && _windows.OpenWindows() <= 1 && _world.Get<engine::BackKey>().Take()) _window.OnBackKey();
}

void IdolCollectSystem::Tell(const HandOver& handOver) {
    for (const Idol& idol : handOver.Idols) _statisticsAdd.Fire("pickup.idol." + idol.Value.Uid, 1);
    _statisticsAdd.Fire("pickup.idol.any", 1);
    if (handOver.IsFound) _statisticsAdd.Fire(engine::Format("idol.today.{0}", _found.CollectedCount()), 1);
}

}  // namespace offers

SERVICE(offers::IdolCollectSystem)
