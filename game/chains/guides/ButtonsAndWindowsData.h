#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace chains {

struct WindowButtons {
    std::string Window;  // the class of its view
    std::vector<std::string> ContainButtons, ButtonsToEnter;
    FIELDS(Window, ContainButtons, ButtonsToEnter)
};

// Which buttons lead from window to window.
class ButtonsAndWindowsData final : public framework::DownloadableScriptableObject {
public:
    std::vector<WindowButtons> Data;
    FIELDS(Data)
    void Clear() override { Data.clear(); }
    std::string GetWindowWithButton(const std::string& button) const;  // the first; empty when there is none
};

}  // namespace chains
