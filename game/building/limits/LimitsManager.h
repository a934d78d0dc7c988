#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Maths.h"

#include <string>

namespace ui {
struct AlertsShow;
}

namespace building {

class PreviewTrigger;
struct IBuildLimit;
struct IBuildLimitWithTrigger;
struct NewConstructionsValue;

// Rules for where a piece may stand, besides those of its kind. Remembers which rule refused last.
class LimitsManager final : public engine::Implements<> {
public:
    LimitsManager(engine::All<IBuildLimit> limits, engine::All<IBuildLimitWithTrigger> limitsWithTriggers,
                  ui::AlertsShow& alertsShow)
        : _limits(std::move(limits)), _limitsWithTriggers(std::move(limitsWithTriggers)), _alertsShow(alertsShow) {}

    bool IsNotLimit(engine::Vector3 position, const NewConstructionsValue& construction);
    void SetTrigger(PreviewTrigger& trigger);
    std::string GetLimitAlert() const;  // none: the spot was refused for another reason
    void ShowCancelAlert();             // why the piece can't be placed here

private:
    engine::All<IBuildLimit> _limits;
    engine::All<IBuildLimitWithTrigger> _limitsWithTriggers;
    ui::AlertsShow& _alertsShow;
    IBuildLimit* _lastLimit = nullptr;
};

}  // namespace building
