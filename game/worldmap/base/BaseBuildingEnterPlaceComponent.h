#pragma once
// A coloured place on the ground before a building. While the player stands in it, he can use the building.

#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

#include <string>

namespace engine {
class Later;
}
namespace loot {
struct ITreasuresCollector;
}

namespace worldmap {

class AbstractBaseBuildingEnterPlaceComponent : public engine::Component, public engine::ITouch {
public:
    void Inject(engine::Later& later, BaseBuildingEnterPlaceActivate* activate,
                BaseBuildingEnterPlaceDeactivate* leave) {
        _later = &later, _placeActivate = activate, _placeDeactivate = leave;
    }
    FIELDS(_uid)
    const std::string& Uid() const { return _uid; }  // of its building
    BaseBuildingEnterPlaceState State() const { return _state; }
    bool HasPlayer() const { return _hasPlayer; }
    void SetState(BaseBuildingEnterPlaceState state);  // and its colour; without interaction the place is hidden

protected:
    virtual void EnterNow() = 0;
    void ExitNow();
    BaseBuildingEnterPlaceActivate* _placeActivate = nullptr;

private:
    void OnEnter(engine::Collider& other) override { OnStay(other); }
    void OnStay(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;

    std::string _uid;
    BaseBuildingEnterPlaceState _state = BaseBuildingEnterPlaceState::NoInteraction;
    bool _hasPlayer = false;
    engine::Handle _switchback;  // he has left unless he is seen again soon
    engine::Later* _later = nullptr;
    BaseBuildingEnterPlaceDeactivate* _placeDeactivate = nullptr;
};

class BaseBuildingEnterPlaceComponent final : public AbstractBaseBuildingEnterPlaceComponent {
public:
    FIELDS_AFTER(AbstractBaseBuildingEnterPlaceComponent)

private:
    void EnterNow() override;
};

// The sanctuary has two such places: "Enter" looks in, "Take" hands over what was found.
class SanctuaryEnterPlaceComponent final : public AbstractBaseBuildingEnterPlaceComponent {
public:
    void Inject(loot::ITreasuresCollector* treasures) { _treasuresCollector = treasures; }
    FIELDS_AFTER(AbstractBaseBuildingEnterPlaceComponent)
    void SetState();                 // by what the sanctuary offers now
    void Activate() { EnterNow(); }  // as if he had just come

private:
    void Update() override;
    void EnterNow() override;
    BaseBuildingEnterPlaceState GetCurrentState() const;

    loot::ITreasuresCollector* _treasuresCollector = nullptr;
    BaseBuildingEnterPlaceState _currentStatus =
        BaseBuildingEnterPlaceState::Trash;  // never the sanctuary's, so its first state shows
    double _lastTime = 0;
};

}  // namespace worldmap
