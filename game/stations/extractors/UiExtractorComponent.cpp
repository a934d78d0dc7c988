/*
 * Registers the component that makes a placed piece an extractor.
 */
#include "game/stations/extractors/UiExtractorComponent.h"

#include "engine/scene/ComponentType.h"

COMPONENT(stations::UiExtractorComponent)
