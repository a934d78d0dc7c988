#include "game/gunfight/frame/CountdownStarter.h"

#include "engine/container/Service.h"
#include "game/ui/popups/Countdown.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"

namespace gunfight {

void CountdownStarter::Initialize() {
    _windows.Window<ui::CountdownManager, ui::CountdownManagerData>().Fire({ui::CountdownManagerPlace::Start});
    _pause.Fire(true);
}

}  // namespace gunfight

SERVICE(gunfight::CountdownStarter)
