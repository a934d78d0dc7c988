#pragma once
// A body of named bones, grown from content/figures/KIND.json: Human, Arms, Wolf, Snake, Monster, Shark. Each bone is
// an object below the figure's own, so templates hang tools, colliders and fire points on it by path.

#include "engine/core/Maths.h"
#include "engine/scene/Transform.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Skeleton;
struct Pose;

class Figure : public Component {
public:
    const std::string& Kind() const { return _kind; }
    void SetKind(const std::string& kind);  // bones and parts are there when it returns

    SceneObject* Bone(std::string_view name) const;  // however deep; none, with a log line, when absent
    // Parts are what the bones wear, children of the figure's object: "Head", "Hat", "Gloves".
    SceneObject* Part(std::string_view name) const;
    void SetColor(std::string_view part, Color color);  // over the part's own colours

    void CopyPose(const Figure& other);  // by bone name
    void CopyLook(const Figure& other);  // by part name: what it wears, and its colours

    // "Kind", "Colors": [{ "Part": "Shirt", "Color": "rust" }], "Shown": ["Hat"], "Hidden": ["Vest"]
    void Describe(Fields& fields);

    // For what animates it.
    const Skeleton* Bones() const { return _skeleton.get(); }
    void Read(Pose& pose) const;
    void Show(const Pose& pose);

private:
    void Awake() override;
    struct Tint {
        std::string Part;
        engine::Color Color;
        FIELDS(Part, Color)
    };

    void Build();
    std::string _kind;
    std::vector<Tint> _colors;
    std::vector<std::string> _shown, _hidden;
    std::shared_ptr<const Skeleton> _skeleton;
    std::vector<Ref<Transform>> _bones;
    Quaternion _front;
    mutable std::vector<std::string> _missed;  // names without a bone or part, each logged once
};

}  // namespace engine
