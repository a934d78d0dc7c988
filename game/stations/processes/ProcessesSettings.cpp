#include "game/stations/processes/ProcessesSettings.h"

TABLE(stations::ProcessesSettings, "ProcessesSettings")
