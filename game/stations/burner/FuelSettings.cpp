#include "game/stations/burner/FuelSettings.h"

TABLE(stations::FuelSettings, "FuelSettings")
