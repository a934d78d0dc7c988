#pragma once
#include "engine/container/Requests.h"
#include "engine/gui/PointerEvents.h"
#include "game/money/coins/IDelayCounter.h"

namespace engine {
class Text;
}

namespace money {

// Shows how much the player has of a currency. After a change the number runs to the new value, the faster the further
// it has to go.
class DelayCounterView : public engine::Component {
public:
    void Inject(engine::All<IDelayCounter> counters) { _delayCounters = std::move(counters); }
    FIELDS(_myType, _counter, _startSpeed, _relativeAcceleration)

protected:
    IDelayCounter* _delayCounter = nullptr;

private:
    void Start() override;
    void Update() override;
    void Refresh();
    void AddCounter(float frames);
    void SetCounter(float value);

    std::vector<IDelayCounter*> _delayCounters;
    TypeDelayCounter _myType = TypeDelayCounter::HardCurrency;
    engine::Ref<engine::Text> _counter;
    float _startSpeed = 2, _relativeAcceleration = 0.25f;  // hundredths a frame
    float _value = 0, _endValue = 0, _speed = 0;
    bool _isCountNow = false;
};

// The same as a button that leads to the shelf where the currency is sold. Before the shop opens, a hint says so.
class DelayCounterButton final : public DelayCounterView, public engine::IPointerDown {
public:
    FIELDS_AFTER(DelayCounterView)
    void OnPointerDown(engine::PointerEvent& event) override;
    void ListenAfterClickAction(engine::Callback<> action) { _afterClickAction = std::move(action); }

private:
    engine::Callback<> _afterClickAction;
};

}  // namespace money
