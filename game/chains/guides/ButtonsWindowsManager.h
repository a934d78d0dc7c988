#pragma once
#include "engine/container/Container.h"
#include "engine/time/Later.h"
#include "game/chains/guides/Finger.h"

#include <string>
#include <vector>

namespace app {
struct StatisticsHappened;
}
namespace building {
class ReplaceSignals;
}

namespace chains {

class ButtonsAndWindowsData;
class CollectorWindows;
class FingersFTUEData;
class GraphService;
struct FingerClicked;
struct RunFinger;
struct ShowFingerNowSignal;
struct UnShowFingersSignal;

struct ButtonsWindowsManagerNeeds {
    using FromContainer = void;
    app::StatisticsHappened& _statisticsHappened;
    building::ReplaceSignals& _replaceSignals;
    ButtonsAndWindowsData& _buttonsAndWindows;
    CollectorWindows& _collectorWindows;
    FingerClicked& _fingerClicked;
    FingersFTUEData& _fingersFtue;
    GraphService& _graph;
    engine::Later& _later;
    RunFinger& _runFinger;
    ShowFingerNowSignal& _showFinger;
    UnShowFingersSignal& _unShowFingers;
};

// Leads the player to the buttons that guides ask for: while their window is closed, to the next one on the way there.
class ButtonsWindowsManager final : public engine::Implements<>, ButtonsWindowsManagerNeeds {
public:
    explicit ButtonsWindowsManager(ButtonsWindowsManagerNeeds needs);

private:
    void OnStatistics(const std::string& key);
    void Add(const FingersFTUEValue& value, bool blocksClick, bool withShadow);
    void ShowAll();
    const FingersFTUEValue* NextButton(const Finger& target);
    void GiveUpLater();

    std::vector<Finger> _showTargets;  // of the buttons that are looked for, in the order in which they were asked for
    std::vector<Finger> _shown;
    bool _isReplace = false;
    engine::Handle _patience;
};

}  // namespace chains
