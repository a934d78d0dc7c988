#include "engine/scene/Installer.h"

#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Trees.h"

#include <algorithm>

namespace engine {
namespace {

void* FindBelow(SceneObject& object, TypeId type) {
    for (Component* component : object.Components())
        if (void* found = component->GetType().As(*component, type)) return found;
    for (SceneObject* child : object.Children())
        if (void* found = FindBelow(*child, type)) return found;
    return nullptr;
}

auto& Joining() {
    static std::map<std::string, std::vector<const ComponentType*>> all;
    return all;
}

}  // namespace

const std::map<std::string, std::vector<const ComponentType*>>& JoiningInstallers() { return Joining(); }
bool Join(const std::string& scene, const ComponentType& installer) {
    auto& all = Joining()[scene];
    all.insert(std::ranges::lower_bound(all, installer.Name(), {}, &ComponentType::Name), &installer);
    return true;
}

bool Installer::IsWritten(TypeId component) { return FindComponentType(component) != nullptr; }

void* Installer::FindInScene(TypeId type) const {
    for (SceneObject* top : Object().GetScene()->Roots())
        if (void* found = FindBelow(*top, type)) return found;
    return nullptr;
}

// What a container makes lives as long as its installer: the project's outlives all scenes.
void* Installer::MakeNew(TypeId type) const {
    const ComponentType* made = FindComponentType(type);
    if (!made) return nullptr;
    SceneObject& object = Trees::Make(*Object().GetScene(), GetWorld(), nullptr, made->Name());
    Component& component = *object.Add(made->Name());
    Trees::Inject(object, *_container);
    Trees::Wake(object);
    return made->As(component, type);
}

void* Installer::MakeCopy(TypeId type, const std::string& name) const {
    const auto original = GetWorld().Get<Resources>().Get<Template>(name);
    if (!original) return nullptr;
    SceneObject& copy = Trees::Copy(original->Object(), *Object().GetScene(), nullptr);
    Trees::Inject(copy, *_container);
    Trees::Wake(copy);
    return FindBelow(copy, type);
}

// One of the container's own, since the next scene's has other services to fill it with.
void* Installer::MakeTemplate(TypeId type, const std::string& name) const {
    const auto original = GetWorld().Get<Resources>().Get<Template>(name);
    if (!original) return nullptr;
    const auto own = std::make_shared<Template>(Trees::Copy(original->Object(), Trees::Asleep(GetWorld()), nullptr));
    Trees::Keep(Object(), own);
    Trees::Inject(own->Object(), *_container);
    return FindBelow(own->Object(), type);
}

}  // namespace engine
