#include "game/stations/model/QuestStationsHelper.h"

#include "engine/container/Service.h"

STAND_IN(stations::QuestStationsHelper)
