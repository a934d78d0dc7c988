#include "game/chains/guides/GraphService.h"

#include "engine/container/Service.h"
#include "game/chains/guides/ButtonsAndWindowsData.h"
#include "game/chains/guides/FingersFTUEData.h"

#include <algorithm>
#include <deque>

namespace chains {
namespace {

constexpr std::size_t None = ~std::size_t();

// The first button of the one window that opens the other; empty without one.
std::string ButtonBetween(const WindowButtons& from, const WindowButtons& to) {
    const auto found = std::ranges::find_if(from.ContainButtons, [&](const std::string& button) {
        return std::ranges::find(to.ButtonsToEnter, button) != to.ButtonsToEnter.end();
    });
    return found == from.ContainButtons.end() ? "" : *found;
}

}  // namespace

std::string ButtonsAndWindowsData::GetWindowWithButton(const std::string& button) const {
    for (const WindowButtons& each : Data)
        if (std::ranges::find(each.ContainButtons, button) != each.ContainButtons.end()) return each.Window;
    return "";
}

GraphService::GraphService(ButtonsAndWindowsData& buttonsAndWindows, FingersFTUEData& fingers)
    : _buttonsAndWindows(buttonsAndWindows), _fingersFtue(fingers), _next(buttonsAndWindows.Data.size()) {
    const auto& windows = _buttonsAndWindows.Data;
    for (std::size_t from = 0; from < windows.size(); ++from)
        for (std::size_t to = 0; to < windows.size(); ++to)
            if (from != to && !ButtonBetween(windows[from], windows[to]).empty()) _next[from].push_back(to);
}

const std::vector<PathNode>& GraphService::GetPath(const std::string& startWindow, const std::string& targetButton) {
    const auto [place, isNew] = _paths.try_emplace({startWindow, targetButton});
    if (isNew) place->second = CreatePath(startWindow, targetButton);
    return place->second;
}

std::vector<PathNode> GraphService::CreatePath(const std::string& startWindow, const std::string& targetButton) const {
    const auto& windows = _buttonsAndWindows.Data;
    const auto indexOf = [&](const std::string& window) {
        const auto found = std::ranges::find(windows, window, &WindowButtons::Window);
        return window.empty() || found == windows.end() ? None : static_cast<std::size_t>(found - windows.begin());
    };
    const std::size_t start = indexOf(startWindow), end = indexOf(_buttonsAndWindows.GetWindowWithButton(targetButton));
    if (start == None || end == None) return {};

    // Where each window was reached from, nearest ones first.
    std::vector<std::size_t> from(windows.size(), None);
    std::vector<bool> isSeen(windows.size());
    isSeen[start] = true;
    for (std::deque<std::size_t> due{start}; !due.empty() && !isSeen[end]; due.pop_front())
        for (const std::size_t next : _next[due.front()])
            if (!isSeen[next]) isSeen[next] = true, from[next] = due.front(), due.push_back(next);
    if (!isSeen[end]) return {};

    std::vector<PathNode> path;
    std::string button = targetButton;
    for (std::size_t at = end; at != None; at = from[at]) {
        path.push_back({windows[at].Window, _fingersFtue.Get(button)});
        if (from[at] != None) button = ButtonBetween(windows[from[at]], windows[at]);
    }
    return path;
}

}  // namespace chains

TABLE(chains::ButtonsAndWindowsData, "ButtonsAndWindowsData")
SERVICE(chains::GraphService)
