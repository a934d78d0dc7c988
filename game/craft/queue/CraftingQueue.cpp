#include "game/craft/queue/CraftingQueue.h"

#include "engine/time/Clock.h"
#include "game/craft/crafting/CraftSignals.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Recipe.h"

#include <algorithm>

namespace craft {

static constexpr std::int64_t UnitTime = 2;

std::int64_t CraftingQueue::GetTimestamp() const { return _clock.UtcTicks() / (engine::Clock::TicksPerSecond / 100); }

bool CraftingQueue::Check(const items::Recipe& recipe, int amount) const {
    const auto isHeld = [&](const items::Ingredient& each) {
        return _container.Count(each.Thing) >= each.Amount * amount;
    };
    return std::ranges::all_of(recipe.Ingredients(), isHeld) &&
           _container.IsEnoughSpace(recipe.Result.Thing, recipe.Result.Amount * amount);
}
void CraftingQueue::Apply(const items::Recipe& recipe, int amount) {
    for (const items::Ingredient& each : recipe.Ingredients()) _container.Remove(each.Thing, each.Amount * amount);
    Enqueue(recipe, amount);
}
void CraftingQueue::Dequeue(int index) {
    if (index < 0 || index >= Length()) return;
    const Product product = _queue[static_cast<std::size_t>(index)];
    _queue.erase(_queue.begin() + index);
    for (const items::Ingredient& each : product.Recipe->Ingredients())
        if (product.Amount > 0) _container.Put(each.Thing, product.Amount * each.Amount);
    Pop();
}

void CraftingQueue::Pop() {
    _isAtWork = !_queue.empty();
    if (!_isAtWork) return;
    _first = _time;
    _progress = 0;
    _amount = std::max(_queue.front().Amount, 1);
}

void CraftingQueue::Step() {
    if (_queue.empty()) return;
    _time = GetTimestamp();
    if (!_isAtWork) Pop();
    Product& current = _queue.front();
    if (current.Timestamp && _time - current.Timestamp < UnitTime) {
        _progress = static_cast<float>(_time - current.Timestamp);
        _total = _amount > 1 ? static_cast<float>(_time - _first) / static_cast<float>(_amount) : 0;
        return;
    }
    const items::Ingredient& result = current.Recipe->Result;
    if (current.Timestamp) {
        if (!_container.IsEnoughSpace(result.Thing, result.Amount)) return;  // until there is room for it
        _container.Put(result.Thing, result.Amount);
        if (--current.Amount <= 0) {
            Dequeue(0);
            return _onItemCrafted.Fire();
        }
    }
    current.Timestamp = _time;
}

}  // namespace craft

SERVICE(craft::CraftingQueue)
