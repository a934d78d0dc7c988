#include "engine/shapes/Shape.h"

#include "engine/core/Log.h"
#include "engine/shapes/RecipeBook.h"
#include "engine/shapes/ShapeMaker.h"
#include "engine/shapes/Workshop.h"

#include <future>
#include <map>
#include <mutex>

namespace engine {
namespace {

struct Shelf {
    std::mutex Lock;
    std::map<std::string, std::shared_future<std::shared_ptr<const Shape>>> Shapes;  // by their texts' paths
};
Shelf& TheShelf() {
    static Shelf& shelf = *new Shelf;
    return shelf;
}

std::shared_ptr<const Shape> Make(const std::string& name) {
    const Proof proof("the shape " + name);
    RecipeBook book;
    const Recipe& recipe = book.Shape(name);
    if (!recipe) {
        if (proof.Clean()) Proof::Fault("there is none: a crate stands for it");
    } else if (const auto kept = workshop::Kept("shapes", book.Hash())) {
        if (auto shape = ShapeMaker::Unpack(name, *kept)) return shape;
    }
    ShapeMaker maker([&](const std::string& other) -> const Recipe& { return book.Shape(other); });
    auto shape = maker.Make(name, recipe);
    book.ReportUnread("shapes");
    if (proof.Clean()) workshop::Keep("shapes", book.Hash(), ShapeMaker::Pack(*shape));
    return shape;
}
std::shared_ptr<const Shape> MakeOrCrate(const std::string& name) {
    std::shared_ptr<const Shape> made;
    Guarded("making the shape " + name, [&] { made = Make(name); });
    static const Recipe& none = *new Recipe;
    return made ? made : ShapeMaker([](const std::string&) -> const Recipe& { return none; }).Make(name, none);
}

}  // namespace

std::shared_ptr<const Shape> Shape::Get(const std::string& name) {
    Shelf& shelf = TheShelf();
    std::promise<std::shared_ptr<const Shape>> promise;
    std::unique_lock lock(shelf.Lock);
    const auto [place, fresh] = shelf.Shapes.try_emplace(workshop::Path("shapes", name));
    if (fresh) place->second = promise.get_future().share();
    const auto shape = place->second;
    lock.unlock();
    if (fresh) promise.set_value(MakeOrCrate(name));
    return shape.get();
}

std::shared_ptr<const Shape> Shape::Borrow(const std::string& name) {
    Shelf& shelf = TheShelf();
    std::unique_lock lock(shelf.Lock);
    const bool isThere = shelf.Shapes.count(workshop::Path("shapes", name));
    lock.unlock();
    return isThere ? Get(name) : MakeOrCrate(name);
}

void Shape::Prepare(const std::string& name) {
    Shelf& shelf = TheShelf();
    std::lock_guard lock(shelf.Lock);
    if (shelf.Shapes.count(workshop::Path("shapes", name))) return;
    workshop::Later([name] { Get(name); });
}

bool Shape::Exists(const std::string& name) { return workshop::Read("shapes", name).has_value(); }

}  // namespace engine
