#include "engine/device/Answers.h"

#include "engine/core/Log.h"

#include <algorithm>

namespace engine {

void Answers::In(double realSeconds, std::function<void()> say) {
    const double due = _clock.Real() + realSeconds;
    auto later = std::find_if(_waiting.begin(), _waiting.end(), [&](const Answer& other) { return other.due > due; });
    _waiting.insert(later, {due, std::move(say)});
}

void Answers::BeginFrame() {
    if (_waiting.empty() || _waiting.front().due > _clock.Real()) return;
    auto later =
        std::find_if(_waiting.begin(), _waiting.end(), [&](const Answer& each) { return each.due > _clock.Real(); });
    std::vector<Answer> due(std::make_move_iterator(_waiting.begin()), std::make_move_iterator(later));
    _waiting.erase(_waiting.begin(), later);
    for (const Answer& answer : due) Guarded("an answer from outside", answer.say);
}

}  // namespace engine
