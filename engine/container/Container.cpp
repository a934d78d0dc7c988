#include "engine/container/Container.h"

#include <algorithm>
#include <stdexcept>
#include <unordered_map>
#include <unordered_set>

namespace engine {
namespace {

std::unordered_map<TypeId, const Service& (*)()>& Written() {
    static std::unordered_map<TypeId, const Service& (*)()> services;
    return services;
}

// `name` is that of a pointer, since a class may be known by name alone.
std::string ClassName(const char* name) {
    std::string text = Readable(name);
    if (text.ends_with('*')) text.pop_back();
    return text;
}

// The text tells why, and who needed it, innermost first.
struct CantMake : std::logic_error {
    using std::logic_error::logic_error;
};
std::string NeededBy(const char* name) { return "\n  needed by " + ClassName(name); }

}  // namespace

bool Service::Register(TypeId type, const Service& (*describe)()) { return Written().emplace(type, describe).second; }
const Service* Service::Find(TypeId type) {
    const auto found = Written().find(type);
    return found == Written().end() ? nullptr : &found->second();
}

// What one object comes from, or one object for each request.
struct Container::Source {
    TypeId type;
    const char* name;
    const Service* service;
    Method method;
    bool each = false, atStart = false, building = false;
    int order = 0;
    void* object = nullptr;
    std::string failure;  // why it couldn't be made: while the container starts, until something new is bound
    unsigned failedAt = 0, toldAt = 0;

    bool Unwritten() const { return !method && !(service && service->make); }
};

// A call of Bind.
struct Container::Binder::Line {
    std::shared_ptr<Source> source;
    std::string id;
    TypeId consumer = nullptr;
    std::vector<std::pair<TypeId, const char*>> as;
    bool unnamed = false;
};

struct Container::Data {
    using Line = Binder::Line;
    struct Entry {
        std::shared_ptr<Line> line;
        void* (*from)(void* object);
    };
    template <class Hook>
    struct Hooked {
        Hook* object;
        const Source* source;
    };

    Container& self;
    Container* const parent;
    const Consumer* ownNow = nullptr;
    const Consumer*& now = parent ? parent->_data->now : ownNow;  // whole families share one road

    std::vector<std::shared_ptr<Line>> lines;
    std::size_t indexed = 0;  // lines from here on are still being told
    bool starting = false;
    std::unordered_map<TypeId, std::vector<Entry>> entries;
    std::unordered_map<TypeId, std::shared_ptr<Source>> classes;
    std::vector<std::shared_ptr<void>> made;
    std::vector<std::function<void(Container&)>> beforeStart;
    std::vector<Hooked<IInitializable>> initializables;
    std::vector<Hooked<IFixedTickable>> fixedTickables;
    std::vector<Hooked<ITickable>> tickables;
    std::vector<Hooked<ILateTickable>> lateTickables;
    std::vector<Hooked<IDisposable>> disposables;
    std::vector<Hooked<ILateDisposable>> lateDisposables;

    unsigned Version() const {
        return static_cast<unsigned>(lines.size()) + 1 + (parent ? parent->_data->Version() : 0);
    }

    void Index() {
        for (; indexed < lines.size(); ++indexed) {
            const auto& line = lines[indexed];
            const Source& source = *line->source;
            auto enter = [&](TypeId type, void* (*from)(void*)) { entries[type].push_back({line, from}); };
            auto itself = [](void* object) { return object; };
            if (line->as.empty()) {
                if (!line->unnamed) enter(source.type, itself);
                if (source.service)
                    for (auto& interface : source.service->interfaces) enter(interface.type, interface.from);
            }
            for (auto& [type, name] : line->as) {
                void* (*from)(void*) = type == source.type || source.Unwritten() ? +itself : nullptr;
                if (source.service)
                    for (auto& interface : source.service->interfaces)
                        if (interface.type == type) from = interface.from;
                if (from)
                    enter(type, from);
                else
                    LogError(ClassName(source.name) + " is bound as " + ClassName(name) + ", which it doesn't list");
            }
        }
    }

    // One that is bound for who asks comes before the general ones.
    const Entry* Find(TypeId type, const std::string& id) {
        Index();
        const auto found = entries.find(type);
        if (found == entries.end()) return nullptr;
        const Entry* general = nullptr;
        for (const Entry& entry : found->second) {
            if (entry.line->id != id) continue;
            if (!entry.line->consumer)
                general = general ? general : &entry;
            else if (entry.line->consumer == self.Asking())
                return &entry;
        }
        return general;
    }

