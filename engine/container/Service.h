#pragma once
// For the .cpp of a class that the container makes: SERVICE(HealthManager), outside any namespace, at the file's end.
// Its constructor may take T& (bound, or the start fails with the road that led there), T* (none when not bound), Lazy<T>
// (looked up on first use, which also breaks a circle), All<T> (every binding of T, in binding order) and Named<T, "id">.

#include "engine/container/Container.h"

#include <algorithm>
#include <cstddef>
#include <type_traits>

#define SERVICE(...) template const engine::Service& engine::ServiceOf<__VA_ARGS__>();
// The same for a class that only stands in for one still to be written: the list of what is missing goes on naming it.
#define STAND_IN(...)                                    \
    template <>                                          \
    constexpr bool engine::standsIn<__VA_ARGS__> = true; \
    SERVICE(__VA_ARGS__)

namespace engine {

template <class T>
constexpr bool standsIn = false;

template <class T>
class Lazy {
public:
    explicit Lazy(Container& container) : _container(&container) {}
    T& operator*() const { return _found ? *_found : *(_found = &_container->Resolve<T>()); }
    T* operator->() const { return &**this; }

private:
    Container* _container;
    mutable T* _found = nullptr;
};

template <class T>
struct All : std::vector<T*> {
    explicit All(Container& container) : std::vector<T*>(container.ResolveAll<T>()) {}
};

template <std::size_t N>
struct Literal {
    char value[N];
    constexpr Literal(const char (&text)[N]) { std::copy_n(text, N, value); }
};

template <class T, Literal Id>
class Named {
public:
    explicit Named(Container& container) : _target(&container.Resolve<T>(Id.value)) {}
    T& operator*() const { return *_target; }
    T* operator->() const { return _target; }

private:
    T* _target;
};

// --- What stands for an argument until its type is known: it turns into whatever is asked for. ---

template <class T>
constexpr bool madeFromContainer = false;
template <class T>
constexpr bool madeFromContainer<Lazy<T>> = true;
template <class T>
constexpr bool madeFromContainer<All<T>> = true;
template <class T, Literal Id>
constexpr bool madeFromContainer<Named<T, Id>> = true;

template <class T>
concept TakenByValue = std::is_pointer_v<T> || madeFromContainer<T>;

struct Argument {
    Container& container;

    template <class T>
        requires(!TakenByValue<std::remove_cv_t<T>>)
    operator T&() const { return container.Resolve<std::remove_cv_t<T>>(); }
    template <TakenByValue T>
    operator T() const {
        if constexpr (std::is_pointer_v<T>) return container.TryResolve<std::remove_pointer_t<T>>();
        else return T(container);
    }
};

// The same for a lone argument, where a copy of the class itself would fit too.
template <class Made>
struct LoneArgument {
    Argument any;

    template <class T>
        requires(!TakenByValue<std::remove_cv_t<T>> && !std::is_base_of_v<std::remove_cv_t<T>, Made>)
    operator T&() const { return any; }
    template <TakenByValue T>
    operator T() const { return any; }
};

template <std::size_t>
using NthArgument = Argument;
template <class T, std::size_t... I>
constexpr bool Takes(std::index_sequence<I...>) { return requires(const NthArgument<I>... any) { T{any...}; }; }
template <class T, std::size_t N = 2>
constexpr std::size_t ArgumentCount() {
    static_assert(N <= 48, "this class has no constructor that the container can fill");
    if constexpr (Takes<T>(std::make_index_sequence<N>())) return N;
    else return ArgumentCount<T, N + 1>();
}

template <class T>
T* Construct(Container& container) {
    const Argument any{container};
    if constexpr (std::is_default_constructible_v<T>) return new T();
    else if constexpr (requires(const LoneArgument<T> lone) { T{lone}; }) return new T{LoneArgument<T>{any}};
    else return [&]<std::size_t... I>(std::index_sequence<I...>) { return new T{((void)I, any)...}; }
        (std::make_index_sequence<ArgumentCount<T>()>());
}

template <class T, class... I>
std::vector<Service::Interface> InterfacesOf(std::tuple<I*...>*) {
    return {{IdOf<I>(), [](void* object) -> void* { return static_cast<I*>(static_cast<T*>(object)); }}...};
}

template <class T>
const Service& ServiceOf() {
    static const Service service{IdOf<T>(), typeid(T).name(),
                                 InterfacesOf<T>(static_cast<typename T::Interfaces*>(nullptr)),
                                 [](Container& container) -> void* { return Construct<T>(container); },
                                 [](void* object) { delete static_cast<T*>(object); }, standsIn<T>};
    return service;
}

}  // namespace engine
