#pragma once
// For the .cpp of a class that the container makes: SERVICE(HealthManager), outside any namespace, at the file's end.
// What its constructor may ask for stands in Requests.h.

#include "engine/container/Requests.h"

#include <type_traits>
#include <utility>

#define SERVICE(...) SERVICE_LINE_(false, __VA_ARGS__)
// The same for a class that only stands in for one still to be written: the list of what is missing goes on naming it.
#define STAND_IN(...) SERVICE_LINE_(true, __VA_ARGS__)
#define SERVICE_LINE_(standsIn, ...)                    \
    template <>                                         \
    const bool engine::ServiceLine<__VA_ARGS__>::read = \
        engine::Service::Register(engine::IdOf<__VA_ARGS__>(), &engine::ServiceOf<__VA_ARGS__, standsIn>);

namespace engine {

template <class T>
struct ServiceLine {
    static const bool read;
};

// --- What stands for an argument until its type is known: it turns into whatever is asked for. ---

template <class T>
concept TakenByValue = std::is_pointer_v<T> || madeFromContainer<T>;

template <class T>
T Filled(Container& container);

struct Argument {
    Container& container;

    template <class T>
    requires(!TakenByValue<std::remove_cv_t<T>>) operator T&() const {
        return container.Resolve<std::remove_cv_t<T>>();
    }
    template <TakenByValue T>
    operator T() const {
        if constexpr (std::is_pointer_v<T>)
            return container.TryResolve<std::remove_pointer_t<T>>();
        else if constexpr (std::is_aggregate_v<T>)
            return Filled<T>(container);
        else
            return T(container);
    }
};

// The same for a lone argument, where a copy of the class itself would fit too.
template <class Made>
struct LoneArgument {
    Argument any;

    template <class T>
    requires(!TakenByValue<std::remove_cv_t<T>> && !std::is_base_of_v<std::remove_cv_t<T>, Made>) operator T&() const {
        return any;
    }
    template <TakenByValue T>
    operator T() const {
        return any;
    }
};

template <std::size_t>
using NthArgument = Argument;
template <class T, std::size_t... I>
constexpr bool Takes(std::index_sequence<I...>) {
    return requires(const NthArgument<I>... any) { T{any...}; };
}
template <class T, std::size_t N = 2>
constexpr std::size_t ArgumentCount() {
    static_assert(N <= 48, "this class has no constructor that the container can fill");
    if constexpr (Takes<T>(std::make_index_sequence<N>()))
        return N;
    else
        return ArgumentCount<T, N + 1>();
}

template <class T, std::size_t N = 1>
constexpr std::size_t MemberCount() {
    static_assert(N <= 48, "the container can't fill this struct");
    if constexpr (Takes<T>(std::make_index_sequence<N>()) && !Takes<T>(std::make_index_sequence<N + 1>()))
        return N;
    else
        return MemberCount<T, N + 1>();
}
template <class T>
T Filled(Container& container) {
    const Argument any{container};
    return [&]<std::size_t... I>(std::index_sequence<I...>) { return T{((void)I, any)...}; }
    (std::make_index_sequence<MemberCount<T>()>());
}

template <class T>
T* Construct(Container& container) {
    const Argument any{container};
    if constexpr (std::is_default_constructible_v<T>)
        return new T();
    else if constexpr (requires(const LoneArgument<T> lone) { T{lone}; })
        return new T{LoneArgument<T>{any}};
    else
        return [&]<std::size_t... I>(std::index_sequence<I...>) { return new T{((void)I, any)...}; }
    (std::make_index_sequence<ArgumentCount<T>()>());
}

template <class T, bool standsIn>
const Service& ServiceOf() {
    static const Service service{InterfacesOf<T>(),
                                 [](Container& container) -> void* { return Construct<T>(container); },
                                 [](void* object) { delete static_cast<T*>(object); }, standsIn};
    return service;
}

template <class>
const Argument& ArgumentFor(const Argument& any) {
    return any;
}
// Calls a method with arguments from the container, as constructors get them. Who is called may say so beforehand, with
// a Container::Consumer, to see what is bound For it.
template <class T, class O, class R, class... A>
void CallFilled(Container& container, T& object, R (O::*method)(A...)) {
    [[maybe_unused]] const Argument any{container};
    (object.*method)(ArgumentFor<A>(any)...);
}

// Fills the method Inject of an object that isn't made here, such as a table, when the container starts.
template <class T>
void InjectLater(Container& container, T& object) {
    container.BeforeStart([&object](Container& from) {
        const Container::Consumer asking(from, IdOf<T>());
        CallFilled(from, object, &T::Inject);
    });
}

}  // namespace engine