    void* Object(Source& source) {
        if (source.object) return source.object;
        if (starting && source.failedAt == Version()) throw CantMake(source.failure);
        auto fail = [&](const std::string& why) {
            source.failure = why + NeededBy(source.name);
            source.failedAt = Version();
            throw CantMake(source.failure);
        };
        if (source.Unwritten()) throw CantMake(ClassName(source.name) + " isn't written yet");
        if (source.building) throw CantMake("a circle, where one side wants Lazy: " + ClassName(source.name));
        const Request request{self, self.Asking()};
        const Consumer asking(self, source.type);
        struct Building {
            bool& flag;
            explicit Building(bool& f) : flag(f) { flag = true; }
            ~Building() { flag = false; }
        } building(source.building);
        try {
            std::shared_ptr<void> object =
                source.method ? source.method(request)
                              : std::shared_ptr<void>(source.service->make(self), source.service->destroy);
            if (!object.get()) throw CantMake("there is no " + ClassName(source.name) + " to be found");
            if (!source.each) source.object = object.get();
            if (object.use_count() > 0) made.push_back(object);
            return object.get();
        } catch (const std::exception& error) {
            fail(error.what());
        } catch (...) {
            fail("unknown exception");
        }
        return nullptr;
    }

    // None for what can't be made. That is logged once, unless nobody has written the class.
    void* TryObject(Source& source) {
        if (source.Unwritten()) return nullptr;
        try {
            return Object(source);
        } catch (const CantMake& error) {
            if (std::exchange(source.toldAt, Version()) != Version())
                LogError("[Container] " + std::string(error.what()));
            return nullptr;
        }
    }

