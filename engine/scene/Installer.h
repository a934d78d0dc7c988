#pragma once
// Names what a container makes. An installer is a component, so that texts can set its fields: a scene lists its own
// under "installers", the project in content/project.json. They run in that order, before anything in the scene is
// awake.
//
//     void KettleInstaller::InstallBindings() {
//         Declare<KettleBoiled>();
//         Bind<KettleService>();
//     }

#include "engine/container/Container.h"
#include "engine/scene/ComponentType.h"

#include <map>
#include <string>
#include <vector>

namespace engine {

class Installer : public Component {
public:
    virtual void InstallBindings() = 0;

    Container& GetContainer() const { return *_container; }

protected:
    template <class T>
    Container::Binder Bind() {
        return _container->Bind<T>();
    }
    template <class T>
    Container::Binder Bind(T& object) {
        return _container->Bind(object);
    }
    template <class... S>
    void Declare() {
        _container->Declare<S...>();
    }

    // Components, by name alone too. All are single, and looked for or made on first use.
    template <class T>
    Container::Binder BindInScene() {  // one that stands there, inactive ones too
        return From<T>([this](TypeId type) { return FindInScene(type); });
    }
    template <class T>
    Container::Binder BindNew() {  // on a new object
        return From<T>([this](TypeId type) { return MakeNew(type); });
    }
    template <class T>
    Container::Binder BindCopy(const std::string& name) {  // of a template
        return From<T>([this, name](TypeId type) { return MakeCopy(type, name); });
    }

    template <class T>
    Container::Binder BindTemplate(const std::string& name) {  // itself, for those who copy it: never awake
        return From<T>([this, name](TypeId type) { return MakeTemplate(type, name); });
    }

    static bool IsWritten(TypeId component);  // what isn't yet is bound by name, like a service

private:
    template <class T, class F>
    Container::Binder From(F find) {
        if (!IsWritten(IdOf<T>())) return Bind<T>();
        // Services outlive the scene's objects; what none of them asked for by then can't be had any more.
        return _container
            ->BindFrom<T>([find, self = Ref<const Installer>(this)](const Request&) {
                return self ? static_cast<T*>(find(IdOf<T>())) : nullptr;
            })
            .Single();
    }
    void* FindInScene(TypeId type) const;
    void* MakeNew(TypeId type) const;
    void* MakeCopy(TypeId type, const std::string& name) const;
    void* MakeTemplate(TypeId type, const std::string& name) const;

    friend class Scenes;
    Container* _container = nullptr;
};

// Those that join a scene by a line of their own come after those that its text lists, in the order of their names.
const std::map<std::string, std::vector<const ComponentType*>>& JoiningInstallers();  // by scene
bool Join(const std::string& scene, const ComponentType& installer);
template <class T>
struct JoinLine {
    static const bool read;
};

}  // namespace engine

#define INSTALLER(...) COMPONENT(__VA_ARGS__)
// The same, and it joins that scene: no list names it.
#define INSTALLER_OF(scene, ...) \
    COMPONENT(__VA_ARGS__)       \
    template <>                  \
    const bool engine::JoinLine<__VA_ARGS__>::read = engine::Join(scene, engine::ComponentTypeOf<__VA_ARGS__>());
