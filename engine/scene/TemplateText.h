#pragma once
// Makes objects from the text of a template or scene. Fields are read once all objects stand, so that they may refer to
// any.

#include "engine/scene/Scenes.h"

#include <rapidjson/document.h>

#include <deque>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class TemplateText {
public:
    using Node = rapidjson::Value;
    TemplateText(World& world, Scene& scene, std::string name) : _world(world), _scene(scene), _name(std::move(name)) {}

    const Node* Load(const std::string& path);  // none when there is no such text; a broken one is logged
    // The text of a template with what its user gives for it.
    const Node& Filled(const Node& node, const Node* with);

    // Objects in the order of the text: { "Raft": { ... } } or [{ "name": "Raft", ... }].
    static std::vector<std::pair<std::string, const Node*>> Named(const Node& objects);
    static const Node& Plain();  // an object of which nothing is told
    SceneObject* Build(std::string name, const Node& node, SceneObject* parent);
    void AddComponents(SceneObject& object, const Node& list);
    void ReadFields();

private:
    void Apply(SceneObject& object, const Node& node);
    void AddChildren(SceneObject& object, const Node& children);
    void AddToBones(SceneObject& object, const Node& bones);  // of the figure on it, by their own names
    void Fault(const std::string& what) const;

    struct Unread {
        Ref<Component> component;  // gone when a later text leaves its object out
        const Node* node;
    };
    World& _world;
    Scene& _scene;
    std::string _name;
    std::deque<rapidjson::Document> _documents;
    std::vector<Unread> _unread;
    int _uses = 0;          // templates filled in one another
    bool _endless = false;  // more than any text means: then no further ones
};

}  // namespace engine
