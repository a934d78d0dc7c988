#pragma once
// For the .cpp of a component: COMPONENT(craft::KettleView), outside any namespace, at the file's end. Templates then
// know the class by this name and, where no other has it, by the last part.

#include "engine/container/Service.h"
#include "engine/scene/References.h"

#include <cstddef>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

namespace engine {

// All that the engine knows of a component's class.
struct ComponentType {
    const std::type_info& info;
    Component* (*make)();  // none for an abstract class
    void (*describe)(Component&, Fields&);
    void (*inject)(Component&, Container&);
    bool (*operate)(Component&, std::string_view operation, const std::string& argument);

    // The way from the class up to Component, along those that tell fields, services or operations.
    struct Step {
        const std::type_info* of;
        const std::type_info* above;  // the next that is heard; none for a class that tells nothing itself
        Service::Interface use;       // what installers find it by
    };
    std::vector<Step> steps{};
    const Service* service = nullptr;

    mutable unsigned char calls = 7;                                                // which frame calls it may want
    mutable std::vector<std::pair<const std::type_info*, std::ptrdiff_t>> casts{};  // found so far

    std::string Name() const;  // "craft::KettleView"
    void* Cast(Component* component, const std::type_info& to, void* (*cast)(Component*)) const;
    void* As(Component& component, TypeId type) const;  // by a class or an interface that it lists
};

const ComponentType* FindComponentType(std::string_view name);  // logs an unknown or ambiguous name
const ComponentType* FindComponentType(TypeId type);
bool RegisterComponentType(const ComponentType& type);
const std::vector<const ComponentType*>& ComponentTypes();  // all that texts may name
// A class that hides what its base tells, because it doesn't name it, is a mistake that nobody would see.
std::vector<std::string> FaultsOfComponentTypes();

// --- The way from a class up to Component, along those classes that tell something themselves. ---

template <class O, class R, class... A>
std::type_identity<O> OwnerOf(R (O::*)(A...));
template <class X>
auto DescriberOf() {
    if constexpr (requires { &X::template Describe<Fields>; })
        return decltype(OwnerOf(&X::template Describe<Fields>))();
    else
        return decltype(OwnerOf(&X::Describe))();
}

template <class X>
struct Chain {
    static_assert(
        requires { &X::Inject; }, "a component has one method Inject, and it is public");
    using Injects = typename decltype(OwnerOf(&X::Inject))::type;
    using Describes = typename decltype(DescriberOf<X>())::type;
    using Operates = typename decltype(OwnerOf(&X::Operate))::type;

    template <class A, class B>
    using Nearer = std::conditional_t<std::is_base_of_v<A, B> && !std::is_same_v<B, X>, B, A>;
    using Named = std::conditional_t<
        !std::is_same_v<Describes, X>, Describes,
        std::conditional_t<std::is_void_v<typename X::FieldsBase>, Component, typename X::FieldsBase>>;
    using Above = Nearer<Nearer<Named, Injects>, Operates>;
    static constexpr bool tells =
        std::is_same_v<Injects, X> || std::is_same_v<Describes, X> || std::is_same_v<Operates, X>;

    static void Inject(X& component, Container& container) {
        if constexpr (!std::is_same_v<X, Component>) {
            Chain<Above>::Inject(component, container);
            if constexpr (std::is_same_v<Injects, X>) CallFilled(container, component, &X::Inject);
        }
    }
    static bool Operate(X& component, std::string_view operation, const std::string& argument) {
        if constexpr (std::is_same_v<X, Component>)
            return false;
        else if (std::is_same_v<Operates, X> && component.X::Operate(operation, argument))
            return true;
        else
            return Chain<Above>::Operate(component, operation, argument);
    }
    static void List(std::vector<ComponentType::Step>& steps) {
        if constexpr (!std::is_same_v<X, Component>) {
            auto cast = [](void* component) -> void* { return static_cast<X*>(static_cast<Component*>(component)); };
            steps.push_back({&typeid(X), tells ? &typeid(Above) : nullptr, {IdOf<X>(), cast}});
            Chain<Above>::List(steps);
        }
    }
};

template <class T>
const Service& ComponentServiceOf() {
    static const Service service{InterfacesOf<T>()};  // only others make components
    return service;
}

template <class T>
const ComponentType& ComponentTypeOf() {
    static const ComponentType type = [] {
        ComponentType made{typeid(T), nullptr,
                           [](Component& component, Fields& fields) { fields.Value(static_cast<T&>(component)); },
                           [](Component& component, Container& container) {
                               const Container::Consumer asking(container, IdOf<T>());
                               Chain<T>::Inject(static_cast<T&>(component), container);
                           },
                           [](Component& component, std::string_view operation, const std::string& argument) {
                               return Chain<T>::Operate(static_cast<T&>(component), operation, argument);
                           }};
        if constexpr (!std::is_abstract_v<T>) made.make = []() -> Component* { return new T; };
        Chain<T>::List(made.steps);
        made.service = &ComponentServiceOf<T>();
        return made;
    }();
    return type;
}
template <class T>
struct ComponentLine {
    static const bool read;
};
template <class T>
const bool ComponentLine<T>::read =
    RegisterComponentType(ComponentTypeOf<T>()) && Service::Register(IdOf<T>(), &ComponentServiceOf<T>);

}  // namespace engine

#define COMPONENT(...)                                                            \
    template const engine::ComponentType& engine::ComponentTypeOf<__VA_ARGS__>(); \
    template struct engine::ComponentLine<__VA_ARGS__>;
