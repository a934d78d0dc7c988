#include "engine/core/TypeName.h"

#include "engine/core/Log.h"

#include <map>
#include <unordered_map>

namespace engine {
namespace {

struct Known {
    std::unordered_map<std::type_index, std::string> names;
    std::map<std::pair<std::type_index, std::type_index>, std::shared_ptr<const void>> traits;
};
Known& All() {
    static Known known;
    return known;
}

}  // namespace

const std::string& Type::Name() const {
    auto& names = All().names;
    if (const auto found = names.find(_type); found != names.end()) return found->second;
    std::string name = Readable(_type.name());
    const std::size_t end = name.find('<');  // a template's arguments have namespaces of their own
    if (const std::size_t last = name.rfind("::", end); last != name.npos) name.erase(0, last + 2);
    return names.emplace(_type, std::move(name)).first->second;
}

std::string Type::ShortName() const {
    const std::string& name = Name();
    return name.substr(name.rfind('.') + 1);
}

bool Type::SetName(const std::type_info& type, const char* name) { return All().names.emplace(type, name).second; }

bool Type::AddTrait(const std::type_info& type, const std::type_info& trait, std::shared_ptr<const void> value) {
    return All().traits.emplace(std::pair(std::type_index(type), std::type_index(trait)), std::move(value)).second;
}

const void* Type::FindTrait(const std::type_info& trait) const {
    const auto found = All().traits.find({_type, std::type_index(trait)});
    return found == All().traits.end() ? nullptr : found->second.get();
}

}  // namespace engine
