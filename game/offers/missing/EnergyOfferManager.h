#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace ui {
struct AlertsShow;
}  // namespace ui

namespace offers {

enum class EEnergyType { Craft };

struct EnergyOfferData {
    EEnergyType EnergyType = EEnergyType::Craft;
    std::string AnalyticPlacement;
    int MaxPrice = 0;     // of all that is missing, in dublons
    int PortionSize = 0;  // for one video
};

// Offers strength to who lacks it. So far it only says that it is lacking.
class EnergyOfferManager final
    : public engine::Extends<ui::AbstractWindowManager, ui::IOpen<EnergyOfferData>, ui::IPopUp> {
public:
    explicit EnergyOfferManager(ui::AlertsShow& alertsShow) : Extends(nullptr), _alertsShow(alertsShow) {}
    void Open(EnergyOfferData) override {}
    void Listen() override {}
    void Show() override;

private:
    ui::AlertsShow& _alertsShow;
};

}  // namespace offers
