#pragma once
// Tables are what people write: content/tables/NAME.json, read once in a run and bound by an installer like any
// service.
//
//     struct KettleTable final : framework::DownloadableScriptableObject { std::vector<KettleRow> Rows; FIELDS(Rows) };
//     TABLE(craft::KettleTable, "Kettle")                  in the .cpp, outside any namespace
//
// A table with a method Inject gets there what it needs, like a component, once it is read.

#include "engine/container/Service.h"
#include "engine/scene/Resources.h"

#include <memory>
#include <string>

namespace framework {

// A table that a spreadsheet can fill.
class DownloadableScriptableObject : public engine::Trackable {
public:
    virtual ~DownloadableScriptableObject() = default;
    virtual void Clear() {}
};

template <class T, engine::Literal Name>
const engine::Service& TableOf() {
    static const engine::Service service{engine::InterfacesOf<T>(),
                                         [](engine::Container& container) -> void* {
                                             auto table = std::make_unique<T>();
                                             container.Resolve<engine::Resources>().ReadRecord(
                                                 "tables/" + std::string(Name.value), *table);
                                             if constexpr (requires { &T::Inject; })
                                                 engine::CallFilled(container, *table, &T::Inject);
                                             return table.release();
                                         },
                                         [](void* table) { delete static_cast<T*>(table); }};
    return service;
}

}  // namespace framework

#define TABLE(T, name)                        \
    template <>                               \
    const bool engine::ServiceLine<T>::read = \
        engine::Service::Register(engine::IdOf<T>(), &framework::TableOf<T, name>);
