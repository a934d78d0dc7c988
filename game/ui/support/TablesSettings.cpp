#include "game/ui/support/TablesSettings.h"

INSTALLER(ui::TablesSettings)
