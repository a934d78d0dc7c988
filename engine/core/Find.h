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

}  // namespace engine
