#include "game/loot/nodes/GardenbedDrop.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/loot/effects/IResDestroyer.h"
#include "game/loot/effects/IResHit.h"
#include "game/loot/nodes/GardenbedObjectsData.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"
#include "game/world/music/AudioPlayer.h"
#include "game/world/objects/RandomUtils.h"

namespace loot {

GardenbedDrop::GardenbedDrop(GardenbedDropNeeds needs) : GardenbedDropNeeds(needs) {
    _resHit.Listen(this, &GardenbedDrop::Click);
}

void GardenbedDrop::Create(const std::vector<GardenbedValue>& objects, OnHit onResHit, const std::string& location) {
    _onResHit = std::move(onResHit);
    for (const GardenbedValue& each : objects) {
        const GardenbedObject* row = _objectsData.Get(each.Uid);
        if (!row) continue;
        auto& node = each.Object->GetOrAdd<ResComponentMarker>();
        node.Uid = each.Uid, node.Tools = row->Tools;
        node.BlowCount = each.BlowCount;
        node.SoundPick = row->SoundPick, node.SoundDepletion = row->SoundDepletion;
        node.Location = location;
        for (IResHit* part : each.Object->GetAllBelow<IResHit>()) part->Show(each.BlowCount, row->Quantity);
    }
}

// Of what a node has, he finds something that he has room for. What doesn't fit into the backpack isn't given; the blow
// counts if anything was.
void GardenbedDrop::Click(ResComponentMarker& node, int quantity) {
    const GardenbedObject* row = node.BlowCount > 0 ? _objectsData.Get(node.Uid) : nullptr;
    if (!row || row->Res.empty()) return;
    _audioPlayer.Play(node.SoundPick);
    MakeNoise(node);
    std::vector<ResWithProbality> finds = row->Res;
    std::erase_if(finds, [this](const ResWithProbality& each) {
        return !_backpacks.GetInventoryWithBags().IsEnoughSpace(each.Uid);
    });
    if (finds.empty()) finds = row->Res;  // he is told that it is full
    const ResWithProbality& drawn = world::GetRandom(_random, finds, &ResWithProbality::Probality);
    quantity *= drawn.Amount;
    items::AddItemData data{
        .Items = {drawn.Uid, quantity, node.Durability},
        .Placement = (node.Location.empty() ? "Gardenbed." : "Locations." + node.Location + ".") + node.Uid};
    _addItems.Fire(data);
    if (data.Items.Items.front().Quantity < quantity) FinishHit(node);
}

void GardenbedDrop::MakeNoise(const ResComponentMarker& node) {
    const std::string tool = node.Tools.empty() ? "" : engine::Lower(node.Tools.front());
    if (engine::Contains(tool, "pickaxe"))
        _noiseHappened.Fire(actions::NoiseType::HitPickaxe);
    else if (engine::Contains(tool, "axe"))
        _noiseHappened.Fire(engine::Contains(engine::Lower(node.Object().Name()), "tree")
                                ? actions::NoiseType::HitAxeTree
                                : actions::NoiseType::HitAxeCactus);
}

void GardenbedDrop::FinishHit(ResComponentMarker& node) {
    _addExperience.Fire(player::ExpType::Loot);
    --node.BlowCount;
    _onResHit(node);
    for (IResHit* part : node.Object().GetAllBelow<IResHit>()) part->Hit();
    if (node.BlowCount > 0) return;
    node.FireDestroy();
    if (node.HasDestroyer())
        node.Destroyer().DestroyMe();
    else
        node.Object().SetActive(false);
    _sceneMarkerSystem.Delete(node.Object());
    _audioPlayer.Play(node.SoundDepletion);
}

}  // namespace loot

SERVICE(loot::GardenbedDrop)
