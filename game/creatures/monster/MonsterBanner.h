#pragma once
#include "engine/container/Container.h"

#include <string>

namespace ui {
class AlertData;
struct AlertsHide;
struct AlertsShow;
struct AlertsWithOwnDataShow;
struct AlertValue;
}  // namespace ui

namespace creatures {

// Shows messages about the burrower in a line of the screen that others use, too. It hides only its own.
class MonsterBanner final : public engine::Implements<> {
public:
    MonsterBanner(const ui::AlertData& alerts, ui::AlertsShow& show, ui::AlertsHide& hide,
                  ui::AlertsWithOwnDataShow& showOwn);
    void Show(const std::string& uid);
    void Hide();

private:
    void OnShow(const ui::AlertValue& alert);
    ui::AlertsShow& _show;
    ui::AlertsHide& _hide;
    std::string _shown;  // ours, while it is there
};

}  // namespace creatures
