#pragma once
// Fields that refer to something outside their record. Templates write an object or component as a path from the
// field's own object ("Main/Buttons/Fill", "." itself, ".." upwards, "/Raft" among the scene's top objects) or as
// "template:Kit/Row", and a resource by its name.

#include "engine/scene/Resources.h"
#include "engine/scene/SceneObject.h"

#include <memory>
#include <string>
#include <type_traits>

namespace engine {

// What such a field refers to: an object, one of its components, or a resource.
struct Referent {
    SceneObject* object = nullptr;
    Component* component = nullptr;
    std::shared_ptr<void> resource{};
    std::string text{};  // the operation of an Action
};

struct SceneReference : Reference {
    virtual Referent Get() const = 0;
    virtual void Set(const Referent& referent) = 0;
    // False, with a log line, when there is nothing of that kind.
    virtual bool Read(const std::string& text, SceneObject& from) = 0;
};

SceneObject* ObjectAt(const std::string& path, SceneObject& from);  // logs a missing one
void ComplainOfMissing(const std::type_info& type, const SceneObject& on);

template <class T>
class ObjectReference final : public SceneReference {
public:
    explicit ObjectReference(Ref<T>& field) : _field(field) {}

    Referent Get() const override {
        T* target = _field.Get();
        if constexpr (std::is_same_v<T, SceneObject>)
            return {.object = target};
        else
            return {.component = dynamic_cast<Component*>(target)};
    }
    void Set(const Referent& referent) override {
        if constexpr (std::is_same_v<T, SceneObject>)
            _field = referent.object;
        else
            _field = dynamic_cast<T*>(referent.component);
    }
    bool Read(const std::string& text, SceneObject& from) override {
        _field = nullptr;
        if (text.empty()) return true;
        SceneObject* object = ObjectAt(text, from);
        if (!object) return false;
        if constexpr (std::is_same_v<T, SceneObject>)
            _field = object;
        else if (!(_field = object->Get<T>()))
            ComplainOfMissing(typeid(T), *object);
        return bool(_field);
    }

private:
    Ref<T>& _field;
};

template <class T>
class ResourceReference final : public SceneReference {
public:
    explicit ResourceReference(std::shared_ptr<T>& field) : _field(field) {}

    Referent Get() const override { return {.resource = std::const_pointer_cast<std::remove_const_t<T>>(_field)}; }
    void Set(const Referent& referent) override { _field = std::static_pointer_cast<T>(referent.resource); }
    bool Read(const std::string& text, SceneObject& from) override {
        _field = text.empty() ? nullptr : from.GetWorld().Get<Resources>().Get<T>(text);
        return _field || text.empty();
    }

private:
    std::shared_ptr<T>& _field;
};

template <class T>
void DescribeReference(Fields& fields, Ref<T>& field) {
    ObjectReference<T> reference(field);
    fields.Refer(reference);
}
template <class T>
void DescribeReference(Fields& fields, std::shared_ptr<T>& field) {
    ResourceReference<T> reference(field);
    fields.Refer(reference);
}

}  // namespace engine
