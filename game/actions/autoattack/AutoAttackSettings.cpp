#include "game/actions/autoattack/AutoAttackSettings.h"

#include "game/app/settings/Table.h"

TABLE(actions::AutoAttackSettings, "AutoAttackSettings")
