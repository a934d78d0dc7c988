#pragma once
// All content by name: Get<Sprite>("Icons/Rope"). A type joins with one line in its .cpp, which tells how one is made:
//
//     RESOURCE(engine::Clip, [](engine::Resources& resources, const std::string& name) {
//         return std::make_shared<engine::Clip>(...);     // none when there is nothing of that name
//     })
//
// Records need no such line: Table<KettleTable>("Kettle") reads content/tables/Kettle.json.

#include "engine/core/Fields.h"
#include "engine/core/TypeId.h"
#include "engine/scene/World.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine {

class Resources final : public System {
public:
    explicit Resources(World& world);
    ~Resources() override;

    // Kept until released. A missing one is none, with a log line, never an exception. Case counts.
    template <class T>
    std::shared_ptr<T> Get(const std::string& name) {
        return std::static_pointer_cast<T>(Find(IdOf<T>(), name));
    }
    template <class T>
    bool Has(const std::string& name) {
        return Find(IdOf<T>(), name, false) != nullptr;
    }
    // One for all who ask, so what code changes in it stays changed until the program ends.
    template <class T>
    std::shared_ptr<T> Table(const std::string& name) {
        return std::static_pointer_cast<T>(
            Find(IdOf<T>(), name, true, [](Resources& resources, const std::string& name) {
                auto table = std::make_shared<T>();
                return resources.ReadRecord("tables/" + name, *table) ? table : nullptr;
            }));
    }
    // Forgets one, or with "Folder/" all of a folder. Who holds it keeps it.
    template <class T>
    void Release(const std::string& name) {
        Forget(IdOf<T>(), name);
    }

    const std::string& Folder() const { return _folder; }  // of the content
    void SetFolder(std::string folder) { _folder = std::move(folder); }
    std::vector<std::string> List(const std::string& path) const;  // what a folder of the content holds, sorted
    // A file of the content; none when it doesn't exist.
    std::unique_ptr<std::string> Read(const std::string& path) const;
    // "tables/Kettle" without its ending. False when there is none. What is broken or misspelt in it is logged.
    template <class T>
    bool ReadRecord(const std::string& path, T& record) const {
        return ReadRecord(
            path, [](Fields& fields, void* at) { fields.Value(*static_cast<T*>(at)); }, &record);
    }

    using Loader = std::function<std::shared_ptr<void>(Resources&, const std::string& name)>;
    static bool Register(TypeId type, const char* typeName, Loader loader);

private:
    std::shared_ptr<void> Find(TypeId type, const std::string& name, bool needed = true, const Loader& otherwise = {});
    void Forget(TypeId type, const std::string& name);
    bool ReadRecord(const std::string& path, void (*describe)(Fields&, void*), void* record) const;

    std::string _folder = "content";
    struct Kept {
        std::shared_ptr<void> resource;
        bool missed = false;  // logged already
    };
    std::map<std::pair<TypeId, std::string>, Kept> _kept;
};

template <class T>
struct ResourceLine {
    static const bool read;
};

}  // namespace engine

#define RESOURCE(Type, ...)                       \
    template <>                                   \
    const bool engine::ResourceLine<Type>::read = \
        engine::Resources::Register(engine::IdOf<Type>(), #Type, __VA_ARGS__);
