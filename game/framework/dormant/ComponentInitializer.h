#pragma once
// Fills the components of objects that are made at run time, a group of component classes at a time. A group has an
// initializer for each class; its constructor takes the services that the class needs.
//
//     class SensorInitializer final : public AComponentInitializer<Sensor> {
//         void InitInternal(Sensor& sensor) override;
//     };

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"

#include <string>
#include <vector>

namespace framework {

struct IComponentInitializer {
    virtual ~IComponentInitializer() = default;
    virtual bool SearchInChildren() const = 0;  // the component may sit on a descendant
    virtual void Init(engine::SceneObject& object) = 0;
};

template <class T>
class AComponentInitializer : public engine::Implements<IComponentInitializer> {
public:
    bool SearchInChildren() const override { return false; }
    void Init(engine::SceneObject& object) final {
        if (T* component = SearchInChildren() ? object.GetBelow<T>(engine::Inactive::Include) : object.Get<T>())
            InitInternal(*component);
    }

protected:
    virtual void InitInternal(T& component) = 0;
};

struct IComponentInitializerFacade {
    virtual ~IComponentInitializerFacade() = default;
    virtual void Init(engine::SceneObject& object) = 0;
    virtual void Init(const std::vector<engine::SceneObject*>& objects) = 0;
    virtual void Init(engine::Component& component) = 0;
    virtual void Init(const std::vector<engine::Component*>& components) = 0;
};

// Runs all initializers of a group, in binding order.
class AComponentInitializerFacade : public engine::Implements<IComponentInitializerFacade> {
public:
    void Init(engine::SceneObject& object) override {
        for (IComponentInitializer* initializer : _initializers) initializer->Init(object);
    }
    void Init(const std::vector<engine::SceneObject*>& objects) override {
        for (engine::SceneObject* object : objects) Init(*object);
    }
    void Init(engine::Component& component) override { Init(component.Object()); }
    void Init(const std::vector<engine::Component*>& components) override {
        for (engine::Component* component : components) Init(*component);
    }

protected:
    explicit AComponentInitializerFacade(std::vector<IComponentInitializer*> initializers)
        : _initializers(std::move(initializers)) {}

private:
    const std::vector<IComponentInitializer*> _initializers;
};

// Who binds a group's classes, by the group's name: a line COMPONENT_GROUP("Enemy", &InstallEnemies) beside them.
struct ComponentInitializerData {
    using Install = void (*)(engine::Container& container, const std::string& groupId);
    static bool Add(const char* groupId, Install install);
    static Install TryGetInstaller(const std::string& groupId);
};
struct ComponentInitializerInstaller {
    static void InstallComponentInitalizers(engine::Container& container, const std::string& groupId) {
        if (auto install = ComponentInitializerData::TryGetInstaller(groupId)) install(container, groupId);
    }
};

}  // namespace framework

#define COMPONENT_GROUP(groupId, install) \
    [[maybe_unused]] static const bool componentGroup = framework::ComponentInitializerData::Add(groupId, install);
