#pragma once
#include "engine/core/Fields.h"

#include <string>
#include <string_view>
#include <vector>

namespace chains {

// What a row tells a step: entries like "quest: FindWater". A value is one word; of two entries with one key the first
// counts.
class StepParameters {
public:
    explicit StepParameters(const std::vector<std::string>& entries) : _entries(entries) {}

    std::string First() const { return _entries.empty() ? "" : Value(_entries.front()); }  // whatever its key
    std::string Get(std::string_view key) const;
    std::vector<std::string> All(std::string_view key) const;  // without the empty ones
    bool Get(std::string_view key, bool otherwise) const;
    template <engine::NamedEnum E>
    E Get(std::string_view key, E otherwise) const {
        engine::Parse(Get(key), otherwise);
        return otherwise;
    }

private:
    static std::string Value(const std::string& entry);
    const std::vector<std::string>& _entries;
};

}  // namespace chains
