#pragma once
#include "engine/core/Global.h"
#include "game/ui/popups/YesNoPopup.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class Loading;
}

namespace menus {

// Asks the player, and begins his game anew. The old one lives and saves until its scene has ended: if the program is
// killed before that, it is still whole. The store forgets it between the two scenes: NewGameInstaller.cpp.
class NewGameManager final : public engine::Extends<ui::WindowManager<ui::YesNoPopup>, ui::IPopUp> {
public:
    NewGameManager(ui::YesNoPopup* view, framework::LocalizationManager& localization, ads::AnalyticsRaft& analytics,
                   app::Loading& loading);
    void Show() override;
    void Listen() override;
    void OnNewGame();  // yes

    static inline engine::Global<int> Money{-1};         // what a new game takes over; -1: its own start amount
    static inline engine::Global<bool> IsChosen{false};  // the next scene "Game" is a new one

private:
    framework::LocalizationManager& _localization;
    ads::AnalyticsRaft& _analytics;
    app::Loading& _loading;
};

}  // namespace menus
