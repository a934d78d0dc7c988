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

std::shared_ptr<const Shape> Make(const std::string& name, bool whole) {
    const Proof proof("the shape " + name);
    RecipeBook book;
    const Recipe& recipe = book.Shape(name);
    const auto fromDisk = [&]() -> std::shared_ptr<const Shape> {
        const auto kept = workshop::Kept("shapes", book.Hash());
        return kept ? ShapeMaker::Unpack(name, *kept, whole ? 0 : book.Hash()) : nullptr;
    };
    if (!recipe) {
        if (proof.Clean()) Proof::Fault("there is none: a crate stands for it");
    } else if (auto shape = fromDisk()) {
        return shape;
    }
    ShapeMaker maker([&](const std::string& other) -> const Recipe& { return book.Shape(other); });
    auto shape = maker.Make(name, recipe);
    book.ReportUnread("shapes");
    if (!proof.Clean()) return shape;
    workshop::Keep("shapes", book.Hash(), ShapeMaker::Pack(*shape));
    const auto kept = whole ? nullptr : fromDisk();
    return kept ? kept : shape;
}
std::shared_ptr<const Shape> MakeOrCrate(const std::string& name, bool whole) {
    std::shared_ptr<const Shape> made;
    Guarded("making the shape " + name, [&] { made = Make(name, whole); });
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
    if (fresh) promise.set_value(MakeOrCrate(name, false));
    return shape.get();
}

std::shared_ptr<const Shape> Shape::Borrow(const std::string& name) { return MakeOrCrate(name, true); }

void Shape::Prepare(const std::string& name) {
    Shelf& shelf = TheShelf();
    std::lock_guard lock(shelf.Lock);
    if (shelf.Shapes.count(workshop::Path("shapes", name))) return;
    workshop::Later([name] { Get(name); });
}

bool Shape::Exists(const std::string& name) { return workshop::Read("shapes", name).has_value(); }

}  // namespace engine
