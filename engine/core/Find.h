#pragma once
#include <iterator>

namespace engine {

// The first whose field has the value, or none: FindBy(timers, &Timer::Uid, uid).
template <class List, class Field, class T>
auto FindBy(List& list, Field field, const T& value) -> decltype(&*std::begin(list)) {
    for (auto& each : list)
        if (each.*field == value) return &each;
    return nullptr;
}
// The same, and a new one behind the others where there is none.
template <class List, class Field, class T>
auto& FindOrAdd(List& list, Field field, const T& value) {
    if (auto* known = FindBy(list, field, value)) return *known;
    auto& added = list.emplace_back();
    added.*field = value;
    return added;
}

}  // namespace engine
