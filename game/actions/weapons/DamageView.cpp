#include "game/actions/weapons/DamageView.h"

#include "engine/audio/AudioClip.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

COMPONENT(actions::DamageView)
