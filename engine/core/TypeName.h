#pragma once
// Names of classes as data and saves know them, whatever the C++ namespace:
//
//     TYPE_NAME(building::replace::ReplacePanel, "Construct.Replace.View.ReplacePanel")
//     TypeOf(panel).Name(), TypeOf<ReplacePanel>().ShortName()  // "ReplacePanel"
//
// The first line stands in its .cpp, outside namespaces.
//
// A class without such a line is called as in C++, without namespaces. Traits are told by type, too; a derived class
// has none of its base's:
//
//     TRAIT(ui::ShopPanel, AllowPreviousWindowListen())
//     if (TypeOf(panel).Has<AllowPreviousWindowListen>()) ...

#include <functional>
#include <memory>
#include <string>
#include <typeindex>
#include <typeinfo>

namespace engine {

class Type {
public:
    Type() : _type(typeid(void)) {}
    explicit Type(const std::type_info& type) : _type(type) {}

    const std::string& Name() const;
    std::string ShortName() const;  // what follows the last dot

    template <class T>
    const T* Trait() const {
        return static_cast<const T*>(FindTrait(typeid(T)));
    }
    template <class T>
    bool Has() const {
        return Trait<T>() != nullptr;
    }

    explicit operator bool() const { return _type != typeid(void); }
    auto operator<=>(const Type&) const = default;  // no order to rely on between runs
    std::size_t Hash() const { return _type.hash_code(); }

    // For the macros.
    static bool SetName(const std::type_info& type, const char* name);
    static bool AddTrait(const std::type_info& type, const std::type_info& trait, std::shared_ptr<const void> value);

private:
    const void* FindTrait(const std::type_info& trait) const;
    std::type_index _type;
};

template <class T>
Type TypeOf() {
    return Type(typeid(T));
}
template <class T>
Type TypeOf(const T& object) {  // of the object, if its class has virtual functions
    return Type(typeid(object));
}
template <class T>
const std::string& TypeName() {
    return TypeOf<T>().Name();
}

}  // namespace engine

template <>
struct std::hash<engine::Type> {
    std::size_t operator()(engine::Type type) const { return type.Hash(); }
};

#define ENGINE_JOIN_(a, b) a##b
#define ENGINE_JOIN(a, b) ENGINE_JOIN_(a, b)
#define TYPE_NAME(T, name) \
    [[maybe_unused]] static const bool ENGINE_JOIN(typeNamed, __COUNTER__) = engine::Type::SetName(typeid(T), name);
#define TRAIT(T, ...)                                                                                 \
    [[maybe_unused]] static const bool ENGINE_JOIN(traitAdded, __COUNTER__) = engine::Type::AddTrait( \
        typeid(T), typeid(decltype(__VA_ARGS__)), std::make_shared<decltype(__VA_ARGS__)>(__VA_ARGS__));
