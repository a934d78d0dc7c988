/*
 * Registers the GunFightTestGUI component, which holds settings and does nothing.
 */
#include "game/gunfight/dormant/GunFightTestGUI.h"

#include "engine/scene/ComponentType.h"

COMPONENT(gunfight::GunFightTestGUI)
