#pragma once
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/popups/YesNoPopup.h"

namespace stations {

class StationInstance;
class StationManager;
class StationUpgradeSuccessfully;

struct UpgradeForDublonsManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    StationManager& _stationManager;
    StationUpgradeSuccessfully& _stationUpgradeSuccessfully;
    money::DublonSignals _dublonSignals;
};

// Sells one level of the current station. Nothing opens it yet.
class UpgradeForDublonsManager final
    : public engine::Extends<ui::WindowManager<ui::YesNoPopup>, ui::IPopUp, ui::IOpen<int /*cost*/>>,
      UpgradeForDublonsManagerNeeds {
public:
    UpgradeForDublonsManager(ui::YesNoPopup* view, UpgradeForDublonsManagerNeeds needs)
        : Extends(view), UpgradeForDublonsManagerNeeds(needs) {}
    void Open(int cost) override;
    void Listen() override;

private:
    void OnYes();
    int _cost = 0;
    engine::Ref<StationInstance> _instance;
};

}  // namespace stations
