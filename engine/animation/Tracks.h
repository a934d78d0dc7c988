#pragma once
// What clips play: fields of an object's and its children's components over time, the motions of a figure's bones, and
// calls at certain moments.

#include "engine/animation/KeyedValue.h"
#include "engine/animation/Motion.h"
#include "engine/scene/SceneObject.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {

// "Main/Icon:Alpha": a path below the animated object and a field there. Active, At, Turn, Scale and the interface's
// Size, Alpha, Color and Fill are set directly; any other belongs to the first component that describes it.
struct FieldTrack {
    std::string Path, Field;
    KeyedValue Values;
    bool Steps = false;  // jumps at its keys
};

struct Clip {
    std::string Name;
    float Seconds = 0.5f;
    bool Loops = false;
    std::vector<MotionEvent> Events;  // by time
    std::vector<FieldTrack> Tracks;
    std::shared_ptr<const Motion> Bones;  // maybe none

    static std::shared_ptr<const Clip> Read(const std::string& name, const Recipe& text, Motions* motions);
    static std::shared_ptr<const Clip> Of(const std::string& name, std::shared_ptr<const Motion> motion);
};

// A field of a live object, found once. What is gone or was never there takes every value and does nothing.
class BoundField {
public:
    BoundField() = default;
    BoundField(SceneObject& root, const FieldTrack& track);

    void Write(Vector4 value, int size);
    Vector4 Read() const;
    explicit operator bool() const { return bool(_object); }

private:
    enum class Kind : char { None, Active, At, Turn, Scale, Size, GroupAlpha, Alpha, Color, Fill, Other };
    Kind _kind = Kind::None;
    Ref<SceneObject> _object;
    Ref<Component> _component;
    std::string _field;
};

// A clip's fields on a live object.
class BoundClip {
public:
    BoundClip() = default;
    BoundClip(SceneObject& root, std::shared_ptr<const Clip> clip, bool blends = false);
    const Clip* Of() const { return _clip.get(); }
    // `share` is how far it has come from the values found at first, if it blends.
    void Show(float seconds, float share = 1);

private:
    std::shared_ptr<const Clip> _clip;
    std::vector<BoundField> _fields;
    std::vector<Vector4> _olds;
};

}  // namespace engine
