#include "game/chains/guides/CollectorWindows.h"

#include "engine/container/Service.h"
#include "game/ui/windows/OpenedSignals.h"

#include <algorithm>

namespace chains {

CollectorWindows::CollectorWindows(ui::WindowOpened& windowOpened) {
    windowOpened.Listen(this, [this](const std::string& name, bool shown) {
        const std::string window = name.substr(name.find_last_of(".:") + 1);  // without its namespace
        const auto found = std::ranges::find(_openWindowsList, window);
        if (shown == (found != _openWindowsList.end())) return;
        shown ? _openWindowsList.push_back(window) : void(_openWindowsList.erase(found));
        _onChange.Fire();
    });
}

}  // namespace chains

SERVICE(chains::CollectorWindows)
