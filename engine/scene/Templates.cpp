#include "engine/scene/Templates.h"

#include "engine/core/Log.h"
#include "engine/scene/References.h"
#include "engine/scene/TemplateText.h"
#include "engine/scene/Trees.h"

namespace engine {
namespace {

// A template may refer to itself.
struct InWork : System {
    using System::System;
    std::vector<std::pair<std::string, SceneObject*>> templates;
};

std::shared_ptr<Template> Load(Resources& resources, const std::string& name) {
    World& world = resources.GetWorld();
    TemplateText text(world, Trees::Asleep(world), "templates/" + name);
    const auto* node = text.Load("templates/" + name);
    if (!node) return nullptr;
    SceneObject* top = text.Build(name.substr(name.rfind('/') + 1), text.Filled(*node, nullptr), nullptr);
    auto& inWork = world.Get<InWork>().templates;
    inWork.emplace_back(name, top);
    text.ReadFields();
    inWork.pop_back();
    return std::make_shared<Template>(*top);
}

}  // namespace

Template::~Template() {
    if (_object) _object->DestroyNow();
}

SceneObject* ObjectAt(const std::string& path, SceneObject& from) {
    SceneObject* found = nullptr;
    if (path.starts_with("template:")) {
        const std::string name = path.substr(9);
        for (auto& [each, top] : from.GetWorld().Get<InWork>().templates)
            if (each == name) return top;
        const auto made = from.GetWorld().Get<Resources>().Get<Template>(name);
        if (!made) return nullptr;
        Trees::Keep(from, made);
        return &made->Object();
    }
    if (path.starts_with('/')) {
        const std::string name = path.substr(1, path.find('/', 1) - 1);
        for (SceneObject* top : from.GetScene()->Roots())
            if (top->Name() == name && !found)
                found = name.size() + 1 == path.size() ? top : top->Child(path.substr(name.size() + 2));
    } else {
        found = from.Child(path);
    }
    if (!found) LogWarning(from.Path() + " refers to \"" + path + "\", which isn't there");
    return found;
}

void ComplainOfMissing(const std::type_info& type, const SceneObject& on) {
    LogWarning("there is no " + Readable(type.name()) + " on " + on.Path());
}

}  // namespace engine

RESOURCE(engine::Template, engine::Load)
