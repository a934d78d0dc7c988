#pragma once
// Objects get what they need as constructor arguments; an installer only names the classes:
//
//     Bind<HealthManager>();                         one instance, under its own type and every interface it lists
//     Bind<DayCounter>().AtStart().Order(-1);        made when the container starts, not on first use; its hooks early
//     Bind<FuelGauge>().As<IIndicatorDataSource>();  under that interface alone: no hooks either
//     Bind(table);                                   an object that lives elsewhere
//     BindFrom<Stack>([](const Request& r) { return &r.container.Resolve<Stacks>().Belt(); }).Id("belt").For<Bait>();
//     Declare<Pause, OnBack>();                      signals
//
// Here a class may be known by name alone: how it is made stands beside its code, in one line, SERVICE(HealthManager).
// So an installer of three hundred classes includes none of them, and changing one compiles one file. A class that has
// no such line yet is listed by Missing() and holds up only those who need it.

#include "engine/core/Signal.h"
#include "engine/core/TypeId.h"

#include <functional>
#include <memory>
#include <string>
#include <tuple>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

namespace engine {

// Lists its interfaces, so that one binding serves them all. An interface that extends another does so virtually
// (struct IMover : virtual IPause), and a class may then list both.
template <class... I>
class Implements : public Trackable, public virtual I... {
public:
    using Interfaces = std::tuple<I*...>;
};

template <class T>
auto InterfacesListedBy() {
    if constexpr (requires { typename T::Interfaces; })
        return typename T::Interfaces();
    else
        return std::tuple<>();
}

// A class derived from another service or component adds its own interfaces to its base's.
template <class Base, class... I>
class Extends : public Base, public virtual I... {
public:
    using Base::Base;
    using Interfaces = decltype(std::tuple_cat(InterfacesListedBy<Base>(), std::tuple<I*...>()));
};

// Hooks. All of a kind run in ascending order of their bindings' Order, equal ones in binding order, disposal too.
struct IInitializable {
    virtual ~IInitializable() = default;
    virtual void Initialize() = 0;
};
struct IFixedTickable {
    virtual ~IFixedTickable() = default;
    virtual void FixedTick() = 0;
};
struct ITickable {
    virtual ~ITickable() = default;
    virtual void Tick() = 0;
};
struct ILateTickable {
    virtual ~ILateTickable() = default;
    virtual void LateTick() = 0;
};
struct IDisposable {
    virtual ~IDisposable() = default;
    virtual void Dispose() = 0;
};
struct ILateDisposable {
    virtual ~ILateDisposable() = default;
    virtual void LateDispose() = 0;
};  // after all disposals

using Hooks = std::tuple<IInitializable*, IFixedTickable*, ITickable*, ILateTickable*, IDisposable*, ILateDisposable*>;

class Container;

// How a class is made, and what it can be used as.
struct Service {
    struct Interface {
        TypeId type;
        void* (*from)(void* object);
    };
    std::vector<Interface> interfaces;
    void* (*make)(Container&) = nullptr;  // none for what only others can make, such as components
    void (*destroy)(void* object) = nullptr;
    bool standsIn = false;

    static bool Register(TypeId type, const Service& (*describe)());
    static const Service* Find(TypeId type);  // none when nobody has written such a class yet
};

template <class T, class... I>
void AddInterfaces(std::vector<Service::Interface>& all, std::tuple<I*...>) {
    [[maybe_unused]] auto add = [&]<class Each>(Each*) {
        if constexpr (std::is_convertible_v<T*, Each*>) {
            for (auto& known : all)
                if (known.type == IdOf<Each>()) return;
            all.push_back(
                {IdOf<Each>(), [](void* object) -> void* { return static_cast<Each*>(static_cast<T*>(object)); }});
        }
    };
    (add(static_cast<I*>(nullptr)), ...);
}
// What a class lists, and its hooks in any case.
template <class T>
std::vector<Service::Interface> InterfacesOf() {
    std::vector<Service::Interface> all;
    AddInterfaces<T>(all, InterfacesListedBy<T>());
    AddInterfaces<T>(all, Hooks());
    return all;
}

// What the method behind a binding is told.
struct Request {
    Container& container;  // the binding's own
    TypeId consumer;       // the class that is being made; none when plain code asks
};

class Container {
public:
    explicit Container(Container* parent = nullptr);
    ~Container();  // stops it
    Container(const Container&) = delete;
    Container& operator=(const Container&) = delete;

    class Binder {
    public:
        Binder& AtStart();                  // made when the container starts
        Binder& Order(int order);           // of its hooks, 0 without
        Binder& Each();                     // a new one for each request
        Binder& Single();                   // the method is called once
        Binder& Id(const std::string& id);  // for requests by this id, and no others
        Binder& Unnamed();                  // under its interfaces, not under its own type
        template <class... I>
        Binder& As() {
            return Narrow({{IdOf<I>(), typeid(I*).name()}...});
        }
        template <class Consumer>
        Binder& For() {
            return Limit(IdOf<Consumer>());
        }  // only while that class is made, and then before the others

    private:
        friend class Container;
        struct Line;
        explicit Binder(std::shared_ptr<Line> line) : _line(std::move(line)) {}
        Binder& Narrow(std::vector<std::pair<TypeId, const char*>> types);
        Binder& Limit(TypeId consumer);
        std::shared_ptr<Line> _line;
    };

