#pragma once
#include "engine/container/Container.h"
#include "game/framework/routines/Stepables.h"

#include <cstdint>
#include <deque>

namespace app {
struct ItemCrafted;
}
namespace engine {
class Clock;
}
namespace items {
class StackContainer;
struct Recipe;
}  // namespace items

namespace craft {

struct Product {
    std::int64_t Timestamp = 0;  // when the piece in work was begun; 0: not yet
    int Amount = 0;              // still to be made
    const items::Recipe* Recipe = nullptr;
};

// Things wait in line, and the first is made piece by piece. Nobody puts any there: all that the player makes by hand
// is made at once. Its times are hundredths of a second.
class CraftingQueue final : public engine::Implements<framework::IStepable> {
public:
    CraftingQueue(items::StackContainer& container, app::ItemCrafted& onItemCrafted, engine::Clock& clock)
        : _container(container), _onItemCrafted(onItemCrafted), _clock(clock) {}
    bool Check(const items::Recipe& recipe, int amount) const;  // the player has what they take, and room for them
    void Apply(const items::Recipe& recipe, int amount);  // takes the ingredients, and lets the things wait in line
    void Enqueue(const items::Recipe& recipe, int amount) { _queue.push_back({.Amount = amount, .Recipe = &recipe}); }
    void Dequeue(int index);  // the player gets back what the rest would have taken

    const Product* Current() const { return _isAtWork ? &_queue.front() : nullptr; }
    int Length() const { return static_cast<int>(_queue.size()); }
    float Progress() const { return _progress; }  // since the piece in work was begun
    float Total() const { return _total; }        // the average time of a piece so far; 0 for a single one

    bool IsPaused() const override { return false; }
    void Step() override;

private:
    std::int64_t GetTimestamp() const;
    void Pop();
    items::StackContainer& _container;
    app::ItemCrafted& _onItemCrafted;
    engine::Clock& _clock;
    std::deque<Product> _queue;
    bool _isAtWork = false;
    std::int64_t _first = -1, _time = -1;  // the current product's start, the last step
    int _amount = -1;                      // how many of the current product there were at its start
    float _progress = 0, _total = 0;
};

}  // namespace craft
