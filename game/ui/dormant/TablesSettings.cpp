#include "game/ui/dormant/TablesSettings.h"

INSTALLER(ui::TablesSettings)
