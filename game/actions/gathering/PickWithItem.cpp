#include "game/actions/gathering/PickWithItem.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/gathering/IToolUseService.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/items/backpack/PlayerBackpacksManager.h"

namespace actions {

using items::ThingUse;

PickWithItem::PickWithItem(PickWithItemNeeds needs)
    : PickWithItemNeeds(needs), _audioActivity(_armsData, _audioPlayer, _random) {
    _arms.OnRoutineEndFallBack().Listen(this, &PickWithItem::Disable);
}

// --- Whether it applies ---

bool PickWithItem::Check() { return IsUse() || (_helperRaycast.IsItemContains(ItemForPick()) && CheckItem()); }

PickWithItem::Found PickWithItem::FindUsedCell() const {
    for (const items::StackContainer* each : {&_backpacks.GetBelt(), &_backpacks.GetInventoryWithBags()})
        if (const int index = each->GetFirstUnbrokenIndex(ItemForPick()); index >= 0)
            return {each, &each->Storage().At(index)};
    return {};
}
bool PickWithItem::CheckItem() {
    const Found found = FindUsedCell();
    _checkedItem = found.Cell ? found.Cell->Thing : nullptr;
    return true;
}

bool PickWithItem::Mean(engine::SceneObject& thing) {
    using items::ThingGroup;
    const auto* target = thing.GetAbove<ToolTarget>();
    const ThingGroup tools = ItemForPick() == ThingUse::Axe ? ThingGroup::Axe : ThingGroup::Pickaxe;
    return target && target->ToolType() == tools && CheckItem();
}

// --- A swing ---

bool PickWithItem::Act(items::Cell*) {
    if (IsUse() || _clock.Game() < _lockedUntil) return false;
    if (!_checkedItem) return _pickUtil.ShowThatToolLacks(ItemForPick()), true;
    const std::string& tool = _checkedItem->Uid.Uid;
    const WeaponModel* model = _weaponModels.Get(tool);
    const float time = model ? model->TimeForAttack : 0;
    _audioActivity.UpdateAudioData(tool);
    if (_arms.CurrentName() != tool) _arms.Disable();
    _arms.Draw(tool);
    _isUse = true;
    _lockedUntil = _clock.Game() + time;
    const engine::Callback<> sound(this, [this] { _audioActivity.PlayRandomInAudio(); });
    if (!_arms.UseCurrent({this, &PickWithItem::Pick}, sound, time, Swing())) _isUse = false;
    return IsUse();
}

void PickWithItem::Pick() {
    if (const Found tool = FindUsedCell(); tool.Cell && _toolUseService.Use(*tool.Cell)) {
        if (tool.Cell->Thing->Durability < 1 || tool.Cell->Durability <= 0) _arms.Disable();
        tool.Where->Storage().Fire();
    }
    _isUse = false;
}

// --- Axe and pickaxe ---

ThingUse PickWithAxe::ItemForPick() const { return ThingUse::Axe; }
bool PickWithAxe::CheckItem() { return PickWithItem::CheckItem(), Tool() != nullptr; }

ThingUse PickWithPickaxe::ItemForPick() const { return ThingUse::PickAxe; }

}  // namespace actions

SERVICE(actions::PickWithAxe)
SERVICE(actions::PickWithPickaxe)
