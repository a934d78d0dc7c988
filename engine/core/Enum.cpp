#include "engine/core/Fields.h"
#include "engine/core/Text.h"

namespace engine {

EnumNames::EnumNames(std::string_view names, void (*declare)()) {
    std::vector<std::int64_t> values;
    Member::all = &values;
    Member::next = 0;
    declare();
    for (const std::int64_t value : values) {
        const std::string_view member = names.substr(0, names.find(','));
        names.remove_prefix(std::min(names.size(), member.size() + 1));
        _members.emplace_back(Trim(member.substr(0, member.find('='))), value);
    }
}

std::string_view EnumNames::Name(std::int64_t value) const {
    for (auto& [name, number] : _members)
        if (number == value) return name;
    return {};
}

const std::int64_t* EnumNames::Value(std::string_view name) const {
    for (auto& [known, number] : _members)
        if (known == name) return &number;
    return nullptr;
}

std::string EnumNames::Text(std::int64_t value) const {
    const std::string_view name = Name(value);
    return name.empty() ? ToText(value) : std::string(name);
}

bool EnumNames::Parse(std::string_view text, std::int64_t& value) const {
    std::int64_t joined = 0;
    for (const std::string& part : Split(text, ",")) {
        std::int64_t number = 0;
        if (const std::int64_t* named = Value(Trim(part)))
            number = *named;
        else if (!engine::Parse(Trim(part), number))
            return false;
        joined |= number;
    }
    value = joined;
    return true;
}

}  // namespace engine
