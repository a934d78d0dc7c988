#include "engine/scene/ComponentType.h"

#include "engine/scene/Guard.h"

#include <cxxabi.h>

#include <algorithm>
#include <map>

namespace engine {
namespace {

std::vector<const ComponentType*>& Types() {
    static std::vector<const ComponentType*> types;
    return types;
}

// The class through which one descends from Component; none for Component itself and for what doesn't.
const std::type_info* BaseTowardsComponent(const std::type_info& type) {
    auto descends = [](const std::type_info& base) { return base == typeid(Component) || BaseTowardsComponent(base); };
    if (auto* single = dynamic_cast<const abi::__si_class_type_info*>(&type))
        return descends(*single->__base_type) ? single->__base_type : nullptr;
    if (auto* several = dynamic_cast<const abi::__vmi_class_type_info*>(&type))
        for (unsigned i = 0; i < several->__base_count; ++i)
            if (descends(*several->__base_info[i].__base_type)) return several->__base_info[i].__base_type;
    return nullptr;
}

}  // namespace

const std::vector<const ComponentType*>& ComponentTypes() { return Types(); }

bool RegisterComponentType(const ComponentType& type) {
    Types().push_back(&type);
    return true;
}

std::string ComponentType::Name() const { return Readable(info.name()); }

const ComponentType* FindComponentType(std::string_view name) {
    // By full name, and by the part after the last "::" as long as that is one class's alone.
    static std::map<std::string, std::vector<const ComponentType*>, std::less<>> known;
    static std::size_t seen = 0;
    for (; seen < Types().size(); ++seen) {
        const std::string full = Types()[seen]->Name(), last = full.substr(full.rfind(':') + 1);
        known[full].push_back(Types()[seen]);
        if (last != full) known[last].push_back(Types()[seen]);
    }
    const auto found = known.find(name);
    if (found == known.end()) {
        LogWarning("no component is called " + std::string(name));
        return nullptr;
    }
    if (found->second.size() == 1) return found->second.front();
    std::string fault = "several components are called " + std::string(name) + ":";
    for (const ComponentType* type : found->second) fault += " " + type->Name();
    LogWarning(fault);
    return nullptr;
}

const ComponentType* FindComponentType(TypeId type) {
    for (const ComponentType* each : Types())
        if (each->steps.front().use.type == type) return each;
    return nullptr;
}

std::vector<std::string> FaultsOfComponentTypes() {
    std::vector<std::string> faults;
    for (const ComponentType* type : Types())
        for (const auto& [of, above, use] : type->steps) {
            if (!above) continue;
            const std::type_info* base = BaseTowardsComponent(*of);
            while (base && Readable(base->name()).starts_with("engine::Extends<")) base = BaseTowardsComponent(*base);
            // The engine's own components take no services and describe themselves by hand.
            if (!base || *base == *above || Readable(of->name()).starts_with("engine::")) continue;
            const std::string fault = Readable(of->name()) + " hides what its base tells: it lacks FIELDS_AFTER(" +
                                      Readable(base->name()) + ", ...)";
            if (std::find(faults.begin(), faults.end(), fault) == faults.end()) faults.push_back(fault);
        }
    return faults;
}

void* ComponentType::As(Component& component, TypeId type) const {
    for (const Step& step : steps)
        if (step.use.type == type) return step.use.from(&component);
    for (const Service::Interface& interface : service->interfaces)
        if (interface.type == type) return interface.from(steps.front().use.from(&component));
    return nullptr;
}

void* ComponentType::Cast(Component* component, const std::type_info& to, void* (*cast)(Component*)) const {
    constexpr std::ptrdiff_t none = PTRDIFF_MIN;
    for (auto& [type, offset] : casts)
        if (type == &to) return offset == none ? nullptr : reinterpret_cast<char*>(component) + offset;
    void* found = cast(component);
    casts.emplace_back(&to, found ? static_cast<char*>(found) - reinterpret_cast<char*>(component) : none);
    return found;
}

}  // namespace engine
