/*
 * Turns a clip's text into tracks and plays them on live objects. Clip::Read splits the track
 * names and settles the clip's length, then BoundClip looks up the target of each track once, and
 * Show samples the tracks at a time and hands the numbers to BoundField::Write. Values travel as a
 * Vector4 with a count of how many numbers the keys hold. Fields without a setter of their own go
 * through the component's own description, with OneField picking out the one that is wanted.
 */
#include "engine/animation/Tracks.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>

namespace engine {
namespace {

// Lets a loop or a counter reach the parts of a vector by number, 0 for x up to 3 for w.
constexpr float Vector4::*axes[] = {&Vector4::x, &Vector4::y, &Vector4::z, &Vector4::w};

// Passes one field's numbers in or out, and every other one by.
class OneField final : public Fields {
public:
    // `reading` is seen from the description's side: true takes numbers out of `value` and puts
    // them into the component, false fills `value` from it.
    OneField(std::string_view name, Vector4& value, int size, bool reading)
        : _name(name), _value(value), _size(size), _reading(reading) {}
    bool Found() const { return _found; }

private:
    bool Reading() const override { return _reading; }
    // Only the outermost level is matched by name, and only the first match is let in. Below it
    // every name passes, so the parts of a nested record all reach Pass in the order they are
    // described.
    bool Enter(std::string_view name) override {
        if (_depth == 0 && (name != _name || _found)) return false;
        _found = true;
        ++_depth;
        return true;
    }
    bool Enter(std::size_t) override { return ++_depth; }
    void Leave() override { --_depth; }
    bool BeginRecord() override { return true; }
    void EndRecord() override {}
    // A list is given as many entries as the keys have numbers.
    bool BeginList(std::size_t& size) override {
        size = static_cast<std::size_t>(_size);
        return true;
    }
    void EndList() override {}

    template <class T>
    void Pass(T& value) {
        // Numbers past the fourth are left as they are, since a Vector4 has no room for them.
        if (_next >= 4) return;
        float& number = _value.*axes[_next];
        // A lone number stands for all parts of a vector.
        if (_reading)
            value = static_cast<T>(_size == 1 ? _value.x : number);
        else
            number = static_cast<float>(value);
        ++_next;
    }
    void Bool(bool& value) override {
        if (_reading)
            value = _value.x > 0.5f;
        else
            _value.x = value;
    }
    void Integer(std::int64_t& value) override { Pass(value); }
    void Unsigned(std::uint64_t& value) override { Pass(value); }
    void Real(float& value) override { Pass(value); }
    void Real(double& value) override { Pass(value); }
    // A text field counts as found, but keeps its text.
    void String(std::string&) override {}
    void Enum(std::int64_t& value, const EnumNames&) override { Pass(value); }
    bool Present(bool present) override { return _reading || present; }

