#pragma once
// OPERATIONS(Open, SetLevel) inside a class lets texts call these methods by name.

#include "engine/core/Fields.h"

#include <string>
#include <string_view>
#include <type_traits>

namespace engine {

template <class O, class R, class A>
std::remove_cvref_t<A> ArgumentOf(R (O::*)(A));
template <class O, class R, class A>
std::remove_cvref_t<A> ArgumentOf(R (O::*)(A) const);

// An argument is read from its text: "5", "true", "Kettle".
template <class T, class M>
void RunOperation(T& object, M method, const std::string& text) {
    if constexpr (std::is_invocable_v<M, T&>) {
        (object.*method)();
    } else {
        decltype(ArgumentOf(method)) argument{};
        if constexpr (std::is_same_v<decltype(argument), std::string>)
            argument = text;
        else if (!text.empty() && !FromJson(text, argument))
            FromJson('"' + text + '"', argument);  // a member's name
        (object.*method)(argument);
    }
}

}  // namespace engine

#define ENGINE_AGAIN ()
#define ENGINE_EXPAND(...) ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(__VA_ARGS__))))
#define ENGINE_EXPAND3(...) ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(__VA_ARGS__))))
#define ENGINE_EXPAND2(...) ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(__VA_ARGS__))))
#define ENGINE_EXPAND1(...) __VA_ARGS__
#define ENGINE_EACH(macro, ...) __VA_OPT__(ENGINE_EXPAND(ENGINE_EACH_STEP(macro, __VA_ARGS__)))
#define ENGINE_EACH_STEP(macro, first, ...) macro(first) __VA_OPT__(ENGINE_EACH_NEXT ENGINE_AGAIN(macro, __VA_ARGS__))
#define ENGINE_EACH_NEXT() ENGINE_EACH_STEP

#define ENGINE_OPERATION(Method) \
    if (operation == #Method) return engine::RunOperation(*this, &Self::Method, argument), true;
#define OPERATIONS(...)                                                     \
    bool Operate(std::string_view operation, const std::string& argument) { \
        using Self = std::remove_reference_t<decltype(*this)>;              \
        ENGINE_EACH(ENGINE_OPERATION, __VA_ARGS__)                          \
        return false;                                                       \
    }
