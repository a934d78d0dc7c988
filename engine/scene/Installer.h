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
#include "engine/scene/Component.h"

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
    Container::Binder Bind(T&& object) {
        return _container->Bind(std::forward<T>(object));
    }
    template <class T, class F>
    Container::Binder BindFrom(F method) {
        return _container->BindFrom<T>(std::move(method));
    }
    template <class... S>
    void Declare() {
        _container->Declare<S...>();
    }

private:
    friend class Scenes;
    Container* _container = nullptr;
};

}  // namespace engine

#define INSTALLER(...) COMPONENT(__VA_ARGS__)
