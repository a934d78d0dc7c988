#pragma once
#include <type_traits>

namespace engine {

// Tells types apart, also those known by name alone.
using TypeId = const void*;
template <class T>
inline char typeMark = 0;
template <class T>
TypeId IdOf() {
    return &typeMark<std::remove_cv_t<T>>;
}

}  // namespace engine
