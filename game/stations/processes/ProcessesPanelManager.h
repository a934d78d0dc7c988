#pragma once
#include "game/ui/windows/Panels.h"

namespace engine {
class Text;
}
namespace ui {
class HintStatusComponent;
}

namespace stations {

class ProcessesManager;

class ProcessesPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _count, _hint)
    void SetProcesses(int current, int max);

private:
    engine::Ref<engine::Text> _count;
    engine::Ref<ui::HintStatusComponent> _hint;
};

// How many stations are at work, and how many may be. No window shows it yet.
class ProcessesPanelManager final : public engine::Extends<ui::PanelManager<ProcessesPanelView>> {
public:
    ProcessesPanelManager(ProcessesPanelView* view, ProcessesManager& processes)
        : Extends(view), _processes(processes) {}
    std::string Uid() const override { return "ProcessesView"; }
    void Listen() override;

private:
    ProcessesManager& _processes;
    bool _isListening = false;
};

}  // namespace stations
