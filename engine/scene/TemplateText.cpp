#include "engine/scene/TemplateText.h"

#include "engine/animation/Figure.h"
#include "engine/core/JsonReader.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Guard.h"
#include "engine/scene/References.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Trees.h"
#include "engine/shapes/Shape.h"

#include <algorithm>

namespace engine {
namespace {

using Node = TemplateText::Node;

// What is of another kind than expected reads as nothing.
std::string_view TextOf(const Node& node) {
    return node.IsString() ? std::string_view(node.GetString(), node.GetStringLength()) : std::string_view();
}
const Node* Member(const Node& node, const char* name) {
    if (!node.IsObject()) return nullptr;
    const auto member = node.FindMember(name);
    return member == node.MemberEnd() ? nullptr : &member->value;
}
std::string TextOf(const Node& node, const char* name) {
    const Node* member = Member(node, name);
    return member ? std::string(TextOf(*member)) : "";
}
template <class Call>
void Each(const Node& list, Call call) {
    if (list.IsArray())
        for (const Node& entry : list.GetArray()) call(entry);
}

class FieldReader final : public JsonReader {
public:
    FieldReader(const Node& node, SceneObject& from) : JsonReader(node), _node(node), _from(from) {}

    // Those of the text that nobody asked for: misspelt, as a rule.
    template <class Call>
    void EachUnread(Call call) const {
        for (const auto& [name, value] : _node.GetObject())
            if (std::find(_asked.begin(), _asked.end(), TextOf(name)) == _asked.end()) call(TextOf(name));
    }

private:
    bool Enter(std::string_view name) override {
        if (&Here() == &_node) _asked.emplace_back(name);
        return JsonReader::Enter(name);
    }
    void Refer(Reference& reference) override {
        static_cast<SceneReference&>(reference).Read(std::string(TextOf(Here())), _from);
    }
    const Node& _node;
    std::vector<std::string> _asked;
    SceneObject& _from;
};

// Takes the place of "$Caption" by what the user of the template gives for it; without that the field is left out. What
// stands under "each" is made for every name that the user lists, either as "with" itself or as its "names".
class Filler {
public:
    Filler(rapidjson::Document& to) : _memory(to.GetAllocator()) {}

