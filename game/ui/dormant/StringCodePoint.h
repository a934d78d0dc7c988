#pragma once
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace ui {

// Opens a window with a text as soon as its scene starts.
template <class T>
class StringCodePoint final : public engine::Implements<engine::IInitializable> {
public:
    StringCodePoint(WindowsController& windows, std::string value) : _windows(windows), _value(std::move(value)) {}
    void Initialize() override { _windows.Window<T, std::string>().Fire(_value); }

private:
    WindowsController& _windows;
    const std::string _value;
};

}  // namespace ui
