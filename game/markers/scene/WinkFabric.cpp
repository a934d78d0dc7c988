/*
 * Outlines a thing by adding, under each chosen renderer, a child that draws the same mesh with
 * the outline's material. Create picks the renderers, Lay adds the children, and the Winker it
 * returns switches them together and destroys them when its last owner lets go. The picked meshes
 * come from the thing's WinkMarkerComponent if that names some that still exist, else from the
 * thing itself.
 */
#include "game/markers/scene/WinkFabric.h"

#include "engine/render/LevelsOfDetail.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/markers/scene/WinkMarkerComponent.h"
#include "game/markers/scene/WinkPref.h"

#include <algorithm>

namespace markers {

using engine::Inactive, engine::MeshRenderer, engine::SkinnedRenderer;

namespace {

template <class Kind>
std::vector<Kind*> Live(const std::vector<engine::Ref<Kind>>& chosen) {
    std::vector<Kind*> live;
    for (const auto& each : chosen)
        if (each) live.push_back(each.Get());
    return live;
}
template <class Kind>
std::vector<Kind*> AllOf(const engine::SceneObject& thing) {
    auto all = thing.GetAllBelow<Kind>(Inactive::Include);
    // Outlines laid earlier are renderers below the thing as well; without this check, marking it
    // again would outline them too. Renderers with no mesh are dropped because Lay reads the
    // mesh's part count.
    std::erase_if(all, [](Kind* each) { return each->template Get<WinkPref>() || !each->Mesh(); });
    return all;
}

std::vector<MeshRenderer*> MeshesOf(const engine::SceneObject& thing) {
    auto* levels = thing.GetBelow<engine::LevelsOfDetail>(Inactive::Include);
    if (!levels) return AllOf<MeshRenderer>(thing);
    // One mesh of the first level is enough, as the levels are the same thing in different detail.
    // If none is found, the empty answer sends Create on to the skinned renderers.
    if (!levels->Levels().empty())
        for (const auto& near : levels->Levels().front().Renderers)
            if (near)
                if (auto* mesh = near->Object().GetBelow<MeshRenderer>(Inactive::Include)) return {mesh};
    return {};
}

}  // namespace

Winker::~Winker() {
    // The outlines are children of the thing's own objects and may have gone with them, so each is
    // checked first.
    for (const auto& wink : _winks)
        if (wink) wink->Destroy();
}
void Winker::SetOn(bool on) {
    if (std::exchange(_on, on) == on) return;
    for (const auto& wink : _winks)
        if (wink) wink->SetActive(on);
}

std::shared_ptr<Winker> WinkFabric::Create(engine::SceneObject& thing, float maxDistance) {
    auto winker = std::make_shared<Winker>(maxDistance);
    const auto* chosen = thing.Get<WinkMarkerComponent>();
    auto meshes = chosen ? Live(chosen->GetWinkMeshes()) : std::vector<MeshRenderer*>();
    auto skins = chosen ? Live(chosen->GetWinkSkinMeshes()) : std::vector<SkinnedRenderer*>();
    // Each fallback runs only while nothing is found. A thing with both kinds and nothing chosen
    // therefore gets outlines on its plain meshes alone.
    if (meshes.empty() && skins.empty()) meshes = MeshesOf(thing);
    if (meshes.empty() && skins.empty()) skins = AllOf<SkinnedRenderer>(thing);
    Lay(meshes, thing, maxDistance, *winker);
    Lay(skins, thing, maxDistance, *winker);
    return winker;
}

template <class Kind>
void WinkFabric::Lay(const std::vector<Kind*>& over, engine::SceneObject& thing, float maxDistance, Winker& winker) {
    for (Kind* source : over) {
        engine::SceneObject& object = source->Object().AddChild("wink");
        object.SetLayer("UI");  // no photo shows it
        object.Add<WinkPref>();
        Kind& wink = object.Add<Kind>();
        wink.SetMesh(source->Mesh());
        if constexpr (std::is_same_v<Kind, SkinnedRenderer>) {
            // Sharing the source's bones makes the outline follow its animation.
            wink.SetBones(source->Bones());
            wink.SetRootBone(source->RootBone());
            wink.SetLocalBounds(source->LocalBounds());
        }
        // Empty places for the mesh's own materials, then one that draws all of it.
        std::vector<std::shared_ptr<engine::Material>> materials(source->Mesh()->PartCount());
        // A mesh of 2 parts gets two empty places and the outline's material third.
        materials.push_back(_look.Get<MeshRenderer>()->SharedMaterial());
        wink.SetMaterials(std::move(materials));
        wink.SetProperties(BlockFor(maxDistance));
        wink.SetCastsShadow(false);
        winker._winks.emplace_back(&object);

        const engine::Bounds& seen = source->WorldBounds();
        // The radius reaches from the thing's position past its farthest mesh: a centre 1 m away
        // and bounds of 2 by 1 by 2, whose diagonal is 3, give 1 + 1.5 = 2.5 m. It is measured
        // once, here.
        winker._radius = std::max(
            winker._radius, engine::Distance(seen.Center, thing.GetTransform().Position()) + seen.Size.Length() / 2);
    }
}

std::shared_ptr<engine::PropertyBlock> WinkFabric::BlockFor(float maxDistance) {
    // Things with the same distance share one block, so a change to it would show on all of their
    // outlines. For 4 m it holds 5 * 5 = 25.
    auto& block = _blocks[maxDistance];
    if (!block) {
        block = std::make_shared<engine::PropertyBlock>();
        const float seenFrom = maxDistance + 1;  // it fades before that, and is whole where he may use the thing
        block->SetFloat("_SqrMaxDistance", seenFrom * seenFrom);
    }
    return block;
}

}  // namespace markers

COMPONENT(markers::WinkPref)
SERVICE(markers::WinkFabric)
