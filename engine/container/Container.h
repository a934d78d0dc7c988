#pragma once
// Objects get what they need as constructor arguments; an installer only names the classes:
//
//     Bind<HealthManager>();                        one instance, under its own type and every interface it implements
//     Bind<DayCounter>().AtStart();                 made when the container starts, not on first use
//     Bind<FuelGauge>().As<IIndicatorDataSource>(); under that interface alone
//     Declare<Pause, OnBack>();                     signals
//
// Here a class may be known by name alone: how it is made stands beside its code, in one line, SERVICE(HealthManager).
// So an installer of three hundred classes includes none of them, and changing one compiles one file.

#include "engine/core/Signal.h"
#include "engine/core/TypeId.h"

#include <functional>
#include <memory>
#include <string>
#include <tuple>
#include <unordered_map>
#include <vector>

namespace engine {

// Lists its interfaces, so that one binding serves them all. An interface that extends another does so virtually
// (struct IMover : virtual IPause), and a class may then list both.
template <class... I>
class Implements : public Trackable, public virtual I... {
public:
    using Interfaces = std::tuple<I*...>;
};

// A class derived from another service or component adds its own interfaces to its base's.
template <class Base, class... I>
class Extends : public Base, public virtual I... {
public:
    using Base::Base;
    using Interfaces = decltype(std::tuple_cat(std::declval<typename Base::Interfaces>(), std::tuple<I*...>()));
};

struct IInitializable { virtual ~IInitializable() = default; virtual void Initialize() = 0; };
struct ITickable { virtual ~ITickable() = default; virtual void Tick() = 0; };
struct IDisposable { virtual ~IDisposable() = default; virtual void Dispose() = 0; };

class Container;

// How a class is made, and what it can be used as.
struct Service {
    struct Interface {
        TypeId type;
        void* (*from)(void* object);
    };
    TypeId type;
    const char* name;
    std::vector<Interface> interfaces;
    void* (*make)(Container&);
    void (*destroy)(void* object);
    bool standsIn = false;
};
template <class T>
const Service& ServiceOf();

class Container {
public:
    explicit Container(Container* parent = nullptr) : _parent(parent) {}
    ~Container() { Stop(); }
    Container(const Container&) = delete;

    struct Binding {
        const Service* service;
        void* instance = nullptr;
        bool owned = true, building = false, failed = false, atStart = false;
        int order = 0;
    };

    class Binder {
    public:
        Binder(Container& container, std::shared_ptr<Binding> binding) : _container(container), _binding(binding) {}
        Binder& AtStart() { return _binding->atStart = true, *this; }
        Binder& Order(int order) { return _binding->order = order, *this; }
        Binder& Id(const std::string& id) { return _container.Rename(_binding, id), *this; }
        template <class... I>
        Binder& As() { return _container.Narrow(_binding, {IdOf<I>()...}), *this; }

    private:
        Container& _container;
        std::shared_ptr<Binding> _binding;
    };

    template <class T>
    Binder Bind() { return Add(ServiceOf<T>()); }
    template <class T>
    Binder Bind(T& instance) {
        static const Service service{IdOf<T>(), typeid(T).name(), {}, nullptr, nullptr};
        return Add(service, &instance);
    }
    template <class... S>
    void Declare() { (Add(SignalService<S>()), ...); }

    template <class T>
    T& Resolve(const std::string& id = "") {
        if (T* found = TryResolve<T>(id)) return *found;
        Fail(IdOf<T>(), typeid(T*).name(), id);
    }
    template <class T>
    T* TryResolve(const std::string& id = "") { return static_cast<T*>(Find({IdOf<T>(), id})); }
    template <class T>
    std::vector<T*> ResolveAll() {
        std::vector<T*> all;
        Collect(IdOf<T>(), [&](void* object) { all.push_back(static_cast<T*>(object)); });
        return all;
    }

    void Start();  // makes what is bound AtStart and all that has hooks, then initializes in order
    void Tick();
    void Stop();  // disposes in order, then destroys, last made first

private:
    struct Key {
        TypeId type;
        std::string id;
        bool operator==(const Key&) const = default;
    };
    struct KeyHash {
        std::size_t operator()(const Key& key) const {
            return std::hash<TypeId>()(key.type) ^ std::hash<std::string>()(key.id);
        }
    };
    struct Entry {
        std::shared_ptr<Binding> binding;
        void* (*from)(void* object);
    };

    template <class S>
    static const Service& SignalService() {
        static const Service service{IdOf<S>(), typeid(S).name(), {}, [](Container&) -> void* { return new S; },
                                     [](void* signal) { delete static_cast<S*>(signal); }};
        return service;
    }
    Binder Add(const Service& service, void* instance = nullptr);
    void Rename(const std::shared_ptr<Binding>& binding, const std::string& id);
    void Narrow(const std::shared_ptr<Binding>& binding, const std::vector<TypeId>& interfaces);
    void* Find(const Key& key);
    void Collect(TypeId type, const std::function<void(void*)>& take);
    void* Get(const std::shared_ptr<Binding>& binding);
    void* TryGet(const std::shared_ptr<Binding>& binding);  // what can't be made is logged once and stays out
    template <class Hook>
    std::vector<Hook*> Hooks();
    [[noreturn]] void Fail(TypeId type, const char* name, const std::string& id) const;

    Container* _parent;
    std::unordered_map<Key, std::vector<Entry>, KeyHash> _entries;
    std::vector<std::shared_ptr<Binding>> _bindings, _made;
    std::vector<ITickable*> _tickables;
    std::vector<IDisposable*> _disposables;
    std::vector<const Service*> _road;  // what is being made, outermost first
};

}  // namespace engine
