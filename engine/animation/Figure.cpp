#include "engine/animation/Figure.h"

#include "engine/animation/Flesh.h"
#include "engine/animation/Motion.h"
#include "engine/core/Log.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/scene/ComponentType.h"

#include <future>
#include <map>
#include <mutex>

namespace engine {
namespace {

struct GrownPart {
    std::string Name;
    std::shared_ptr<Mesh> Skin;
};
using GrownParts = std::vector<GrownPart>;

// Grown once for each kind, its parts side by side.
std::shared_ptr<const GrownParts> PartsOf(const std::string& kind, const Skeleton& skeleton) {
    static std::mutex mutex;
    static std::map<std::string, std::shared_ptr<const GrownParts>> known;
    const std::lock_guard lock(mutex);
    auto& parts = known[kind];
    if (parts) return parts;
    const std::vector<FleshPart> flesh = ReadFlesh(skeleton);
    std::vector<std::future<MeshData>> grown;
    for (const FleshPart& part : flesh)
        grown.push_back(std::async(std::launch::async, [&] { return Grow(part, skeleton); }));
    auto made = std::make_shared<GrownParts>();
    for (std::size_t i = 0; i < flesh.size(); ++i)
        made->push_back({flesh[i].Name, std::make_shared<Mesh>(grown[i].get(), kind + "/" + flesh[i].Name)});
    return parts = made;
}

const std::shared_ptr<Material>& Skin() {
    static const auto& skin = *new std::shared_ptr<Material>(std::make_shared<Material>("Lit", "Figure"));
    return skin;
}

}  // namespace

void Figure::SetKind(const std::string& kind) {
    if (kind == _kind) return;
    _kind = kind;
    _skeleton = kind.empty() ? nullptr : Skeleton::Get(kind);
    if (!kind.empty() && !_skeleton) LogWarning(Object().Path() + ": no figure \"" + kind + "\"");
    Build();
}

void Figure::Awake() { Build(); }

// A copy has its bones and parts already, and a template may have written some to hang things on.
void Figure::Build() {
    _bones.clear();
    if (!_skeleton) return;
    _front = Quaternion::Euler(0, _skeleton->Front(), 0);
    for (const engine::Bone& bone : _skeleton->Bones()) {
        SceneObject& above = bone.Parent < 0 ? Object() : _bones[bone.Parent]->Object();
        SceneObject* object = above.Child(bone.Name);
        if (!object) object = &above.AddChild(bone.Name);
        Transform& place = object->GetTransform();
        if (place.LocalPosition() == Vector3{} && place.LocalRotation() == Quaternion()) {
            const Quaternion front = bone.Parent < 0 ? _front : Quaternion();
            place.SetLocalPosition(front * bone.LocalAt);
            place.SetLocalRotation(front * bone.LocalTurn);
        }
        _bones.push_back(&place);
    }
    for (const GrownPart& part : *PartsOf(_kind, *_skeleton)) {
        SceneObject* object = Object().Child(part.Name);
        if (!object) object = &Object().AddChild(part.Name);
        auto& renderer = object->GetOrAdd<SkinnedRenderer>();
        renderer.SetMesh(part.Skin);
        renderer.SetBones(_bones);
        renderer.SetRootBone(_bones.front().Get());
        if (renderer.Materials().empty()) renderer.SetMaterial(Skin());
    }
}

SceneObject* Figure::Bone(std::string_view name) const {
    const int bone = _skeleton ? _skeleton->Find(name) : -1;
    return bone < 0 || !_bones[bone] ? nullptr : &_bones[bone]->Object();
}

SceneObject* Figure::Part(std::string_view name) const { return Object().Child(name); }

void Figure::SetColor(std::string_view part, Color color) {
    SceneObject* object = Part(part);
    auto* renderer = object ? object->Get<Renderer>() : nullptr;
    if (!renderer) return;
    auto block = renderer->Properties() ? renderer->Properties() : std::make_shared<PropertyBlock>();
    block->SetColor("_Color", color);
    renderer->SetProperties(block);
}

void Figure::CopyPose(const Figure& other) {
    if (!_skeleton) return;
    for (std::size_t i = 0; i < _bones.size(); ++i)
        if (const SceneObject* twin = other.Bone(_skeleton->Bones()[i].Name); twin && _bones[i]) {
            _bones[i]->SetLocalPosition(twin->GetTransform().LocalPosition());
            _bones[i]->SetLocalRotation(twin->GetTransform().LocalRotation());
        }
}

// Motions look ahead; the first bones turn them to the figure's front.

void Figure::Read(Pose& pose) const {
    for (std::size_t i = 0; i < _bones.size(); ++i) {
        const Transform* bone = _bones[i].Get();
        if (!bone) continue;
        const Quaternion back = _skeleton->Bones()[i].Parent < 0 ? _front.Inverse() : Quaternion();
        pose.Turns[i] = back * bone->LocalRotation();
        if (const int moves = _skeleton->Bones()[i].Moves; moves >= 0) pose.Places[moves] = back * bone->LocalPosition();
    }
}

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
    std::string kind = _kind;
    fields.Field("Kind", kind);
    fields.Field("Colors", _colors);
    fields.Field("Hidden", _hidden);
    if (!fields.Reading()) return;
    SetKind(kind);
    for (auto& [part, color] : _colors) SetColor(part, color);
    for (const std::string& part : _hidden)
        if (SceneObject* object = Part(part)) object->SetActive(false);
}

}  // namespace engine

COMPONENT(engine::Figure)
