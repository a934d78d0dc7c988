/*
 * Plays the short scene that goes with a building's upgrade while the rest of the view is switched
 * off. Init collects a place's shows, so it must come before a Show that is to find one. Show puts
 * a matching request in a queue, and the first request starts Work, which waits for the windows,
 * hides the view and hands the requests to Play one by one until none is left. Tick takes the back
 * key as long as the view is hidden.
 */
#include "game/worldmap/base/BaseBuildingsUpgradeAnimationManager.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/input/Keys.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"
#include "engine/time/Routine.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/markers/scene/SignLayers.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowPauseSystem.h"
#include "game/world/music/AudioPlayer.h"

#include <algorithm>

namespace worldmap {

using Manager = BaseBuildingsUpgradeAnimationManager;

void Manager::Init(engine::SceneObject& root) {
    // The shows sleep until they are played, so a search of active objects alone would miss them.
    // The new list replaces that of the former visit.
    const auto there = root.GetAllBelow<UpgradeAnimationComponent>(engine::Inactive::Include);
    _components.assign(there.begin(), there.end());
    for (const UpgradeAnimationComponent* each : there)
        if (auto* eyes = each->Object().GetBelow<engine::Camera>(engine::Inactive::Include))
            eyes->SetLayers(markers::LayersWithoutSigns());
}

// The show's place may be gone, or sleep while the player is on his raft.
bool Manager::IsThere(const engine::Ref<UpgradeAnimationComponent>& show) {
    // The parent is asked because the show's own object is inactive until Play wakes it.
    return show && show->Object().Parent()->ActiveInScene();
}

void Manager::Show(const std::string& uid, int level, engine::Callback<> onChange) {
    const auto found = std::ranges::find_if(
        _components, [&](const auto& each) { return IsThere(each) && each->Uid == uid && each->Level == level; });
    // Without a show the change must still happen, so the callback runs at once and nothing is
    // queued.
    if (found == _components.end()) return onChange();
    _waiting.push_back({*found, std::move(onChange)});
    // The exchange yields the old value: the first request finds false and goes on to start Work,
    // a later one finds true and is left to the loop that already runs. Two routines at once would
    // each hide and restore the view.
    if (std::exchange(_isWorking, true)) return;
    _tempBlockWindows.Fire(true);
    _routines.Start(this, Work());
}

engine::Routine Manager::Work() {
    co_await engine::Until([this] { return _windows.OpenWindows() <= 1; });
    _pauseSettings.Fire(true);
    ShowView(false);
    while (!_waiting.empty()) {
        // Moved out before the pop, since Play holds only a reference to it, and has to outlast
        // waits during which Show may add to the queue.
        const Waiting next = std::move(_waiting.front());
        _waiting.pop_front();
        co_await Play(next);
    }
    // No wait lies between the loop's last test and this line, so no request can slip in and be
    // left without a routine.
    _isWorking = false;
    ShowView(true);
    _pauseSettings.Fire(_windowPause.IsPaused());  // he may have died meanwhile
    _tempBlockWindows.Fire(false);
}

// If the player leaves the place meanwhile, its show is over.
engine::Routine Manager::Play(const Waiting& show) {
    constexpr double half = 2;  // seconds
    const engine::Clock& clock = _world.GetClock();
    const double start = clock.Real();
    // Both waits count from the same start: with half = 2 the change comes at 2 seconds and the
    // end at 4. When the place goes, either wait ends early.
    const auto isOver = [&](double seconds) { return !IsThere(show.Component) || clock.Real() >= start + seconds; };
    if (IsThere(show.Component)) {
        engine::SceneObject& stage = show.Component->Object();
        stage.SetActive(true);
        if (auto* player = stage.GetBelow<engine::ClipPlayer>()) player->Play();
        _audioPlayer.Play("end_build");
        co_await engine::Until([&] { return isOver(half); });
    }
    // Stands outside the check above, so a request whose place has gone before its turn still gets
    // its change.
    engine::Guarded("a building's change", [&] { show.OnChange(); });
    co_await engine::Until([&] { return isOver(2 * half); });
    // A destroyed show has no object left to put to sleep. One whose parent merely sleeps is
    // switched off below, but isn't counted as completed.
    if (!show.Component) co_return;
    show.Component->Object().SetActive(false);
    if (IsThere(show.Component))
        _statisticsAdd.Fire(engine::Format("repair.{0}.animationCompleted", show.Component->Uid), 1);
}

// --- Meanwhile he sees nothing else, and nothing hears him ---

void Manager::ShowView(bool show) {
    _isHidden = !show;
    _arms->Object().SetActive(show);
    if (engine::SceneObject* eyes = _world.FindTagged("MainCamera"))
        if (auto* camera = eyes->Get<engine::Camera>()) camera->SetEnabled(show);
    for (ui::UiLayer* layer : std::initializer_list<ui::UiLayer*>{&_canvasControl, &_canvasInterface, &_canvasDialogs})
        layer->SetVisible(show);
}
void Manager::Tick() {
    if (_isHidden) _world.Get<engine::BackKey>().Take();
}

}  // namespace worldmap

COMPONENT(worldmap::UpgradeAnimationComponent)
SERVICE(worldmap::BaseBuildingsUpgradeAnimationManager)
