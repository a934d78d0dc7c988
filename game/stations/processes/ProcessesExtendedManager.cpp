#include "game/stations/processes/ProcessesExtendedManager.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace stations {

static constexpr const char* Key = "processes.extended.purchased";

int ProcessesExtendedManager::ProcessesPurchased() const { return _store.GetInt(Key); }
void ProcessesExtendedManager::Set(int purchased) {
    _store.SetInt(Key, purchased);
    _store.Save();
}

}  // namespace stations

SERVICE(stations::ProcessesExtendedManager)
