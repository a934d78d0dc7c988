/*
 * Registers the card component's type with the scene system.
 */
#include "game/offers/perks/PerkCardComponent.h"

#include "engine/scene/ComponentType.h"

COMPONENT(offers::PerkCardComponent)
