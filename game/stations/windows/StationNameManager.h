#pragma once
#include "game/ui/windows/Panels.h"

#include <string>

namespace stations {

// The name over a station's window, or a building's.
class StationNameManager final : public engine::Extends<ui::AbstractPanelManager> {
public:
    StationNameManager() : Extends(nullptr) {}
    std::string Uid() const override { return "StationName"; }
    void Listen() override {}
    void Set(const std::string& /*station*/) {}
};

}  // namespace stations
