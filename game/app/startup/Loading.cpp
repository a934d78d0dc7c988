/*
 * Keeps a cover over the screen while at least one caller needs it. Run and Stop count the
 * callers, so work that overlaps shares one cover: the start signal fires before the object turns
 * on, the end signal once the count is back at zero. LoadScene holds one count until its routine
 * has seen the scene load through.
 */
#include "game/app/startup/Loading.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/time/Later.h"
#include "engine/time/Routine.h"
#include "game/app/settings/GraphicsTestState.h"
#include "game/app/startup/LevelManager.h"
#include "game/app/startup/LoadingSignals.h"
#include "game/framework/localization/Localization.h"

#include <array>

namespace app {

void Loading::Inject(LevelManager& levelManager, LoadingStart& loadingStart, LoadingEnd& loadingEnd) {
    _levelManager = &levelManager;
    _loadingStart = &loadingStart;
    _loadingEnd = &loadingEnd;
}

void Loading::Awake() { Object().SetActive(false); }
void Loading::Update() { GetWorld().Get<engine::BackKey>().Take(); }

void Loading::Run() {
    if (!Object().Active()) _loadingStart->Fire();
    Object().SetActive(true);
    ++_counter;
}

void Loading::Stop() {
    // After two calls of Run the first Stop leaves 1 and returns, the second reaches 0 and hides
    // the cover. One Stop too many gives -1, which is put back to 0 so that the next Run counts
    // right.
    if (--_counter > 0) return;
    _counter = 0;
    _loadingEnd->Fire();
    Object().SetActive(false);
}

void Loading::LoadScene(const std::string& name) {
    Run();
    GetWorld().Get<engine::Routines>().Start(this, [this, name]() -> engine::Routine {
        co_await _levelManager->LoadAsyncScene(name);
        // The menu's cards are large, and only whoever still shows one keeps it.
        GetWorld().Get<engine::Resources>().Release<engine::Sprite>("WindowPremium/");
        Stop();
    });
}

// Whatever was under way may have died while the game was folded.
void Loading::OnPause(bool paused) {
    if (paused || !Object().ActiveInScene()) return;
    GetWorld().Get<engine::Routines>().Start(this, [this]() -> engine::Routine {
        co_await engine::Seconds(15);
        // Drops whatever was counted, so the cover goes even if a Stop never came.
        _counter = 0;
        Stop();
    });
}

void LoadingWithGraphicsTestResults::Run() {
    Loading::Run();
    const int level = GraphicsTestState::NewGraphicsLevel;
    if (!level) return;
    static const std::array<const char*, 5> levels{"Graphics.Min", "Graphics.Low", "Graphics.Medium", "Graphics.High",
                                                   "Graphics.Ultra"};
    _finishBlock->SetActive(true);
    // Level 3 reads entry 2, "Graphics.Medium"; a level outside 1 to 5 is shown as its number.
    _finishText->SetText(_localization->Get("FpsEnd.Txt1") + ": " +
                         (level >= 1 && level <= 5 ? _localization->Get(levels[static_cast<std::size_t>(level - 1)])
                                                   : engine::ToText(level)));
    // Zero means nothing to tell, so the next Run returns early.
    GraphicsTestState::NewGraphicsLevel = 0;
}
void LoadingWithGraphicsTestResults::OnDisable() {
    if (_finishBlock) _finishBlock->SetActive(false);
}

}  // namespace app

COMPONENT(app::Loading)
COMPONENT(app::LoadingWithGraphicsTestResults)