    // Several lines for one class make one object.
    template <class T>
    Binder Bind() {
        return Add(IdOf<T>(), typeid(T*).name(), Service::Find(IdOf<T>()));
    }
    // An object that lives elsewhere, or is shared. Each line keeps its own.
    template <class T>
    Binder Bind(T& object) {
        return Bind(std::shared_ptr<T>(std::shared_ptr<void>(), &object));
    }
    template <class T>
    Binder Bind(std::shared_ptr<T> object) {
        return Add(IdOf<T>(), typeid(T*).name(), &UsesOf<T>(), [object](const Request&) { return object; }).Single();
    }
    // The method returns a T&, T*, std::unique_ptr<T> or std::shared_ptr<T>. It is called for each request.
    template <class T, class F>
    Binder BindFrom(F method) {
        const Service* uses = Service::Find(IdOf<T>());
        if constexpr (requires { typename T::Interfaces; })
            if (!uses) uses = &UsesOf<T>();
        return Add(IdOf<T>(), typeid(T*).name(), uses,
                   [method](const Request& request) mutable { return Shared<T>(method(request)); });
    }
    template <class... S>
    void Declare() {
        (Add(IdOf<S>(), typeid(S*).name(), &SignalService<S>()), ...);
    }

    // Own bindings first, then the parent's. What can't be had throws, and the text tells the road that led there.
    template <class T>
    T& Resolve(const std::string& id = "") {
        return *static_cast<T*>(Get(IdOf<T>(), typeid(T*).name(), id));
    }
    // None when nothing is bound, or when it can't be made, which is logged.
    template <class T>
    T* TryResolve(const std::string& id = "") {
        return static_cast<T*>(TryGet(IdOf<T>(), id));
    }
    // What is bound for a type known by name alone, as an interface of its.
    template <class I>
    I* TryResolveAs(TypeId type) {
        return static_cast<I*>(TryGetAs(type, IdOf<I>()));
    }
    // In binding order, the parent's first; each object once.
    template <class T>
    std::vector<T*> ResolveAll(const std::string& id = "") {
        std::vector<T*> all;
        for (void* one : GetAll(IdOf<T>(), id)) all.push_back(static_cast<T*>(one));
        return all;
    }
    // A new object that takes these arguments where it wants such or an interface of theirs, in their order, and the
    // rest from here.
    template <class T, class... A>
    std::shared_ptr<T> Make(A&&... arguments) {
        static_assert(!(std::is_convertible_v<A, const char*> || ...), "give a std::string");
        return std::static_pointer_cast<T>(MakeWith(IdOf<T>(), typeid(T*).name(), {GivenOf(arguments)...}));
    }

    // For objects that live elsewhere: runs before anything is made, so before any Initialize. See InjectLater.
    void BeforeStart(std::function<void(Container&)> call);
    void Start() { Prepare(), Initialize({this}); }
    void Prepare();  // makes what is bound AtStart, then all that has hooks
    static void Initialize(const std::vector<Container*>& containers);  // all their objects as one list
    void FixedTick();
    void Tick();
    void LateTick();
    void Dispose();
    void Stop();  // disposes, unless that is done, and destroys, last made first

    // Classes that are bound here and not written yet, or only stood in for.
    std::vector<std::string> Missing() const;

    // While it lives, this class asks: what is bound For it is seen.
    class Consumer {
    public:
        Consumer(Container& container, TypeId type);
        ~Consumer();
        Consumer(const Consumer&) = delete;
        Consumer& operator=(const Consumer&) = delete;

    private:
        friend class Container;
        struct Given {  // an argument for Make
            TypeId type;
            const Service* uses;
            const char* name;
            void* object;
        };
        const Consumer*& _now;
        const Consumer* const _outer;
        const TypeId _type;
        std::vector<Given>* _given = nullptr;
    };
    TypeId Asking() const;  // none when plain code asks

private:
    struct Source;
    struct Data;
    using Given = Consumer::Given;
    using Method = std::function<std::shared_ptr<void>(const Request&)>;

    template <class T>
    static const Service& UsesOf() {
        static_assert(sizeof(T) > 0, "include this class, or use BindFrom");
        static const Service service{InterfacesOf<T>()};
        return service;
    }
    template <class S>
    static const Service& SignalService() {
        static const Service service{
            {}, [](Container&) -> void* { return new S; }, [](void* s) { delete static_cast<S*>(s); }};
        return service;
    }
    template <class T>
    static std::shared_ptr<void> Shared(T& object) {
        return {std::shared_ptr<void>(), &object};
    }
    template <class T>
    static std::shared_ptr<void> Shared(T* object) {
        return {std::shared_ptr<void>(), object};
    }
    template <class T>
    static std::shared_ptr<void> Shared(std::unique_ptr<T> object) {
        return std::shared_ptr<T>(std::move(object));
    }
    template <class T>
    static std::shared_ptr<void> Shared(std::shared_ptr<T> object) {
        return object;
    }
    template <class A>
    static Given GivenOf(A& argument) {
        if constexpr (std::is_pointer_v<A>)
            return GivenAt(argument);
        else
            return GivenAt(&argument);
    }
    template <class T>
    static Given GivenAt(T* object) {
        using Plain = std::remove_cv_t<T>;
        return {IdOf<T>(), &UsesOf<Plain>(), typeid(T*).name(), const_cast<Plain*>(object)};
    }

    Binder Add(TypeId type, const char* name, const Service* service, Method method = nullptr);
    bool TakeGiven(TypeId type, const std::string& id, void*& object) const;
    void* Get(TypeId type, const char* name, const std::string& id);
    void* TryGet(TypeId type, const std::string& id);
    void* TryGetAs(TypeId type, TypeId interface);
    std::vector<void*> GetAll(TypeId type, const std::string& id);
    std::shared_ptr<void> MakeWith(TypeId type, const char* name, std::vector<Given> given);

    std::unique_ptr<Data> _data;
};

}  // namespace engine
