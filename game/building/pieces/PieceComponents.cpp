/*
 * Applies COMPONENT to the types behind placed pieces, their view and the wall marker, together in
 * one source file rather than in their headers.
 */
#include "engine/scene/ComponentType.h"
#include "game/building/pieces/ConstructionInstance.h"
#include "game/building/pieces/NewBuildConstructionComponent.h"
#include "game/building/pieces/NewBuildConstructionsView.h"
#include "game/building/pieces/NewBuildView.h"
#include "game/building/preview/NewBuildPreviewView.h"
#include "game/building/preview/WallMarker.h"

COMPONENT(building::ConstructionInstance)
COMPONENT(building::NewBuildConstructionComponent)
COMPONENT(building::NewBuildView)
COMPONENT(building::WallMarker)
