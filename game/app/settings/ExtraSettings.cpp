#include "game/app/settings/ExtraSettings.h"

#include "game/app/settings/Table.h"

TABLE(app::ExtraSettings, "ExtraSettings")
