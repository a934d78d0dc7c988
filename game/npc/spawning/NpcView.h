#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Value.h"
#include "game/markers/scene/IClick.h"

#include <string>

namespace world {
class LocationInteractionObject;
}

namespace npc {

class NpcIkAnimatorComponent;
class NpcMarkerView;

// On a person whom the player can talk to, together with what a tap hits. His figure is a child of another layer.
class NpcView final : public engine::Component, public markers::IClick {
public:
    FIELDS(_npc, _playerPosition, _ikAnimator, _markerView, _specialCameraAnimator, _withQuest)
    void Init();  // once; he does it himself when he wakes up
    bool HasDialogs = false;

    const std::string& Npc() const { return _npc; }  // by which talks, signs and the map know him
    engine::Transform& PlayerPoint() const;          // where the player stands while they talk
    NpcIkAnimatorComponent* Animator() const { return _ikAnimator.Get(); }
    NpcMarkerView* Marker() const { return _markerView.Get(); }
    const std::string& SpecialCameraAnimator() const { return _specialCameraAnimator; }  // a controller; mostly none
    world::LocationInteractionObject& Lio() const { return *_lio; }
    const engine::Stream<NpcView&>& OnInteract() const { return _onInteract; }

    void SetNpcWithQuest(bool withQuest);  // so the map shows him
    void Click(bool always) override;

private:
    void Awake() override { Init(); }
    std::string _npc, _specialCameraAnimator;
    engine::Ref<engine::Transform> _playerPosition;
    engine::Ref<NpcIkAnimatorComponent> _ikAnimator;
    engine::Ref<NpcMarkerView> _markerView;
    engine::Ref<world::LocationInteractionObject> _lio;
    engine::Stream<NpcView&> _onInteract;
    bool _withQuest = false;
};

}  // namespace npc
