#pragma once
#include "engine/container/Service.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace ui {

// Opens a window as soon as its scene starts: BindEntry<StatisticsWindowManager>(container).
template <class T>
class CodePoint final : public engine::Implements<engine::IInitializable> {
public:
    explicit CodePoint(WindowsController& windows) : _windows(windows) {}
    void Initialize() override { _windows.Window<T>().Fire(); }

private:
    WindowsController& _windows;
};

template <class T>
void BindEntry(engine::Container& container) {
    container
        .BindFrom<CodePoint<T>>([](const engine::Request& request) {
            return std::make_unique<CodePoint<T>>(request.container.template Resolve<WindowsController>());
        })
        .AtStart();
}

}  // namespace ui
