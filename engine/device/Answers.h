#pragma once
#include "engine/core/Life.h"
#include "engine/time/Clock.h"

#include <functional>
#include <vector>

namespace engine {

// Brings the answers of all services outside the program when they are due: always in a later frame than the question,
// and those due at the same time in the order of their questions.
class Answers {
public:
    explicit Answers(const Clock& clock) : _clock(clock) {}

    void In(double realSeconds, std::function<void()> say);
    template <class T>
    void Give(Callback<T> asked, T answer) {
        In(0, [asked = std::move(asked), answer] { asked(answer); });
    }
    void BeginFrame();
    void Clear() { _waiting.clear(); }

private:
    struct Answer {
        double due;
        std::function<void()> say;
    };
    const Clock& _clock;
    std::vector<Answer> _waiting;
};

}  // namespace engine
