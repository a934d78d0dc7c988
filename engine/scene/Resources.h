#pragma once
// All content by name: Get<Sprite>("Icons/Rope"). A type joins with one line in its .cpp, which tells how one is made:
//
//     RESOURCE(engine::Sprite, [](engine::Resources& resources, const std::string& name) ->
//     std::shared_ptr<engine::Sprite> {
//         ...                     // none when there is nothing of that name: it is logged, once
//     })

#include "engine/scene/World.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <typeindex>

namespace engine {

class Resources final : public System {
public:
    explicit Resources(World& world) : System(world) {}

    // Kept until released. A missing one is none, with a log line, never an exception.
    template <class T>
    std::shared_ptr<T> Get(const std::string& name) {
        return std::static_pointer_cast<T>(Find(typeid(T), name));
    }
    // Forgets one, or with "Folder/" all of a folder. Who holds it keeps it.
    template <class T>
    void Release(const std::string& name) {
        Forget(typeid(T), name);
    }

    const std::string& Folder() const { return _folder; }  // of the content
    void SetFolder(std::string folder) { _folder = std::move(folder); }
    // A file below the content's folder: false when there is none.
    bool Read(const std::string& path, std::string& text) const;

    using Loader = std::function<std::shared_ptr<void>(Resources&, const std::string& name)>;
    static bool Register(std::type_index type, Loader loader);

private:
    std::shared_ptr<void> Find(std::type_index type, const std::string& name);
    void Forget(std::type_index type, const std::string& name);

    std::string _folder = "content";
    std::map<std::pair<std::type_index, std::string>, std::shared_ptr<void>> _kept;
};

template <class T>
struct ResourceLine {
    static const bool read;
};

}  // namespace engine

#define RESOURCE(Type, ...) \
    template <>             \
    const bool engine::ResourceLine<Type>::read = engine::Resources::Register(typeid(Type), __VA_ARGS__);
