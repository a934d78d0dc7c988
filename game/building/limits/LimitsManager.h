#pragma once
#include "engine/container/Container.h"

#include <string>

namespace ui {
struct AlertsShow;
}

namespace building {

// Rules for where a piece may stand, besides those of its kind. Knows the one that refused last.
class LimitsManager final : public engine::Implements<> {
public:
    explicit LimitsManager(ui::AlertsShow& alertsShow) : _alertsShow(alertsShow) {}
    std::string GetLimitAlert() const { return ""; }  // none: that spot was refused for another reason
    void ShowCancelAlert();                           // why the piece can't be placed here

private:
    ui::AlertsShow& _alertsShow;
};

}  // namespace building
