/*
 * Registers the airdrop settings as the table "AirdropSettings".
 */
#include "game/loot/airdrops/AirdropSettings.h"

TABLE(loot::AirdropSettings, "AirdropSettings")
