#include "engine/shapes/Shape.h"

#include "engine/core/Log.h"
#include "engine/shapes/ShapeMaker.h"
#include "engine/shapes/Workshop.h"

#include <future>
#include <map>
#include <mutex>
#include <set>

namespace engine {
namespace {

constexpr int makerVersion = 1;  // raised when the makers change what comes out of a text

// A shape's text with those of all shapes that it uses.
struct Texts {
    std::map<std::string, Recipe> Recipes;
    std::uint64_t Hash = workshop::Hash(std::to_string(makerVersion));

    const Recipe& Read(const std::string& name) {
        const auto [known, fresh] = Recipes.try_emplace(name);
        if (!fresh) return known->second;
        const std::optional<std::string> text = workshop::Read("shapes", name);
        if (!text) {
            LogWarning("No shape \"" + name + "\": a crate stands for it");
            return known->second;
        }
        Hash = workshop::Hash(*text, Hash);
        known->second = Recipe::Parse(*text, workshop::Path("shapes", name));
        Follow(known->second);
        return known->second;
    }
    void Follow(const Recipe& recipe) {
        if (const std::string used = recipe["shape"].String(); !used.empty()) Read(used);
        for (auto& [name, member] : recipe.Members()) Follow(member);
        for (std::size_t i = 0; i < recipe.Size(); ++i) Follow(recipe[i]);
    }
};

std::shared_ptr<const Shape> Make(const std::string& name) {
    static const Recipe crate =
        Recipe::Parse(R"({"solids": [{"box": [0.8, 0.8, 0.8], "at": [0, 0.4, 0], "colour": "wood"}]})", "crate");
    Texts texts;
    const Recipe* recipe = &texts.Read(name);
    if (!*recipe) recipe = &texts.Read("Parts/Crate");
    if (!*recipe) recipe = &crate;
    ShapeMaker maker([&](const std::string& other) -> const Recipe& { return texts.Read(other); });
    auto shape = maker.Make(name, *recipe);
    for (auto& [used, text] : texts.Recipes) text.ReportUnread(workshop::Path("shapes", used));
    return shape;
}

struct Shelf {
    std::mutex Lock;
    std::map<std::string, std::shared_future<std::shared_ptr<const Shape>>> Shapes;
};
Shelf& TheShelf() {
    static Shelf& shelf = *new Shelf;  // threads may still build when the program ends
    return shelf;
}

}  // namespace

std::shared_ptr<const Shape> Shape::Get(const std::string& name) {
    Shelf& shelf = TheShelf();
    std::promise<std::shared_ptr<const Shape>> promise;
    std::unique_lock lock(shelf.Lock);
    const auto [place, fresh] = shelf.Shapes.try_emplace(name);
    if (fresh) place->second = promise.get_future().share();
    const auto shape = place->second;
    lock.unlock();
    if (fresh) promise.set_value(Make(name));
    return shape.get();
}

void Shape::Prepare(const std::string& name) {
    workshop::Later([name] { Get(name); });
}

bool Shape::Exists(const std::string& name) { return workshop::Read("shapes", name).has_value(); }

}  // namespace engine
