#pragma once
#include "engine/shapes/Recipe.h"

#include <cstdint>
#include <map>
#include <string>

namespace engine {

// One shape's or sprite's text with all those that it uses, and a hash of them all.
class RecipeBook final {
public:
    RecipeBook();
    // An empty recipe when there is no such text.
    const Recipe& Shape(const std::string& name) { return Read("shapes", name); }
    const Recipe& Sprite(const std::string& name) { return Read("sprites", name); }

    std::uint64_t Hash() const { return _hash; }
    void ReportUnread(const std::string& folder) const;  // "shapes" or "sprites"

private:
    const Recipe& Read(const std::string& folder, const std::string& name);
    void Follow(const Recipe& recipe);
    std::map<std::string, std::map<std::string, Recipe>> _recipes;  // by folder and path
    std::uint64_t _hash;
};

}  // namespace engine
