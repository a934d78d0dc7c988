/*
 * Gives a scene object the bones of a kind as nested objects, and the kind's skinned parts as
 * children that follow those bones. SetKind finds the skeleton and Build adds what is absent; the
 * meshes come from PartsOf, which makes them once for each kind and shares them between figures. A
 * mesh is read from the disk cache where it can be, otherwise grown and kept there, in four levels
 * of less and less detail. Read and Show carry poses between the bones and a Pose, and Describe
 * saves and restores kind, colours and what is worn.
 */
#include "engine/animation/Figure.h"

#include "engine/animation/Flesh.h"
#include "engine/animation/Motion.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/physics/Body.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/shapes/Simplified.h"
#include "engine/shapes/Workshop.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <future>
#include <map>
#include <mutex>

namespace engine {
namespace {

// Shared by the figures of a kind and constant once PartsOf returns; what differs between figures,
// such as colour or being hidden, lives on their own objects.
struct GrownPart {
    std::string Name;
    std::shared_ptr<Mesh> Skin;
    bool Hidden;
    // However the bones bend, it stays so near to this one.
    std::size_t Root = 0;
    // The farthest corner's distance from the root bone at rest, and a twentieth more.
    float Reach = 0;
};
using GrownParts = std::vector<GrownPart>;

// Grown meshes wait on disk for the next start.
template <class T>
void Pack(std::string& bytes, const std::vector<T>& list) {
    // The count goes first in 8 bytes, then the elements as they lie in memory: three indices of 4
    // bytes take 20. So T must be plain data without pointers.
    const std::uint64_t count = list.size();
    bytes.append(reinterpret_cast<const char*>(&count), sizeof count);
    bytes.append(reinterpret_cast<const char*>(list.data()), count * sizeof(T));
}
// Takes one list off the front of bytes, so lists must be unpacked in the order they were packed.
// False means that too little was left.
template <class T>
bool Unpack(std::string_view& bytes, std::vector<T>& list) {
    std::uint64_t count = 0;
    if (bytes.size() < sizeof count) return false;
    std::memcpy(&count, bytes.data(), sizeof count);
    bytes.remove_prefix(sizeof count);
    // Dividing here, rather than multiplying the count, keeps a damaged huge count from
    // overflowing and passing the test.
    if (count > bytes.size() / sizeof(T)) return false;
    list.resize(count);
    std::memcpy(static_cast<void*>(list.data()), bytes.data(), count * sizeof(T));
    bytes.remove_prefix(count * sizeof(T));
    return true;
}

// Metres by which corners may stray, for less and less that is seen; at first as many as nobody sees.
std::array<float, 4> Errors(const FleshPart& part) {
    // A cell of 0.02 gives 0.0016, 0.003 (0.005 before the clamp), 0.008 and 0.025.
    return {std::max(part.Cell * 0.08f, 0.0008f), std::clamp(part.Cell * 0.25f, 0.001f, 0.003f), 0.008f, 0.025f};
}

// Fails when nothing is kept, when a list is cut short and when bytes are left over. The mesh may
// then be half filled, so callers must replace it or throw it away.
bool ReadKept(std::uint64_t hash, MeshData& mesh) {
    const auto kept = workshop::Kept("figures", hash);
    std::string_view bytes = kept ? *kept : std::string_view();
    return Unpack(bytes, mesh.Vertices) && Unpack(bytes, mesh.Indices) && Unpack(bytes, mesh.Weights) &&
           Unpack(bytes, mesh.Rest) && bytes.empty();
}

// Each level from the one before, so that only the first is grown.
std::shared_ptr<Mesh> GrownOrKept(const FleshPart& part, const Skeleton& skeleton, std::uint64_t recipe,
                                  const std::string& name) {
    std::vector<std::shared_ptr<Mesh>> levels;
    for (const float error : Errors(part)) {
        // The error is in the name, so each level has its own entry; the recipe makes entries of
        // an older text go unused.
        const std::uint64_t hash = workshop::Hash(part.Name + "/" + ToText(error), recipe);
        MeshData mesh;
        if (!ReadKept(hash, mesh)) {
            // Only the first level pays for growing; the later ones thin out the triangles of the
            // level before.
            mesh = Simplified(levels.empty() ? Grow(part, skeleton) : levels.back()->Read(), error);
            std::string bytes;
            Pack(bytes, mesh.Vertices), Pack(bytes, mesh.Indices), Pack(bytes, mesh.Weights), Pack(bytes, mesh.Rest);
            workshop::Keep("figures", hash, bytes);
        }
        levels.push_back(std::make_shared<Mesh>(std::move(mesh), name));
        // The levels form a chain from fine to coarse, which the first one leads.
        if (levels.size() > 1) levels[levels.size() - 2]->SetSimpler(levels.back());
        // A mesh that did not get onto the disk is given no way to read its triangles again, for
        // that would mean growing it anew.
        if (!workshop::IsKept("figures", hash)) continue;
        // The part and the skeleton are held by reference and must outlive the mesh; that is why
        // PartsOf never frees its flesh. Name and recipe are copied.
        levels.back()->LeaveTriangles([&part, &skeleton, recipe, name, hash, level = levels.size() - 1] {
            if (MeshData again; ReadKept(hash, again)) return again;
            auto anew = GrownOrKept(part, skeleton, recipe, name);  // somebody has emptied the cache meanwhile
            // The new chain starts at the finest level, so level 2 is reached by two steps.
            for (std::size_t i = 0; i < level; ++i) anew = anew->Simpler();
            return anew->Read();
        });
    }
    return levels.front();
}

// Finds the bone to hang the bounds on. The shares of a corner add up to 255, so with 1000 corners
// a bone needs more than 153000 in all; if none has that much, bone 0 stays the root. The skeleton
// must have at least one bone.
void Measure(GrownPart& part, const Skeleton& skeleton) {
    const MeshData mesh = part.Skin->Read();
    std::vector<int> pulls(skeleton.Bones().size());
    for (const BoneWeights& weights : mesh.Weights)
        for (int i = 0; i < 4; ++i) pulls[weights.Bones[i]] += weights.Shares[i];
    const auto strongest = std::max_element(pulls.begin(), pulls.end());
    if (*strongest > 0.6f * 255 * static_cast<float>(mesh.Weights.size()))
        part.Root = static_cast<std::size_t>(strongest - pulls.begin());
    for (const Vertex& vertex : mesh.Vertices)
        part.Reach = std::max(part.Reach, 1.05f * Distance(vertex.Position, skeleton.Bones()[part.Root].At));
}

// Once for each kind, its parts side by side.
std::shared_ptr<const GrownParts> PartsOf(const std::string& kind, const Skeleton& skeleton) {
    static std::mutex mutex;
    // Content never changes in a run, and threads read it until its very end.
    static auto& known = *new std::map<std::string, std::shared_ptr<const GrownParts>>;
    // Held while the parts grow, so a second figure of the same kind waits for them instead of
    // growing its own. The threads started below must therefore not call PartsOf.
    const std::lock_guard lock(mutex);
    auto& parts = known[kind];
    if (parts) return parts;
    constexpr std::string_view growerVersion = "5";  // raised when the same text grows into something else
    // Any change to the kind's text, the palette or the version gives another recipe, and with it
    // other names in the cache.
    const std::uint64_t recipe = workshop::Hash(
        workshop::Read("figures", kind).value_or(""),
        workshop::Hash(workshop::Read("palette", "Palette").value_or(""), workshop::Hash(growerVersion)));
    const auto& flesh = *new std::vector<FleshPart>(ReadFlesh(skeleton));  // its triangles may be wanted to the end
    std::vector<std::future<std::shared_ptr<Mesh>>> grown;
    for (const FleshPart& part : flesh)
        grown.push_back(std::async(std::launch::async, [&part, &skeleton, recipe, &kind] {
            return GrownOrKept(part, skeleton, recipe, kind + "/" + part.Name);
        }));
    auto made = std::make_shared<GrownParts>();
    // Waits for the threads in the order of the text, so the parts keep that order whichever is
    // done first. The references to kind and skeleton hold because this function does not return
    // before them.
    for (std::size_t i = 0; i < flesh.size(); ++i) made->push_back({flesh[i].Name, grown[i].get(), flesh[i].Hidden});
    for (GrownPart& part : *made) Measure(part, skeleton);
    return parts = made;
}

// One material for the figures that have none of their own; SetColor tints through a property
// block, so it leaves this one as it is.
const std::shared_ptr<Material>& Skin() {
    static const auto& skin = *new std::shared_ptr<Material>(std::make_shared<Material>("Lit", "Figure"));
    return skin;
}

}  // namespace

// The same kind again does nothing, which keeps repeated calls cheap. An unknown kind is
// remembered and logged, and leaves the figure without bones.
void Figure::SetKind(const std::string& kind) {
    if (kind == _kind) return;
    _kind = kind;
    _skeleton = kind.empty() ? nullptr : Skeleton::Get(kind);
    if (!kind.empty() && !_skeleton) LogWarning(Object().Path() + ": no figure \"" + kind + "\"");
    Build();
}

// A copy has its bones and parts already, and a template may have written some to hang things on.
void Figure::Build() {
    _bones.clear();
    if (!_skeleton) return;
    _front = Quaternion::Euler(0, _skeleton->Front(), 0);
    for (const engine::Bone& bone : _skeleton->Bones()) {
        // Parents must stand before their children in the skeleton, as _bones is filled in that
        // order and looked up here.
        SceneObject& above = bone.Parent < 0 ? Object() : _bones[bone.Parent]->Object();
        SceneObject* object = above.Child(bone.Name);
        if (!object) object = &above.AddChild(bone.Name);
        Transform& place = object->GetTransform();
        // A bone still at zero and unturned counts as untouched and gets its rest pose; any other
        // keeps what a copy or template gave it.
        if (place.LocalPosition() == Vector3{} && place.LocalRotation() == Quaternion()) {
            const Quaternion front = bone.Parent < 0 ? _front : Quaternion();
            place.SetLocalPosition(front * bone.LocalAt);
            place.SetLocalRotation(front * bone.LocalTurn);
        }
        _bones.push_back(&place);
    }
    for (const GrownPart& part : *PartsOf(_kind, *_skeleton)) {
        SceneObject* object = Object().Child(part.Name);
        if (!object) {
            object = &Object().AddChild(part.Name);
            // Only a new object takes the part's default, so a copy keeps what it wears.
            object->SetActive(!part.Hidden);
        }
        auto& renderer = object->GetOrAdd<SkinnedRenderer>();
        renderer.SetMesh(part.Skin);
        renderer.SetBones(_bones);
        renderer.SetRootBone(_bones[part.Root].Get());
        // The box reaches as far as the part to each side of its root bone: a Reach of 0.4 gives
        // edges of 0.8.
        renderer.SetLocalBounds({{}, Vector3::One() * (2 * part.Reach)});
        if (renderer.Materials().empty()) renderer.SetMaterial(Skin());
    }
}

// A ragdoll's joints turn as far as the bones from one body to the next.
void Figure::Awake() {
    // Joints are set only where a bone carries one and some bone above it has a body.
    for (std::size_t i = 0; i < _bones.size(); ++i) {
        Joint* joint = _bones[i] ? _bones[i]->Get<Joint>() : nullptr;
        if (!joint) continue;
        const engine::Bone& bone = _skeleton->Bones()[i];
        Vector3 least = bone.Least, most = bone.Most;
        // Bones without a body cannot bend in a ragdoll, so their limits are added to this
        // joint's. Limits of -10 to 30 and -5 to 15 become -15 to 45: a middle of 15 and 30 to
        // either side.
        int above = bone.Parent;
        for (; above >= 0 && !_bones[above]->Get<Body>(); above = _skeleton->Bones()[above].Parent)
            least += _skeleton->Bones()[above].Least, most += _skeleton->Bones()[above].Most;
        if (above < 0) continue;
        // It swings as far to both sides, so it rests in the middle.
        const Vector3 middle = (least + most) * 0.5f, half = (most - least) * 0.5f;
        // The turn from the body above to this bone at rest, then on to the middle of its range,
        // measured in the bone's own axes.
        joint->Rest = _skeleton->Bones()[above].Turn.Inverse() * bone.Turn * bone.Axes *
                      Quaternion::About(middle, middle.Length()) * bone.Axes.Inverse();
        joint->Axis = bone.Axes * (bone.Hinge ? Vector3::Right() : Vector3::Up());
        joint->SwingAxis = bone.Axes * Vector3::Forward();
        // Shoulders that swung farther would flip over.
        constexpr float twist = 50, swing = 80;
        // A hinge twists about its x axis and keeps its full range; other joints twist about y and
        // are capped. The two swings take the axes that remain.
        joint->TwistMax = bone.Hinge ? half.x : std::min(half.y, twist), joint->TwistMin = -joint->TwistMax;
        joint->Swing = std::min(half.z, swing), joint->Swing2 = std::min(bone.Hinge ? half.y : half.x, swing);
    }
}

// Null comes back without a log line when the bone is known but its object is gone.
SceneObject* Figure::Bone(std::string_view name) const {
    const int bone = _skeleton ? _skeleton->Find(name) : -1;
    if (bone >= 0) return _bones[bone] ? &_bones[bone]->Object() : nullptr;
    if (std::find(_missed.begin(), _missed.end(), name) == _missed.end()) {
        _missed.emplace_back(name);
        LogWarning(Object().Path() + " has no bone \"" + std::string(name) + "\"");
    }
    return nullptr;
}

SceneObject* Figure::Part(std::string_view name) const { return Object().Child(name); }

void Figure::SetColor(std::string_view part, Color color) {
    SceneObject* object = Part(part);
    auto* renderer = object ? object->Get<Renderer>() : nullptr;
    // Without a renderer the colour is not remembered either, so it is not saved or copied.
    if (!renderer) return;
    // Adding to the block that is there keeps its other properties.
    auto block = renderer->Properties() ? renderer->Properties() : std::make_shared<PropertyBlock>();
    block->SetColor("_Color", color);
    renderer->SetProperties(block);
    const auto known =
        std::find_if(_colors.begin(), _colors.end(), [&](const Tint& tint) { return tint.Part == part; });
    if (known == _colors.end())
        _colors.push_back({std::string(part), color});
    else
        known->Color = color;
}

// The figures may be of different kinds; bones that the other lacks stay as they are.
void Figure::CopyPose(const Figure& other) {
    if (!_skeleton) return;
    for (std::size_t i = 0; i < _bones.size(); ++i)
        if (const int same = other._skeleton ? other._skeleton->Find(_skeleton->Bones()[i].Name) : -1;
            same >= 0 && other._bones[same] && _bones[i]) {
            _bones[i]->SetLocalPosition(other._bones[same]->LocalPosition());
            _bones[i]->SetLocalRotation(other._bones[same]->LocalRotation());
        }
}

void Figure::CopyLook(const Figure& other) {
    if (!_skeleton) return;
    for (const GrownPart& part : *PartsOf(_kind, *_skeleton)) {
        SceneObject *own = Part(part.Name), *same = other.Part(part.Name);
        if (own && same) own->SetActive(same->Active());
    }
    for (const Tint& tint : other._colors) SetColor(tint.Part, tint.Color);
}

// Motions look ahead; the first bones turn them to the figure's front.

void Figure::Read(Pose& pose) const {
    // The pose must already have room for each bone's turn and each moving bone's place. Entries
    // of bones whose objects are gone stay untouched.
    for (std::size_t i = 0; i < _bones.size(); ++i) {
        const Transform* bone = _bones[i].Get();
        if (!bone) continue;
        const Quaternion back = _skeleton->Bones()[i].Parent < 0 ? _front.Inverse() : Quaternion();
        pose.Turns[i] = back * bone->LocalRotation();
        // Moves is the bone's index in Places; below 0 the bone only turns, and its place is left
        // out.
        if (const int moves = _skeleton->Bones()[i].Moves; moves >= 0)
            pose.Places[moves] = back * bone->LocalPosition();
    }
}

// The reverse of Read: what one puts on the first bones, the other takes off.
void Figure::Show(const Pose& pose) {
    for (std::size_t i = 0; i < _bones.size(); ++i) {
        Transform* bone = _bones[i].Get();
        if (!bone) continue;
        const bool first = _skeleton->Bones()[i].Parent < 0;
        bone->SetLocalRotation(first ? _front * pose.Turns[i] : pose.Turns[i]);
        if (const int moves = _skeleton->Bones()[i].Moves; moves >= 0)
            bone->SetLocalPosition(first ? _front * pose.Places[moves] : pose.Places[moves]);
    }
}

void Figure::Describe(Fields& fields) {
    // A copy is dressed as this one is now.
    if (!fields.Reading() && _skeleton) {
        // Only what differs from the part's default is listed: a hat hidden by default but worn
        // now goes into _shown.
        _shown.clear(), _hidden.clear();
        for (const GrownPart& part : *PartsOf(_kind, *_skeleton))
            if (const SceneObject* object = Part(part.Name); object && object->Active() == part.Hidden)
                (part.Hidden ? _shown : _hidden).push_back(part.Name);
    }
    // Read into a copy, because SetKind compares with _kind and would do nothing if that had
    // changed already.
    std::string kind = _kind;
    fields.Field("Kind", kind);
    fields.Field("Colors", _colors);
    fields.Field("Shown", _shown);
    fields.Field("Hidden", _hidden);
    if (!fields.Reading()) return;
    // The kind comes first, since colours and visibility need the parts that it builds.
    SetKind(kind);
    // Each name is in _colors already, so SetColor overwrites its entry and does not grow the list
    // under this loop.
    for (auto& [part, color] : _colors) SetColor(part, color);
    for (const auto& [parts, shown] : {std::pair(&_shown, true), std::pair(&_hidden, false)})
        for (const std::string& part : *parts)
            if (SceneObject* object = Part(part)) object->SetActive(shown);
}

}  // namespace engine

COMPONENT(engine::Figure)
