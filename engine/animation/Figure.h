#pragma once
// A body of named bones, built from content/figures/NAME.json: human, arms, wolf, snake, monster, shark. Each bone is a
// scene object under the figure's, so templates hang tools, colliders and fire points on them by path.

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Figure : public Component {
public:
    const std::string& Kind() const { return _kind; }
    void SetKind(std::string name);  // the bones are there when it returns

    SceneObject* Bone(std::string_view name) const;  // by its own name, however deep; none when absent
    // Parts are what the bones wear: "Head", "Hat", "GloveL". Shown and hidden like any object.
    SceneObject* Part(std::string_view name) const;
    void SetColor(std::string_view part, Color color);

    void CopyPose(const Figure& other);  // by bone name

    void Describe(Fields& fields);  // "Kind", "Colors", "Hidden"

private:
    std::string _kind;
};

}  // namespace engine
