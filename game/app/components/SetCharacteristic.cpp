#include "game/app/components/SetCharacteristic.h"

#include "engine/scene/ComponentType.h"

COMPONENT(app::SetCharacteristic)
