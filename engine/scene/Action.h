#pragma once
#include "engine/scene/References.h"

#include <string>

namespace engine {

// A named operation that data asks for: a field of a template, written "Main/Door:Open", "Main/Door:OpenTo(45)", or
// "Open" for one of the component's own object.
class Action {
public:
    Action() = default;
    Action(SceneObject* on, const std::string& call);  // "Open", "OpenTo(45)"

    void Run() const;  // nothing when there is none, or its object is gone
    explicit operator bool() const { return bool(_on); }

private:
    class Field;
    friend void DescribeReference(Fields& fields, Action& action);
    Ref<SceneObject> _on;
    std::string _operation, _argument;
};

}  // namespace engine
