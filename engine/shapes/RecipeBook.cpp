#include "engine/shapes/RecipeBook.h"

#include "engine/shapes/Workshop.h"

namespace engine {
namespace {

constexpr int makerVersion = 23;  // raised when the makers change what comes out of a text

}  // namespace

RecipeBook::RecipeBook()
    : _hash(workshop::Hash(workshop::Read("palette", "Palette").value_or(""),
                           workshop::Hash(std::to_string(makerVersion)))) {}

const Recipe& RecipeBook::Read(const std::string& folder, const std::string& name) {
    const std::string path = workshop::Path(folder, name);
    const auto [known, fresh] = _recipes[folder].try_emplace(path);
    if (!fresh) return known->second;
    if (const std::optional<std::string> text = workshop::Read(folder, name)) {
        // The same wherever the game lies.
        _hash = workshop::Hash(*text, workshop::Hash(folder + "/" + name, _hash));
        known->second = Recipe::Parse(*text, path);
        Follow(known->second);
    }
    return known->second;
}

void RecipeBook::Follow(const Recipe& recipe) {
    recipe.Walk([this](const Recipe& part) {
        if (part.Has("shape") && part["shape"].IsText()) Shape(part["shape"].String());
        if (part.Has("sprite") && part["sprite"].IsText()) Sprite(part["sprite"].String());
    });
}

void RecipeBook::ReportUnread(const std::string& folder) const {
    for (auto& [path, recipe] : _recipes.at(folder)) recipe.ReportUnread(path);
}

}  // namespace engine
