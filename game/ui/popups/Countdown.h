#pragma once
#include "engine/time/Value.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
struct PlaySoundSignal;
}  // namespace framework

namespace ui {

struct Pause;

// 3, 2, 1, with a sound for each.
class CountdownView final : public AbstractWindowPrefab {
public:
    FIELDS_AFTER(AbstractWindowPrefab, _header, _leftSeconds)
    void Inject(framework::PlaySoundSignal* playSound) { _playSound = playSound; }
    void StartUpdating(engine::Callback<> onUpdateFinished, int second, const std::string& header);
    void Unlisten() override { _disposable.Clear(); }

private:
    void Tell(int second);
    engine::Ref<engine::Text> _header, _leftSeconds;
    framework::PlaySoundSignal* _playSound = nullptr;
    engine::Bag _disposable;
};

ENUM(CountdownManagerPlace, None, Start, Settings)
struct CountdownManagerData {
    CountdownManagerPlace Place = CountdownManagerPlace::None;
};

// Counts down before a paused game goes on. Then it ends the pause and closes itself; hidden earlier, it does neither.
class CountdownManager final : public engine::Extends<WindowManager<CountdownView>, IOpen<CountdownManagerData>> {
public:
    using Data = CountdownManagerData;
    using Place = CountdownManagerPlace;
    static constexpr int SECONDS = 3;
    CountdownManager(CountdownView* view, Pause& pause, framework::LocalizationManager& localization);
    void Open(Data data) override { _data = data; }
    void Listen() override;  // after a popup that has covered it, the countdown begins anew

private:
    void OnClose();
    Pause& _pause;
    framework::LocalizationManager& _localization;
    Data _data;
};

}  // namespace ui
