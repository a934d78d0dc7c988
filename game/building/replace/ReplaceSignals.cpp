/*
 * Registers ReplaceSignals as a service, so that the container can build it.
 */
#include "game/building/replace/ReplaceSignals.h"

#include "engine/container/Service.h"

SERVICE(building::ReplaceSignals)
