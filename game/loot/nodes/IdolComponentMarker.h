#pragma once
#include "game/loot/nodes/AbstractResComponentMarker.h"

#include <memory>

namespace engine {
class AudioClip;
}

namespace loot {

class IdolComponentMarker final : public AbstractResComponentMarker {
public:
    std::shared_ptr<engine::AudioClip> OpenAudioClip;
    engine::Ref<engine::Transform> SpawnPlace;
    FIELDS_AFTER(AbstractResComponentMarker, OpenAudioClip)
};

}  // namespace loot
