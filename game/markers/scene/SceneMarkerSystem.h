#pragma once
#include "engine/container/Container.h"
#include "engine/physics/Layers.h"
#include "game/markers/scene/MarkerSettings.h"

namespace markers {

struct MarkData;

// All that stands over things in the world, and their outlines. Both are known by the thing, and end with it. Nothing is
// marked yet.
class SceneMarkerSystem final : public engine::Implements<> {
public:
    // A stick of so many metres carries the icon, unless the thing's WinkMarkerComponent says otherwise. None when the
    // thing is marked already.
    MarkData* AddStation(const MarkerSettings&, bool /*stickOn*/, float /*height*/) { return nullptr; }
    MarkData* AddTurret(const MarkerSettings&, bool /*stickOn*/, float /*height*/) { return nullptr; }
    MarkData* Add(const MarkerSettings&, bool /*stickOn*/, float /*height*/) { return nullptr; }
    // A dot to tap, and with another one that is seen from afar. It takes the place of the thing's marker.
    MarkData* AddDot(const MarkerSettings&, bool /*stickOn*/, float /*height*/, bool /*withPure*/) { return nullptr; }
    void AddOnlyWink(const MarkerSettings&) {}  // an outline, beside any marker

    void InitStation(engine::SceneObject& /*root*/) {}  // shows at once what it cooks
    void Delete(engine::SceneObject& /*root*/) {}       // the marker, or else the outline
    void SetOnListen(engine::SceneObject& /*root*/, engine::Callback<> /*onClick*/) {}  // switches it on, too
    void ChangeForDrop(engine::SceneObject& /*root*/) {}  // only the dot is left, seen from 10 m

    static engine::Layers MarkerMask() { return {"Marker"}; }
    static engine::Layers QuestMarkerMask() { return {"QuestMarker"}; }
};

}  // namespace markers
