#pragma once
#include "game/assembly/interactions/PlacedActivity.h"

namespace app {
struct OpenStation;
}
namespace markers {
struct StationVisibleNow;
}
namespace stations {
class Stations;
}

namespace actions {

// Opens the station under the crosshair. No installer binds it, as Building does that, too.
class Station final : public PlacedActivity {
public:
    Station(Caster& caster, chains::FingerClicked& fingerClicked, const stations::Stations& stations,
            app::OpenStation& openStation, markers::StationVisibleNow& stationVisibleNow)
        : PlacedActivity(caster, fingerClicked),
          _stations(stations),
          _openStation(openStation),
          _stationVisibleNow(stationVisibleNow) {}
    int Priority() const override { return 150; }
    std::string ActionTextForAim() const override { return "Act.Station"; }
    std::string GetUid() const override { return "Station"; }

private:
    engine::SceneObject* Look() override;
    void Open(engine::SceneObject& piece) override;

    const stations::Stations& _stations;
    app::OpenStation& _openStation;
    markers::StationVisibleNow& _stationVisibleNow;
};

}  // namespace actions
