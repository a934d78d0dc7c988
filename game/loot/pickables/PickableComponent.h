#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <string>

namespace app {
struct CollectItems;
}
namespace engine {
class Random;
}
namespace items {
class Items;
}

namespace loot {

class PickablesManager;

// On a thing that drifts by and can be taken.
class PickableComponent final : public engine::Component {
public:
    FIELDS(Uid, Special)
    std::string Uid;         // its row
    bool Special = false;    // given by a signal of its own
    bool IsPickable = true;  // false once somebody takes it
    void Disable();          // nothing meets it any more
};

// A thing that rides on the wind until somebody catches it. Whatever it touches presses it down.
class FloatingItemComponent final : public engine::Component, public engine::ITouch {
public:
    FIELDS(_plusDelta, _speedSwim)
    bool IsFloating = true;
    void Init();  // it begins low
    void DoPause(bool isPause) { _isPause = isPause; }

private:
    void OnEnter(engine::Collider&) override { _move = Move::Down; }
    void OnLeave(engine::Collider&) override { _move = Move::Up; }
    void OnTouch(engine::Collider&, engine::Vector3) override { _move = Move::Down; }
    void OnPart(engine::Collider&) override { _move = Move::Up; }
    void Update() override;

    enum class Move { Bob, Down, Up };
    float _plusDelta = 0.04f, _speedSwim = 0.3f;  // metres a second; down it goes twice as fast
    bool _isPause = false;
    Move _move = Move::Bob;
};

// A net that gathers what drifts into it, and tells what it was.
class CollectorController final : public engine::Component, public engine::ITouch {
public:
    FIELDS(Uid)
    std::string Uid;
    void Inject(PickablesManager* pickables, items::Items* table, app::CollectItems* collect, engine::Random* random) {
        _pickables = pickables, _items = table, _collect = collect, _random = random;
    }

private:
    void OnEnter(engine::Collider& other) override;
    PickablesManager* _pickables = nullptr;
    items::Items* _items = nullptr;
    app::CollectItems* _collect = nullptr;
    engine::Random* _random = nullptr;
};

}  // namespace loot
