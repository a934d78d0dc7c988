#include "game/chains/guides/ButtonsWindowsManager.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/chains/guides/ButtonsAndWindowsData.h"
#include "game/chains/guides/CollectorWindows.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/chains/guides/FingersFTUEData.h"
#include "game/chains/guides/GraphService.h"
#include "game/ui/highlight/CollectorButtons.h"

#include <algorithm>

namespace chains {

constexpr const char* HUD = "HudPanelView";

ButtonsWindowsManager::ButtonsWindowsManager(ButtonsWindowsManagerNeeds needs) : ButtonsWindowsManagerNeeds(needs) {
    const auto replace = [this](bool isReplace) {
        return [this, isReplace] {
            _isReplace = isReplace;
            ShowAll();
        };
    };
    _replaceSignals.CraftBuilding.Listen(this, replace(true));
    _replaceSignals.InitReplace.Listen(this, replace(true));
    _replaceSignals.ResetReplace.Listen(this, replace(false));
    _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnStatistics(key); });
    _collectorWindows.Changed().Listen(this, &ButtonsWindowsManager::ShowAll);
    _runFinger.Listen(this, [this](const RunFingerValue& asked) {
        const FingersFTUEValue* value = _fingersFtue.Get(asked.Uid);
        if (!value) return;
        Add(*value, asked.IsForInfo, !asked.WithoutShadow);
        ShowAll();
    });
}

void ButtonsWindowsManager::OnStatistics(const std::string& key) {
    const auto ended =
        std::erase_if(_showTargets, [&](const Finger& each) { return FingersFTUEData::NeedFinish(each.Value, key); });
    const std::vector<FingersFTUEValue> begun = _fingersFtue.NeedStart(key);
    for (const FingersFTUEValue& each : begun) Add(each, false, false);
    if (ended || !begun.empty()) ShowAll();
}
void ButtonsWindowsManager::Add(const FingersFTUEValue& value, bool blocksClick, bool withShadow) {
    const auto known =
        std::ranges::find_if(_showTargets, [&](const Finger& each) { return each.Value.ButtonUid == value.ButtonUid; });
    (known == _showTargets.end() ? _showTargets.emplace_back() : *known) = {value, blocksClick, withShadow};
}

void ButtonsWindowsManager::ShowAll() {
    std::vector<Finger> now;
    for (const Finger& target : _showTargets)
        if (const FingersFTUEValue* next = NextButton(target))
            now.push_back({*next, target.BlockButtonClick, target.WithShadow});
    if (now == _shown) return;
    _shown = now;
    GiveUpLater();
    now.empty() ? _unShowFingers.Fire() : _showFinger.Fire(now);
}

// A button that its open window doesn't have would hold up the story for ever: the player counts as led there.
void ButtonsWindowsManager::GiveUpLater() {
    constexpr double seconds = 5;
    _patience.Cancel();
    _patience = _later.In(this, seconds, [this] {
        for (const std::string window : _collectorWindows.OpenWindowsList()) {
            const auto missing = std::ranges::find_if(_showTargets, [&](const Finger& each) {
                const std::string& uid = each.Value.ButtonUid;
                return window != HUD && _buttonsAndWindows.GetWindowWithButton(uid) == window &&
                       !ui::CollectorButtons::Get(uid);
            });
            if (missing != _showTargets.end()) return _fingerClicked.Fire(std::string(missing->Value.ButtonUid));
        }
    });
}

// A player who may press anything else finds his own way out of the windows that he opens meanwhile.
const FingersFTUEValue* ButtonsWindowsManager::NextButton(const Finger& target) {
    const std::vector<PathNode>* best = nullptr;
    for (const std::string& window : _collectorWindows.OpenWindowsList()) {
        if (_isReplace && !window.starts_with("ReplacePanel")) continue;
        const std::vector<PathNode>& path = _graph.GetPath(window, target.Value.ButtonUid);
        if (!path.empty() && (!best || path.size() < best->size())) best = &path;
    }
    const bool leadsOut = best && best->size() > 1 && (*best)[best->size() - 2].Window == HUD;
    return best && (target.WithShadow || !leadsOut) ? best->back().Finger : nullptr;
}

}  // namespace chains

SERVICE(chains::ButtonsWindowsManager)
