#pragma once
#include "engine/container/Container.h"

#include <string>

namespace actions {
class ActivityController;
class HudControlsManager;
}  // namespace actions
namespace building {
class ReplacePanelManager;
class ReplaceSignals;
}  // namespace building

namespace chains {

// Names the buttons that place a piece "Action" while there is one to place, so that guides find them. Nobody makes it.
class ActionButtonHelper final : public engine::Implements<engine::ITickable> {
public:
    ActionButtonHelper(actions::ActivityController& activities, actions::HudControlsManager& hud,
                       building::ReplacePanelManager& replace, building::ReplaceSignals& signals);
    void Tick() override;

private:
    actions::ActivityController& _activities;
    actions::HudControlsManager& _hud;
    building::ReplacePanelManager& _replace;
    bool _isPaused = true;
    std::string _uid;
};

}  // namespace chains
