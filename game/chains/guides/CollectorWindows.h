#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace ui {
struct WindowOpened;
}

namespace chains {

// The windows and panels that are open, by their classes, in the order in which they came.
class CollectorWindows final : public engine::Implements<> {
public:
    explicit CollectorWindows(ui::WindowOpened& windowOpened);
    const std::vector<std::string>& OpenWindowsList() const { return _openWindowsList; }
    const engine::Signal<>& Changed() const { return _onChange; }

private:
    std::vector<std::string> _openWindowsList;
    engine::Signal<> _onChange;
};

}  // namespace chains
