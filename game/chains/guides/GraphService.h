#pragma once
#include "engine/container/Container.h"

#include <map>
#include <string>
#include <utility>
#include <vector>

namespace chains {

class ButtonsAndWindowsData;
class FingersFTUEData;
struct FingersFTUEValue;

struct PathNode {
    std::string Window;
    const FingersFTUEValue* Finger = nullptr;  // of the button to press there; none without a row
};

// The shortest way from an open window to the button that is looked for.
class GraphService final : public engine::Implements<> {
public:
    GraphService(ButtonsAndWindowsData& buttonsAndWindows, FingersFTUEData& fingers);
    // From the end window back to the start window; empty when no way leads there.
    const std::vector<PathNode>& GetPath(const std::string& startWindow, const std::string& targetButton);

private:
    std::vector<PathNode> CreatePath(const std::string& startWindow, const std::string& targetButton) const;

    ButtonsAndWindowsData& _buttonsAndWindows;
    FingersFTUEData& _fingersFtue;
    std::vector<std::vector<std::size_t>> _next;  // of each window those that it leads to
    std::map<std::pair<std::string, std::string>, std::vector<PathNode>> _paths;
};

}  // namespace chains