    std::string_view _name;
    Vector4& _value;
    int _size, _next = 0, _depth = 0;
    bool _reading, _found = false;
};

// Writing to the component means that its description reads, so `writing` goes in as OneField's
// `reading`. The result tells whether the component describes such a field at all.
bool PassField(Component& component, std::string_view name, Vector4& value, int size, bool writing) {
    OneField field(name, value, size, writing);
    component.GetType().describe(component, field);
    return field.Found();
}

}  // namespace

std::shared_ptr<const Clip> Clip::Read(const std::string& name, const Recipe& text, Motions* motions) {
    auto clip = std::make_shared<Clip>();
    clip->Name = name;
    const std::string motion = text["motion"].String(name);
    if (motions) clip->Bones = motions->Find(motion);
    if (clip->Bones) clip->Seconds = clip->Bones->Seconds, clip->Loops = clip->Bones->Loops;
    for (auto& [path, unread] : text["tracks"].Members()) {
        const Recipe& keys = text["tracks"][path];
        // "Main/Icon:Alpha" gives the path "Main/Icon" and the field "Alpha". Without a colon the
        // path stays empty, which means the animated object itself.
        const std::size_t colon = path.rfind(':');
        const std::size_t from = colon == path.npos ? 0 : colon + 1;
        const std::string field = path.substr(from);
        clip->Tracks.push_back(
            {path.substr(0, colon == path.npos ? 0 : colon), field, KeyedValue(keys), field == "Active"});
    }
    // Without bones the clip lasts until its latest key. With neither bones nor tracks the default
    // length stands.
    if (!clip->Bones && !clip->Tracks.empty()) {
        clip->Seconds = 0;
        for (const FieldTrack& track : clip->Tracks) clip->Seconds = std::max(clip->Seconds, track.Values.End());
    }
    // A length in the text wins over both the motion's and the keys'. The lower bound keeps it
    // above zero.
    clip->Seconds = std::max(text["seconds"].Float(clip->Seconds), 1e-3f);
    clip->Loops = text["loop"].Bool(clip->Loops);
    // Repeat needs the final length, so this must come after `Seconds` is settled.
    if (clip->Loops)
        for (FieldTrack& track : clip->Tracks) track.Values.Repeat(clip->Seconds);
    if (text["events"] || !clip->Bones) {
        clip->Events = ReadEvents(text["events"]);
    } else {
        clip->Events = clip->Bones->Events;  // at the same moments, also of a slower clip
        // An event at 0.5 s of a 2 s motion comes at 1 s when the clip lasts 4 s.
        for (MotionEvent& event : clip->Events) event.At *= clip->Seconds / clip->Bones->Seconds;
    }
    return clip;
}

// Wraps a bare motion, which must not be null, as a clip without field tracks.
std::shared_ptr<const Clip> Clip::Of(const std::string& name, std::shared_ptr<const Motion> motion) {
    return std::make_shared<Clip>(Clip{name, motion->Seconds, motion->Loops, motion->Events, {}, motion});
}

// Leaves the field unbound when the path leads nowhere or nothing there has such a field.
// `_object` is set last and only on success, so the bool operator tells which it was.
BoundField::BoundField(SceneObject& root, const FieldTrack& track) : _field(track.Field) {
    SceneObject* object = track.Path.empty() ? &root : root.Child(track.Path);
    if (!object) return;
    static constexpr std::pair<std::string_view, Kind> own[] = {
        {"Active", Kind::Active}, {"At", Kind::At}, {"Turn", Kind::Turn}, {"Scale", Kind::Scale}};
    for (auto& [name, kind] : own)
        if (_field == name) _kind = kind;
    // The first hit wins, and a missing component leaves the kind open. So "Alpha" prefers a Group
    // to a Graphic, and "Size" on an object without a rectangle goes on to the search through its
    // components.
    auto set = [&](Kind kind, Component* component) {
        if (_kind == Kind::None && component) _kind = kind, _component = component;
    };
    if (_field == "Size") set(Kind::Size, object->GetRectangle());
    if (_field == "Alpha") set(Kind::GroupAlpha, object->Get<Group>()), set(Kind::Alpha, object->Get<Graphic>());
    if (_field == "Color") set(Kind::Color, object->Get<Graphic>());
    if (_field == "Fill") set(Kind::Fill, object->Get<Image>());
    if (_kind == Kind::None) {
        Vector4 value;
        for (Component* component : object->Components())
            if (!component->Dying() && PassField(*component, _field, value, 1, false)) {
                set(Kind::Other, component);
                break;
            }
    }
    if (_kind != Kind::None) _object = object;
}

void BoundField::Write(Vector4 value, int size) {
    SceneObject* object = _object.Get();
    if (!object || object->Dying()) return;
    // A lone number fills all three parts, so a "Scale" of 2 scales evenly.
    const Vector3 vector = size == 1 ? Vector3::One() * value.x : Vector3{value.x, value.y, value.z};
    Transform& place = object->GetTransform();
    // Kinds that belong to the object itself return from this switch. The others need their
    // component, which may have gone while the object lives on.
    switch (_kind) {
        case Kind::Active:
            return object->SetActive(value.x > 0.5f);
        case Kind::At:
            if (Rectangle* rectangle = object->GetRectangle())
                return rectangle->SetAnchoredPosition({value.x, value.y});
            return place.SetLocalPosition(vector);
        case Kind::Turn:  // a lone number turns in the interface's plane, else about up
            if (size > 1) return place.SetLocalEulerAngles(vector);
            return place.SetLocalEulerAngles(object->GetRectangle() ? Vector3{0, 0, value.x} : Vector3{0, value.x, 0});
        case Kind::Scale:
            return place.SetLocalScale(vector);
        default:
            break;
    }
    Component* component = _component.Get();
    if (!component) return;
    switch (_kind) {
        case Kind::Size:
            return static_cast<Rectangle*>(component)->SetSize(size == 1 ? Vector2{value.x, value.x} : vector.xy());
        case Kind::GroupAlpha:
            return static_cast<Group*>(component)->SetAlpha(value.x);
        case Kind::Alpha:
            return static_cast<Graphic*>(component)->SetAlpha(value.x);
        case Kind::Color:
            // Colors keyed with three numbers are opaque.
            return static_cast<Graphic*>(component)->SetColor({value.x, value.y, value.z, size > 3 ? value.w : 1});
        case Kind::Fill:
            return static_cast<Image*>(component)->SetFillAmount(value.x);
        default:
            PassField(*component, _field, value, size, true);
    }
}

// Gives zeros for what is unbound or gone, so callers needn't check first.
Vector4 BoundField::Read() const {
    SceneObject* object = _object.Get();
    Vector4 value;
    if (!object) return value;
    auto wide = [](Vector3 v) { return Vector4{v.x, v.y, v.z, 0}; };
    const Transform& place = object->GetTransform();
    switch (_kind) {
        case Kind::Active:
            return {object->Active() ? 1.f : 0.f, 0, 0, 0};
        case Kind::At: {
            if (const Rectangle* rectangle = object->GetRectangle())
                return {rectangle->AnchoredPosition().x, rectangle->AnchoredPosition().y, 0, 0};
            return wide(place.LocalPosition());
        }
        case Kind::Turn:
            return wide(place.LocalEulerAngles());
        case Kind::Scale:
            return wide(place.LocalScale());
        default:
            break;
    }
    Component* component = _component.Get();
    if (!component) return value;
    switch (_kind) {
        case Kind::Size: {
            const Vector2 size = static_cast<Rectangle*>(component)->Size();
            return {size.x, size.y, 0, 0};
        }
        case Kind::GroupAlpha:
            return {static_cast<Group*>(component)->Alpha(), 0, 0, 0};
        case Kind::Alpha:
            return {static_cast<Graphic*>(component)->Alpha(), 0, 0, 0};
        case Kind::Color: {
            const Color color = static_cast<Graphic*>(component)->Color();
            return {color.r, color.g, color.b, color.a};
        }
        case Kind::Fill:
            return {static_cast<Image*>(component)->FillAmount(), 0, 0, 0};
        default:
            PassField(*component, _field, value, 4, false);
            return value;
    }
}

BoundClip::BoundClip(SceneObject& root, std::shared_ptr<const Clip> clip, bool blends) : _clip(std::move(clip)) {
    for (const FieldTrack& track : _clip->Tracks) {
        _fields.emplace_back(root, track);
        // Unbound fields add their zeros too, which keeps `_olds` in step with `_fields` and the
        // clip's tracks, as Show uses one index for all three.
        if (blends) _olds.push_back(_fields.back().Read());
    }
}

void BoundClip::Show(float seconds, float share) {
    for (std::size_t i = 0; i < _fields.size(); ++i) {
        const FieldTrack& track = _clip->Tracks[i];
        Vector4 value = track.Steps ? track.Values.Last(seconds) : track.Values.At(seconds);
        // From an old 0.2 to a clip's 1, a share of 0.25 gives 0.2 + 0.8 * 0.25 = 0.4. Tracks that
        // step are written whole at any share, as there is nothing between on and off.
        if (share < 1 && !_olds.empty() && !track.Steps)
            for (float Vector4::*axis : axes) value.*axis = _olds[i].*axis + (value.*axis - _olds[i].*axis) * share;
        _fields[i].Write(value, track.Values.Size());
    }
}

}  // namespace engine
