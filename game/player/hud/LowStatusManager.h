#pragma once
// Warns of hunger and thirst by the HUD's banners.

#include "game/framework/routines/Stepables.h"
#include "game/framework/tables/Table.h"

#include <set>
#include <vector>

namespace app {
struct Consume;
}
namespace items {
struct Item;
}
namespace ui {
struct AlertsHide;
struct AlertsShow;
struct Pause;
}  // namespace ui

namespace player {

class EffectsData;
class PlayerStatus;
struct IStatus;

struct EventMessageParam {
    std::string Status, Condition;
    float Value = 0;         // of the status, 0 to 1
    std::string MessageKey;  // status and key are the alert's uid
    FIELDS(Status, Condition, Value, MessageKey)
};
struct EventParams final : framework::DownloadableScriptableObject {
    std::vector<EventMessageParam> Params;
    FIELDS(Params)
};

struct LowStatusManagerNeeds {
    using FromContainer = void;
    PlayerStatus& _statusPlayer;
    EventParams& _eventParams;
    EffectsData& _effects;
    ui::AlertsShow& _alertsShow;
    ui::AlertsHide& _alertsHide;
    app::Consume& _onConsume;
    ui::Pause& _pause;
};

class LowStatusManager final : public engine::Implements<framework::IStepable>, LowStatusManagerNeeds {
public:
    explicit LowStatusManager(LowStatusManagerNeeds needs);
    bool IsPaused() const override { return _isPause; }
    void Step() override;

private:
    void OnConsume(const items::Item& item);
    void CheckZero(const IStatus& status);
    void CheckThresholds(const IStatus& status);

    bool _isShow = false;  // the banner of an empty status was shown, and nothing eaten since: one for both
    bool _isPause = false;
    std::set<const EventMessageParam*> _happened;  // warned of, and still so low
};

}  // namespace player
