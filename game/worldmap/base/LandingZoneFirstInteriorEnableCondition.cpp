/*
 * Gives three pieces of furniture one shared condition: they are enabled once the saved level of
 * the landing zone is above 1. Since that answer hangs on another building, the class also listens
 * for refreshes of the landing zone and passes them on to its own uids.
 */
#include "engine/container/Service.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/IEnterPlaceEnableCondition.h"

namespace worldmap {

// The furniture comes with the second landing place.
class LandingZoneFirstInteriorEnableCondition final : public engine::Implements<IEnterPlaceEnableCondition> {
public:
    LandingZoneFirstInteriorEnableCondition(BaseBuildingsSaver& saver, NeedRefreshEnterPlace& needRefresh)
        : _saver(saver) {
        needRefresh.Listen(this, [this, &needRefresh](const std::string& uid, bool) {
            // IsEnable ignores its number, so 0 will do. The uid test also stops a loop: the Fire
            // below comes back to this listener with "Bed", which is not the landing zone.
            if (uid != LandingZone || !IsEnable(0)) return;
            for (const std::string& each : _uid) needRefresh.Fire(each, false);
        });
    }
    const std::vector<std::string>& Uid() const override { return _uid; }
    bool IsEnable(int) const override { return _saver.GetLevel(LandingZone) > 1; }

private:
    static constexpr const char* LandingZone = "LandingZone";
    const std::vector<std::string> _uid{"Bed", "RockingChair", "Table"};
    BaseBuildingsSaver& _saver;
};

}  // namespace worldmap

SERVICE(worldmap::LandingZoneFirstInteriorEnableCondition)
