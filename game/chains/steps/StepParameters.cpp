#include "game/chains/steps/StepParameters.h"

#include "engine/core/Text.h"

namespace chains {

std::string StepParameters::Value(const std::string& entry) {
    const std::size_t blank = entry.find(' ');
    return blank == std::string::npos ? "" : entry.substr(blank + 1, entry.find(' ', blank + 1) - blank - 1);
}
std::vector<std::string> StepParameters::All(std::string_view key) const {
    std::vector<std::string> values;
    for (const std::string& entry : _entries)
        if (std::string value = Value(entry); entry.starts_with(key) && !value.empty())
            values.push_back(std::move(value));
    return values;
}
std::string StepParameters::Get(std::string_view key) const {
    for (const std::string& entry : _entries)
        if (entry.starts_with(key)) return Value(entry);
    return "";
}
bool StepParameters::Get(std::string_view key, bool otherwise) const {
    const std::string value = engine::Lower(Get(key));
    return value == "true" || (value != "false" && otherwise);
}

}  // namespace chains
