#include "engine/render/Renderer.h"

#include "engine/render/DrawList.h"
#include "engine/render/Lists.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"

namespace engine {

void Renderer::SetMaterials(std::vector<std::shared_ptr<Material>> materials) { _materials = std::move(materials); }

std::shared_ptr<Material> Renderer::SharedMaterial() const { return _materials.empty() ? nullptr : _materials[0]; }

void Renderer::SetMaterial(std::shared_ptr<Material> material) {
    if (_materials.empty()) _materials.resize(1);
    _materials[0] = std::move(material);
}

Material& Renderer::OwnMaterial(std::size_t slot) {
    if (_materials.size() <= slot) _materials.resize(slot + 1);
    auto& material = _materials[slot];
    if (!material || std::find(_own.begin(), _own.end(), material) == _own.end()) {
        material = material ? material->Copy() : std::make_shared<Material>();
        std::erase_if(_own, [](auto& copy) { return copy.use_count() == 1; });
        _own.push_back(material);
    }
    return *material;
}

void Renderer::SetLocalBounds(const Bounds& bounds) {
    _ownBounds = bounds;
    ContentChanged();
}

const Transform* Renderer::Base() const { return &GetTransform(); }

const Bounds& Renderer::WorldBounds() const {
    const Transform* base = Base();
    const unsigned placed = base ? base->Version() : 0;
    if (!_boundsFresh || placed != _placed) {
        _worldBounds = base ? LocalBounds().Moved(base->ToWorld()) : LocalBounds();
        _placed = placed;
        _boundsFresh = true;
    }
    return _worldBounds;
}

void Renderer::OnEnable() { GetWorld().Get<Graphics>().GetLists().Join(*this, _index); }
void Renderer::OnDisable() {
    if (_index != Absent) GetWorld().Get<Graphics>().GetLists().Leave(_index);
    _index = Absent;
}

void Renderer::Describe(Fields& fields) {
    fields.Field("Materials", _materials);
    fields.Field("CastsShadow", _castsShadow);
}

void MeshRenderer::Describe(Fields& fields) {
    Renderer::Describe(fields);
    fields.Field("Mesh", _mesh);
    if (fields.Reading()) ContentChanged();
}

void MeshRenderer::SetMesh(std::shared_ptr<engine::Mesh> mesh) {
    _mesh = std::move(mesh);
    ContentChanged();
}

Bounds MeshRenderer::ContentBounds() const { return _mesh ? _mesh->GetBounds() : Bounds{}; }

void MeshRenderer::Draw(DrawList& list) {
    if (!_mesh) return;
    // A tool in the player's hand is small: at low quality it would count as far away, and change shape as he turns.
    constexpr float inHand = 1.2f;  // metres
    const Bounds& bounds = WorldBounds();
    const bool isNear = !list.Orthographic && !list.ForShadows && Distance(bounds.Center, list.Eye) < inHand;
    const float pixels = list.PixelsOf(bounds.Size.Length(), bounds.Center);
    list.Add(*this, isNear ? *_mesh : list.Enough(*_mesh, pixels), GetTransform().ToWorld());
}

void SkinnedRenderer::SetMesh(std::shared_ptr<engine::Mesh> mesh) {
    _mesh = std::move(mesh);
    ContentChanged();
}
void SkinnedRenderer::SetBones(std::vector<Ref<Transform>> bones) {
    _bones = std::move(bones);
    ContentChanged();
}
void SkinnedRenderer::SetRootBone(Transform* bone) {
    _rootBone = bone;
    ContentChanged();
}

const Transform* SkinnedRenderer::Base() const {
    if (_rootBone) return _rootBone.Get();
    return !_bones.empty() && _bones[0] ? _bones[0].Get() : &GetTransform();
}

Bounds SkinnedRenderer::ContentBounds() const { return _mesh ? _mesh->GetBounds() : Bounds{}; }

void SkinnedRenderer::Draw(DrawList& list) {
    if (!_mesh) return;
    const auto& rest = _mesh->Data().Rest;
    _pose.resize(rest.size());
    for (std::size_t i = 0; i < rest.size() && i < _bones.size(); ++i)
        if (_bones[i]) _pose[i] = _bones[i]->ToWorld() * rest[i];
    if (!_mesh->AnyBone(_pose, [&](const Bounds& moved, const Matrix& by) { return list.Sees(moved, by); }))
        return;  // hands that hang down beside the player

    const float pixels = list.PixelsOf(1.4f, Base()->Position());  // the same for all parts of a body
    list.Add(*this, list.Enough(*_mesh, pixels), GetTransform().ToWorld(), _pose);
}

}  // namespace engine

COMPONENT(engine::Foremost)
COMPONENT(engine::MeshRenderer)
COMPONENT(engine::SkinnedRenderer)
