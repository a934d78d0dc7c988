#include "engine/container/Container.h"

#include <algorithm>
#include <stdexcept>

namespace engine {
Container::Binder Container::Add(const Service& service, void* instance) {
    auto binding = std::make_shared<Binding>(Binding{.service = &service, .instance = instance, .owned = !instance});
    _bindings.push_back(binding);
    _entries[{service.type, ""}].push_back({binding, [](void* object) { return object; }});
    for (auto& interface : service.interfaces) _entries[{interface.type, ""}].push_back({binding, interface.from});
    return {*this, binding};
}

void Container::Rename(const std::shared_ptr<Binding>& binding, const std::string& id) {
    std::vector<std::pair<Key, Entry>> moved;
    for (auto& [key, entries] : _entries)
        for (auto& entry : entries)
            if (entry.binding == binding) moved.push_back({{key.type, id}, entry});
    Narrow(binding, {});
    for (auto& [key, entry] : moved) _entries[key].push_back(entry);
}

void Container::Narrow(const std::shared_ptr<Binding>& binding, const std::vector<TypeId>& interfaces) {
    for (auto& [key, entries] : _entries)
        if (std::find(interfaces.begin(), interfaces.end(), key.type) == interfaces.end())
            std::erase_if(entries, [&](Entry& entry) { return entry.binding == binding; });
}

void* Container::Get(const std::shared_ptr<Binding>& binding) {
    if (binding->instance) return binding->instance;
    if (binding->building) Fail(binding->service->type, binding->service->name, "a circle: one side wants Lazy");
    struct Step {  // taken back also when a constructor throws
        Container& container;
        Binding& binding;
        Step(Container& c, Binding& b) : container(c), binding(b) {
            binding.building = true;
            container._road.push_back(binding.service);
        }
        ~Step() {
            container._road.pop_back();
            binding.building = false;
        }
    } step(*this, *binding);
    binding->instance = binding->service->make(*this);
    _made.push_back(binding);
    return binding->instance;
}

void* Container::TryGet(const std::shared_ptr<Binding>& binding) {
    if (binding->failed) return nullptr;
    binding->failed = true;
    Guarded(binding->service->name, [&] {
        Get(binding);
        binding->failed = false;
    });
    return binding->instance;
}

void* Container::Find(const Key& key) {
    if (auto found = _entries.find(key); found != _entries.end() && !found->second.empty()) {
        const Entry entry = found->second.front();
        return entry.from(Get(entry.binding));
    }
    return _parent ? _parent->Find(key) : nullptr;
}

void Container::Collect(TypeId type, const std::function<void(void*)>& take) {
    if (_parent) _parent->Collect(type, take);
    if (auto found = _entries.find({type, ""}); found != _entries.end())
        for (const Entry& entry : std::vector<Entry>(found->second))
            if (void* object = TryGet(entry.binding)) take(entry.from(object));
}

template <class Hook>
std::vector<Hook*> Container::Hooks() {
    std::vector<std::pair<int, Hook*>> found;
    if (auto entries = _entries.find({IdOf<Hook>(), ""}); entries != _entries.end())
        for (const Entry& entry : std::vector<Entry>(entries->second))
            if (void* object = TryGet(entry.binding))
                found.emplace_back(entry.binding->order, static_cast<Hook*>(entry.from(object)));
    std::stable_sort(found.begin(), found.end(), [](auto& a, auto& b) { return a.first < b.first; });
    std::vector<Hook*> hooks;
    for (auto& [order, hook] : found) hooks.push_back(hook);
    return hooks;
}

void Container::Start() {
    for (auto& binding : std::vector<std::shared_ptr<Binding>>(_bindings))
        if (binding->atStart) TryGet(binding);
    const auto initializables = Hooks<IInitializable>();
    _tickables = Hooks<ITickable>();
    _disposables = Hooks<IDisposable>();
    for (auto* object : initializables) Guarded("Initialize", [&] { object->Initialize(); });
}

void Container::Tick() {
    for (auto* object : _tickables) Guarded("Tick", [&] { object->Tick(); });
}

void Container::Stop() {
    for (auto* object : std::exchange(_disposables, {})) Guarded("Dispose", [&] { object->Dispose(); });
    _tickables.clear();
    for (; !_made.empty(); _made.pop_back()) _made.back()->service->destroy(std::exchange(_made.back()->instance, nullptr));
}

void Container::Fail(TypeId, const char* name, const std::string& id) const {
    std::string type = Readable(name);
    if (type.ends_with('*')) type.pop_back();
    std::string text = "nothing is bound for " + type + (id.empty() ? "" : " (" + id + ")");
    for (auto service = _road.rbegin(); service != _road.rend(); ++service)
        text += "\n  needed by " + Readable((*service)->name);
    throw std::logic_error(text);
}

}  // namespace engine
