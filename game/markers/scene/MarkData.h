#pragma once
#include "engine/core/Life.h"

#include <memory>

namespace engine {
class SceneObject;
}

namespace markers {

class AbstractListenMarker;
class DotListenMarker;
class DotMarker;
class StoryMarkerView;
class Winker;

// One marker. Who asked for it may keep a Ref.
struct MarkData final : engine::Trackable {
    engine::Ref<engine::SceneObject> Root;
    std::shared_ptr<markers::Winker> Winker;  // its outlines

    // Its views, each may be missing.
    engine::Ref<DotMarker> Dot;
    engine::Ref<AbstractListenMarker> Icon;
    engine::Ref<DotListenMarker> DotListen;
    engine::Ref<StoryMarkerView> Story;

    bool IsShowWink = false;      // the outlines follow the distance, else they stay hidden
    bool IsIgnoreMotion = false;  // shown in full also while the player walks
};

}  // namespace markers
