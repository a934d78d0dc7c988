#pragma once
#include "engine/container/Requests.h"
#include "engine/gui/PointerEvents.h"
#include "game/money/coins/IDelayCounter.h"

namespace engine {
class Text;
}

namespace money {

// How much the player has of a currency. A change doesn't jump: the number counts to what is there now, the faster the
// more it is.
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
    float _startSpeed = 2, _relativeAcceleration = 0.25f;  // hundredths, for each frame
    float _value = 0, _endValue = 0, _speed = 0;
    bool _isCountNow = false;
};

// One that leads to the shelf where its currency is sold; until there is a shop, its hint says so.
class DelayCounterButton final : public DelayCounterView, public engine::IPointerDown {
public:
    FIELDS_AFTER(DelayCounterView)
    void OnPointerDown(engine::PointerEvent& event) override;
    void ListenAfterClickAction(engine::Callback<> action) { _afterClickAction = std::move(action); }

private:
    engine::Callback<> _afterClickAction;  // before the shop opens
};

}  // namespace money
