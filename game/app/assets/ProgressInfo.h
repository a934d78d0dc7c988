#pragma once
#include "engine/core/Fields.h"

#include <array>
#include <cstdint>
#include <string>

namespace engine {
class Clock;
}
namespace framework {
class LocalizationManager;
}

namespace app {

ENUM(ProgressState, Idle, Downloading, Extracting, Loading, Done)

// How far the check or the download of the assets is: bytes while downloading, files while extracting, bundles while
// loading.
class ProgressInfo {
public:
    static constexpr int INTERP = 20, SPEED_INTERP = 10;
    static constexpr const char* NAME = "ProgressPanel.AssetBundle";

    explicit ProgressInfo(const engine::Clock& clock);

    int Total = 0;
    int Current() const { return _current; }
    void SetCurrent(int current);
    ProgressState State() const { return _state; }
    void SetState(ProgressState state);  // begins a new count

    float Progress() const { return Total ? static_cast<float>(_current) / static_cast<float>(Total) : 0; }
    float Speed() const;   // of a download, over its newest steps
    int TimeLeft() const;  // seconds

private:
    const engine::Clock& _clock;
    int _current = 0;
    std::array<int, INTERP> _deltas{};
    int _deltaIndex = INTERP - 1, _delta = 0;  // where the last full second lies, and what has come since
    std::int64_t _lastLogTime;
    ProgressState _state = ProgressState::Idle;
};

struct DownloadUtils {
    static std::string SizeToString(float bytes);  // "12 MB"
};
// The two largest parts of a time: "1h 2m".
std::string FromSecondsToText(int seconds, const framework::LocalizationManager& localization);

}  // namespace app
