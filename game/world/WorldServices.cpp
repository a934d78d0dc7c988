#include "game/world/WorldServices.h"

#include "engine/audio/Audio.h"
#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/world/FlyManager.h"
#include "game/world/FlyView.h"

namespace world {

engine::Vector3 FlyView::Position() const { return GetTransform().Position(); }
float FlyView::Angle() const { return GetTransform().EulerAngles().y; }

RaftAudioMixer::RaftAudioMixer(engine::Audio& audio) : Sounds(audio.Sounds()), Music(audio.Music()) {}

}  // namespace world

COMPONENT(world::FlyView)
STAND_IN(world::FlyManager)
STAND_IN(world::WorldTimeManager)
STAND_IN(world::RecallButtonManager)
STAND_IN(world::GlobalMapButtonConditionVisible)
STAND_IN(world::RaftAudioMixer)
