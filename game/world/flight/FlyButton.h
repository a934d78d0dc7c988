#pragma once
#include "engine/container/Container.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace actions {
class Movement;
struct IFallInsuranceSystem;
}  // namespace actions
namespace app {
struct StatisticsAdd;
struct StatisticsHappened;
}  // namespace app
namespace engine {
class Clock;
class Text;
}  // namespace engine
namespace framework {
struct IDataService;
}
namespace stations {
class BurnerManager;
}
namespace ui {
struct AlertsShow;
class HintStatusComponent;
struct OnBackWindow;
}  // namespace ui

namespace world {

class PlayerPositionOnRaft;

// The first three times that the player has fed the burner, a hint tells him that he can fly now, unless he does.
class FlyButtonHint final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "show.hint.fly.now";

    FlyButtonHint(ui::OnBackWindow& onBackWindow, app::StatisticsHappened& happened, framework::IDataService& store);
    bool IsNeedHintNow() { return std::exchange(_isNeedShow, false); }

private:
    void OnClosed(const std::string& window);
    framework::IDataService& _store;
    bool _hasFed = false, _isNeedShow = false;
};

struct FlyButtonNeeds {
    using FromContainer = void;
    app::StatisticsAdd& _statisticsAdd;
    ui::AlertsShow& _alertsShow;
    stations::BurnerManager& _burnerManager;
    FlyButtonHint& _flyButtonHint;
    actions::IFallInsuranceSystem& _fallInsurance;
    actions::Movement* _movement;
    PlayerPositionOnRaft& _onRaft;
    engine::Clock& _clock;
};

// The HUD's button to take off and to land, from anywhere on the raft. It is shown once the story allows both. Beside
// the landed raft it brings him aboard.
class FlyButton final : public ui::UISimpleButton {
public:
    void Inject(FlyButtonNeeds needs) { _needs = std::make_shared<FlyButtonNeeds>(needs); }
    FIELDS_AFTER(ui::UISimpleButton, _look, _enabled, _disabled, _timeBlock, _time, _hint)
    void Click() override;
    void SetBlocked(bool state) override;

private:
    void Update() override;
    void Set(bool flies);
    bool IsOut() const;     // of the raft
    bool IsBeside() const;  // it has landed, and he stands below

    std::shared_ptr<FlyButtonNeeds> _needs;
    engine::Ref<engine::SceneObject> _look, _enabled, _disabled, _timeBlock;
    engine::Ref<engine::Text> _time;
    engine::Ref<ui::HintStatusComponent> _hint;  // tells why it is blocked
    double _timer = 0;
};

}  // namespace world