    Node Fill(const Node& node, const Node* with) {
        if (node.IsString() && TextOf(node).starts_with('$')) {
            const Node* given = with ? Member(*with, node.GetString() + 1) : nullptr;
            return given ? Node(*given, _memory) : Node();
        }
        if (node.IsArray()) {
            Node list(rapidjson::kArrayType);
            for (const Node& each : node.GetArray()) list.PushBack(Fill(each, with), _memory);
            return list;
        }
        if (!node.IsObject()) return Node(node, _memory);
        Node filled(rapidjson::kObjectType);
        for (const auto& [name, value] : node.GetObject()) {
            Node member = TextOf(name) == "each" ? FillEach(value, with) : Fill(value, with);
            if (!member.IsNull() || value.IsNull()) filled.AddMember(Node(name, _memory), member, _memory);
        }
        return filled;
    }

private:
    Node FillEach(const Node& pattern, const Node* with) {
        Node made(rapidjson::kArrayType);
        if (!with) return made;
        const Node* names = with->IsArray() ? with : Member(*with, "names");
        if (names)
            Each(*names, [&](const Node& entry) {
                Node own(rapidjson::kObjectType);
                if (entry.IsObject())
                    own.CopyFrom(entry, _memory);
                else
                    own.AddMember("name", Node(entry, _memory), _memory);
                Node child = Fill(pattern, &own);
                if (const Node* name = Member(own, "name"); name && child.IsObject() && !Member(child, "name"))
                    child.AddMember("name", Node(*name, _memory), _memory);
                made.PushBack(child, _memory);
            });
        return made;
    }
    rapidjson::Document::AllocatorType& _memory;
};

}  // namespace

void TemplateText::Fault(const std::string& what) const { LogWarning(_name + ": " + what); }

// All shapes of a text are built side by side, while its objects are made.
static void PrepareShapes(const Node& node) {
    if (node.IsArray())
        for (const Node& item : node.GetArray()) PrepareShapes(item);
    if (!node.IsObject()) return;
    if (const std::string shape = TextOf(node, "shape"); !shape.empty() && shape[0] != '$') Shape::Prepare(shape);
    for (const auto& [name, member] : node.GetObject()) PrepareShapes(member);
}

const Node* TemplateText::Load(const std::string& path) {
    const auto text = _world.Get<Resources>().Read(path + ".json");
    if (!text) return nullptr;
    rapidjson::Document& document = _documents.emplace_back();
    if (!JsonReader::Parse(*text, document) || !document.IsObject()) {
        LogWarning("content/" + path + ".json is broken in " + LineOf(*text, document.GetErrorOffset()));
        return nullptr;
    }
    PrepareShapes(document);
    return &document;
}

const Node& TemplateText::Filled(const Node& node, const Node* with) {
    rapidjson::Document& document = _documents.emplace_back();
    Node filled = Filler(document).Fill(node, with);
    static_cast<Node&>(document).Swap(filled);
    return document;
}

const Node& TemplateText::Plain() {
    static const Node plain(rapidjson::kObjectType);
    return plain;
}

SceneObject* TemplateText::Build(std::string name, const Node& node, SceneObject* parent) {
    SceneObject* object = nullptr;
    const std::string use = TextOf(node, "use");
    const Node* with = Member(node, "with");
    if (!use.empty() && !with) {
        if (const auto base = _world.Get<Resources>().Get<Template>(use)) {
            object = &Trees::Copy(base->Object(), _scene, parent);
            object->SetName(std::move(name));
        }
    } else if (!use.empty() && !_endless) {
        _endless = ++_uses > 50;
        if (_endless)
            Fault("\"" + use + "\" uses itself");
        else if (const Node* base = Load("templates/" + use))
            object = Build(name, Filled(*base, with), parent);
        else
            Fault("there is no template called \"" + use + "\"");
        --_uses;
    }
    if (!object) object = &Trees::Make(_scene, _world, parent, std::move(name));
    Apply(*object, node);
    return object;
}

void TemplateText::Apply(SceneObject& object, const Node& node) {
    if (!node.IsObject()) return Fault("an object is written as { ... }: " + object.Path());
    if (Member(node, "rect") && !object.GetRectangle()) object.Add("engine::Rectangle");
    FieldReader place(node, object);
    object.GetTransform().GetType().describe(object.GetTransform(), place);
    if (const Node* scale = Member(node, "scale"); scale && scale->IsNumber())  // for all three axes
        object.GetTransform().SetLocalScale(Vector3::One() * scale->GetFloat());
    if (const std::string shape = TextOf(node, "shape"); !shape.empty()) Shape::Get(shape)->PutOn(object);
    if (const std::string figure = TextOf(node, "figure"); !figure.empty()) object.GetOrAdd<Figure>().SetKind(figure);

    for (const auto& [key, value] : node.GetObject()) {
        const std::string_view name = TextOf(key);
        if (name == "name")
            object.SetName(std::string(TextOf(value)));
        else if (name == "tag")
            object.SetTag(std::string(TextOf(value)));
        else if (name == "layer")
            value.IsInt() ? object.SetLayer(value.GetInt()) : object.SetLayer(TextOf(value));
        else if (name == "active")
            object.SetActive(!value.IsFalse());
        else if (name == "components")
            AddComponents(object, value);
        else if (name == "children" || name == "each")
            AddChildren(object, value);
        else if (name == "bones")
            AddToBones(object, value);
        else if (name != "use" && name != "with" && name != "at" && name != "turn" && name != "scale" &&
                 name != "rect" && name != "shape" && name != "figure")
            Fault("an object has no \"" + std::string(name) + "\": " + object.Path());
    }
}

// The first entry of a type means the first such component that the object has already, and so on.
void TemplateText::AddComponents(SceneObject& object, const Node& list) {
    std::vector<Component*> own = object.Components();
    Each(list, [&](const Node& node) {
        const ComponentType* type = FindComponentType(node.IsString() ? TextOf(node) : TextOf(node, "type"));
        if (!type || !type->make) return Fault("an unknown component on " + object.Path());
        const auto meant =
            std::find_if(own.begin(), own.end(), [&](Component* each) { return each && &each->GetType() == type; });
        Component* component = meant == own.end() ? object.Add(type->Name()) : std::exchange(*meant, nullptr);
        if (node.IsObject()) _unread.push_back({component, &node});
    });
}

// So do children of a name; null leaves one out that the template used has.
void TemplateText::AddChildren(SceneObject& object, const Node& children) {
    std::vector<SceneObject*> own = object.Children();
    for (const auto& [name, node] : Named(children)) {
        const auto meant =
            std::find_if(own.begin(), own.end(), [&](SceneObject* each) { return each && each->Name() == name; });
        SceneObject* child = meant == own.end() ? nullptr : std::exchange(*meant, nullptr);
        if (node->IsNull())
            child ? child->DestroyNow() : Fault("no \"" + name + "\" to leave out of " + object.Path());
        else if (child)
            Apply(*child, *node);
        else
            Build(name, *node, &object);
    }
}

void TemplateText::AddToBones(SceneObject& object, const Node& bones) {
    const Figure* figure = object.Get<Figure>();
    for (const auto& [name, node] : Named(bones))
        if (SceneObject* bone = figure ? figure->Bone(name) : nullptr)
            Apply(*bone, *node);
        else
            Fault("no bone \"" + name + "\" in " + object.Path());
}

std::vector<std::pair<std::string, const Node*>> TemplateText::Named(const Node& objects) {
    std::vector<std::pair<std::string, const Node*>> named;
    Each(objects, [&](const Node& object) { named.emplace_back(TextOf(object, "name"), &object); });
    if (objects.IsObject())
        for (const auto& [name, object] : objects.GetObject()) named.emplace_back(TextOf(name), &object);
    return named;
}

void TemplateText::ReadFields() {
    for (const auto& [read, node] : _unread) {
        Component* component = read.Get();
        if (!component) continue;
        if (const Node* enabled = Member(*node, "enabled")) component->SetEnabled(!enabled->IsFalse());
        FieldReader reader(*node, component->Object());
        const ComponentType& type = component->GetType();
        Guarded(*component, "Describe", [&] { type.describe(*component, reader); });
        reader.EachUnread([&](std::string_view field) {
            if (field != "type" && field != "enabled")
                Fault(type.Name() + " has no field \"" + std::string(field) + "\": " + component->Object().Path());
        });
    }
    _unread.clear();
}

}  // namespace engine
