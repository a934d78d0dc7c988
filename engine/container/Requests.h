#pragma once
// What a constructor, or a component's Inject, may ask for besides T& (bound, or the start fails with the road that led
// there) and T* (none when not bound).

#include "engine/container/Container.h"

#include <algorithm>
#include <cstddef>
#include <memory>
#include <string>
#include <vector>

namespace engine {

// A struct with `using FromContainer = void;` is filled member by member: a class's needs, told once.
template <class T>
constexpr bool madeFromContainer = requires { typename T::FromContainer; };

template <std::size_t N>
struct Literal {
    char value[N];
    constexpr Literal(const char (&text)[N]) { std::copy_n(text, N, value); }
};

// Every binding of T, in binding order: All<IStepable>, or those of one id: All<IStorage, "belt">.
template <class T, Literal Id = "">
struct All : std::vector<T*> {
    explicit All(Container& container) : std::vector<T*>(container.ResolveAll<T>(Id.value)) {}
};
template <class T, Literal Id>
constexpr bool madeFromContainer<All<T, Id>> = true;

// What is bound under an id.
template <class T, Literal Id>
class Named {
public:
    explicit Named(Container& container) : _target(&container.Resolve<T>(Id.value)) {}
    T& operator*() const { return *_target; }
    T* operator->() const { return _target; }

private:
    T* _target;
};
template <class T, Literal Id>
constexpr bool madeFromContainer<Named<T, Id>> = true;

// Looked up on first use, as if asked for in the constructor; that breaks a circle. T may be All<...> or Named<...>,
// too.
template <class T>
class Lazy {
public:
    explicit Lazy(Container& container) : _container(&container), _consumer(container.Asking()) {}
    T& operator*() const {
        if (_found) return *_found;
        const Container::Consumer asking(*_container, _consumer);
        if constexpr (madeFromContainer<T>)
            _found = std::make_shared<T>(*_container);
        else
            _found = &_container->Resolve<T>();
        return *_found;
    }
    T* operator->() const { return &**this; }

private:
    Container* _container;
    TypeId _consumer;
    mutable std::conditional_t<madeFromContainer<T>, std::shared_ptr<T>, T*> _found{};
};
template <class T>
constexpr bool madeFromContainer<Lazy<T>> = true;

}  // namespace engine
