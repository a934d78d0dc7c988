#pragma once
#include "engine/container/Container.h"
#include "game/building/replace/ReplacePanelView.h"

#include <string>

namespace actions {
class ArmsDrawer;
}
namespace app {
class ApplicationProxy;
struct OpenWindow;
struct PressButton;
struct StatisticsAdd;
}  // namespace app

namespace building {

class ReplaceSignals;
namespace replace {
struct Rotate;
}

struct ReplacePanelManagerNeeds {
    using FromContainer = void;
    ReplaceSignals& _replaceSignals;
    replace::Rotate& _rotate;
    app::PressButton& _pressButton;
    app::OpenWindow& _openWindow;
    app::StatisticsAdd& _statisticsAdd;
    app::ApplicationProxy& _application;
    actions::ArmsDrawer& _arms;
};

// The buttons while the player holds a new piece: he places it, turns it, or gives up.
class ReplacePanelManager final : public engine::Extends<ui::PanelManager<ReplacePanelView>, ui::IHud>,
                                  ReplacePanelManagerNeeds {
public:
    ReplacePanelManager(ReplacePanelView* view, ReplacePanelManagerNeeds needs);
    std::string Uid() const override { return "Replace"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;

    void SetInteractable(const std::string& /*uid*/) {}  // by which the story points at its highlight

private:
    void OnCraft();
    void OnReset();
    void Close();
};

}  // namespace building
