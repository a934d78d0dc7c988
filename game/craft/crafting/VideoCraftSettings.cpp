#include "game/craft/crafting/VideoCraftSettings.h"

TABLE(craft::VideoCraftSettings, "VideoCraftSettings")
