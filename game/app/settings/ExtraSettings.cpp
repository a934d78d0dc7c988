#include "game/app/settings/ExtraSettings.h"

#include "game/framework/tables/Table.h"

TABLE(app::ExtraSettings, "ExtraSettings")
