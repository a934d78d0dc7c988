#pragma once
#include "engine/container/Requests.h"
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/ui/windows/Hud.h"

namespace app {
struct OpenWindow;
}
namespace engine {
class Later;
}

namespace chains {

class UsefulHintsPanelView;

struct UsefulHintsPanelManagerNeeds {
    using FromContainer = void;
    UsefulHintsShow& _show;
    engine::All<IUsefulHintAction> _actions;
    app::OpenWindow& _openWindow;
    engine::Later& _later;
};

// Shows one hint at a time for five seconds, and does what the player chooses.
class UsefulHintsPanelManager final : public engine::Extends<ui::PanelManager<UsefulHintsPanelView>, ui::IHud>,
                                      UsefulHintsPanelManagerNeeds {
public:
    static constexpr double SHOW_TIME = 5;

    UsefulHintsPanelManager(UsefulHintsPanelView* view, UsefulHintsPanelManagerNeeds needs);
    std::string Uid() const override { return "UsefulHints"; }
    void Listen() override;

private:
    void Show(UsefulHintsType type);
    void Hide();
    IUsefulHintAction* Action() const;  // of the type that shows
    void Act(void (IUsefulHintAction::*way)());
    UsefulHintsType _currentType = UsefulHintsType::None;
    engine::Handle _end;
};

}  // namespace chains
