#include "game/actions/autoattack/AutoAttackSettings.h"

#include "game/framework/tables/Table.h"

TABLE(actions::AutoAttackSettings, "AutoAttackSettings")