    template <class Hook>
    std::vector<Hooked<Hook>> Hooks() {
        std::vector<Hooked<Hook>> hooks;
        std::unordered_set<void*> seen;
        Index();
        for (const Entry& entry : std::vector<Entry>(entries[IdOf<Hook>()])) {
            if (!entry.line->id.empty() || entry.line->consumer || entry.line->source->each) continue;
            void* object = TryObject(*entry.line->source);
            if (object && seen.insert(object).second)
                hooks.push_back({static_cast<Hook*>(entry.from(object)), entry.line->source.get()});
        }
        Sort(hooks);
        return hooks;
    }
    template <class Hook>
    static void Sort(std::vector<Hooked<Hook>>& hooks) {
        std::stable_sort(hooks.begin(), hooks.end(),
                         [](auto& a, auto& b) { return a.source->order < b.source->order; });
    }
    template <class Hook>
    static void Call(const std::vector<Hooked<Hook>>& hooks, void (Hook::*step)(), const char* name) {
        for (auto& hook : hooks) {
            try {
                (hook.object->*step)();
            } catch (...) {
                ReportException(ClassName(hook.source->name) + "::" + name, std::current_exception());
            }
        }
    }
};

Container::Binder& Container::Binder::AtStart() {
    _line->source->atStart = true;
    return Single();
}
Container::Binder& Container::Binder::Order(int order) { return _line->source->order = order, *this; }
Container::Binder& Container::Binder::Each() { return _line->source->each = true, *this; }
Container::Binder& Container::Binder::Single() { return _line->source->each = false, *this; }
Container::Binder& Container::Binder::Id(const std::string& id) { return _line->id = id, *this; }
Container::Binder& Container::Binder::Unnamed() { return _line->unnamed = true, *this; }
Container::Binder& Container::Binder::Narrow(std::vector<std::pair<TypeId, const char*>> types) {
    return _line->as = std::move(types), *this;
}
Container::Binder& Container::Binder::Limit(TypeId consumer) { return _line->consumer = consumer, *this; }

Container::Consumer::Consumer(Container& container, TypeId type)
    : _now(container._data->now), _outer(_now), _type(type) {
    _now = this;
}
Container::Consumer::~Consumer() { _now = _outer; }
TypeId Container::Asking() const { return _data->now ? _data->now->_type : nullptr; }

Container::Container(Container* parent) : _data(new Data{*this, parent}) { Bind(*this); }
Container::~Container() { Stop(); }

Container::Binder Container::Add(TypeId type, const char* name, const Service* service, Method method) {
    std::shared_ptr<Source> source;
    if (!method) source = _data->classes[type];
    if (!source) source = std::make_shared<Source>(Source{type, name, service, method});
    if (method)
        source->each = true;
    else
        _data->classes[type] = source;
    _data->lines.push_back(std::make_shared<Binder::Line>(Binder::Line{source, "", nullptr, {}, false}));
    return Binder(_data->lines.back());
}

// Arguments given to Make serve the class that is made, each once.
bool Container::TakeGiven(TypeId type, const std::string& id, void*& object) const {
    auto* given = _data->now && id.empty() ? _data->now->_given : nullptr;
    if (!given) return false;
    for (auto each = given->begin(); each != given->end(); ++each) {
        void* (*from)(void*) = each->type == type ? +[](void* itself) { return itself; } : nullptr;
        for (auto& interface : each->uses->interfaces)
            if (interface.type == type) from = interface.from;
        if (!from) continue;
        object = each->object ? from(each->object) : nullptr;
        given->erase(each);
        return true;
    }
    return false;
}

void* Container::Get(TypeId type, const char* name, const std::string& id) {
    if (void* given = nullptr; TakeGiven(type, id, given)) return given;
    for (Container* container = this; container; container = container->_data->parent)
        if (const Data::Entry* found = container->_data->Find(type, id)) {
            const Data::Entry entry = *found;  // making it may bind more
            return entry.from(container->_data->Object(*entry.line->source));
        }
    throw CantMake("nothing is bound for " + ClassName(name) + (id.empty() ? "" : " (" + id + ")"));
}

void* Container::TryGet(TypeId type, const std::string& id) {
    if (void* given = nullptr; TakeGiven(type, id, given)) return given;
    for (Container* container = this; container; container = container->_data->parent)
        if (const Data::Entry* found = container->_data->Find(type, id)) {
            const Data::Entry entry = *found;
            void* object = container->_data->TryObject(*entry.line->source);
            return object ? entry.from(object) : nullptr;
        }
    return nullptr;
}

void* Container::TryGetAs(TypeId type, TypeId interface) {
    for (Container* container = this; container; container = container->_data->parent)
        if (const Data::Entry* found = container->_data->Find(type, "")) {
            const auto source = found->line->source;
            void* object = container->_data->TryObject(*source);
            if (object && source->service)
                for (auto& each : source->service->interfaces)
                    if (each.type == interface) return each.from(object);
            return nullptr;
        }
    return nullptr;
}

std::vector<void*> Container::GetAll(TypeId type, const std::string& id) {
    std::vector<void*> all = _data->parent ? _data->parent->GetAll(type, id) : std::vector<void*>();
    _data->Index();
    for (const Data::Entry& entry : std::vector<Data::Entry>(_data->entries[type])) {
        if (entry.line->id != id || (entry.line->consumer && entry.line->consumer != Asking())) continue;
        void* object = _data->TryObject(*entry.line->source);
        if (object && std::find(all.begin(), all.end(), entry.from(object)) == all.end())
            all.push_back(entry.from(object));
    }
    return all;
}

std::shared_ptr<void> Container::MakeWith(TypeId type, const char* name, std::vector<Given> given) {
    const Service* service = Service::Find(type);
    if (!service || !service->make) throw CantMake(ClassName(name) + " isn't written yet");
    Consumer asking(*this, type);
    asking._given = &given;
    try {
        const std::shared_ptr<void> object(service->make(*this), service->destroy);
        if (!given.empty()) throw CantMake("nobody takes the given " + ClassName(given[0].name));
        return object;
    } catch (const CantMake& error) {
        throw CantMake(error.what() + NeededBy(name));
    }
}

void Container::BeforeStart(std::function<void(Container&)> call) { _data->beforeStart.push_back(std::move(call)); }

void Container::Prepare() {
    _data->starting = true;
    for (auto& call : std::exchange(_data->beforeStart, {})) Guarded("before the start", [&] { call(*this); });
    std::size_t bound;
    do {  // what is made may bind more
        bound = _data->lines.size();
        for (std::size_t i = 0; i < _data->lines.size(); ++i) {
            const auto source = _data->lines[i]->source;
            if (source->atStart) _data->TryObject(*source);
        }
        _data->initializables = _data->Hooks<IInitializable>();
        _data->fixedTickables = _data->Hooks<IFixedTickable>();
        _data->tickables = _data->Hooks<ITickable>();
        _data->lateTickables = _data->Hooks<ILateTickable>();
        _data->disposables = _data->Hooks<IDisposable>();
        _data->lateDisposables = _data->Hooks<ILateDisposable>();
    } while (bound != _data->lines.size());
    _data->starting = false;
}

void Container::Initialize(const std::vector<Container*>& containers) {
    std::vector<Data::Hooked<IInitializable>> all;
    for (Container* container : containers)
        for (auto& hook : std::exchange(container->_data->initializables, {})) all.push_back(hook);
    Data::Sort(all);
    Data::Call(all, &IInitializable::Initialize, "Initialize");
}

void Container::FixedTick() { Data::Call(_data->fixedTickables, &IFixedTickable::FixedTick, "FixedTick"); }
void Container::Tick() { Data::Call(_data->tickables, &ITickable::Tick, "Tick"); }
void Container::LateTick() { Data::Call(_data->lateTickables, &ILateTickable::LateTick, "LateTick"); }

void Container::Dispose() {
    _data->fixedTickables.clear();
    _data->tickables.clear();
    _data->lateTickables.clear();
    Data::Call(std::exchange(_data->disposables, {}), &IDisposable::Dispose, "Dispose");
    Data::Call(std::exchange(_data->lateDisposables, {}), &ILateDisposable::LateDispose, "LateDispose");
}

void Container::Stop() {
    Dispose();
    for (auto& line : _data->lines) line->source->object = nullptr;
    while (!_data->made.empty()) {
        const auto last = std::move(_data->made.back());
        _data->made.pop_back();
    }
}

std::vector<std::string> Container::Missing() const {
    std::vector<std::string> names;
    for (auto& line : _data->lines) {
        const Source& source = *line->source;
        if (!source.Unwritten() && !(source.service && source.service->standsIn)) continue;
        const std::string name = ClassName(source.name);
        if (std::find(names.begin(), names.end(), name) == names.end()) names.push_back(name);
    }
    return names;
}

}  // namespace engine
