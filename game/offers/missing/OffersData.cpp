/*
 * Registers OffersData as a table under its own name.
 */
#include "game/offers/missing/OffersData.h"

TABLE(offers::OffersData, "OffersData")
