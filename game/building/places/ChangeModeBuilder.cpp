/*
 * Loads the auto mode at initialization and saves each change at once, so that the choice is still
 * there when the storage is read again.
 */
#include "game/building/places/ChangeModeBuilder.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace building {
namespace {

constexpr const char* SAVE_KEY = "auto.building.mode";

}  // namespace

void ChangeModeBuilder::Initialize() { _isAutoModeEnable = _dataService.GetBool(SAVE_KEY); }
void ChangeModeBuilder::SetAutoModeEnable(bool on) {
    _isAutoModeEnable = on;
    _dataService.SetBool(SAVE_KEY, on);
    _dataService.Save();
}

}  // namespace building

SERVICE(building::ChangeModeBuilder)
