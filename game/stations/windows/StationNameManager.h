/*
 * Declares a panel with one text and the manager that turns a station's key into the name shown
 * there.
 */
#pragma once
#include "game/ui/windows/Panels.h"

#include <string>

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}

namespace stations {

class StationNameView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _text)
    void Set(const std::string& text);

private:
    engine::Ref<engine::Text> _text;
};

// The name over a station's window, or a building's.
class StationNameManager final : public engine::Extends<ui::PanelManager<StationNameView>> {
public:
    StationNameManager(StationNameView* view, framework::LocalizationManager& localization)
        : Extends(view), _localization(localization) {}
    std::string Uid() const override { return "StationName"; }
    // The panel has nothing to press, so there is nothing to hook up; the text changes only
    // through Set().
    void Listen() override {}
    void Set(const std::string& station);

private:
    framework::LocalizationManager& _localization;
};

}  // namespace stations
