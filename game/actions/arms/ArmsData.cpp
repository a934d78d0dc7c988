#include "game/actions/arms/ArmsData.h"

#include "game/app/settings/Table.h"

TABLE(actions::ArmsData, "ArmsData")
