#include "game/actions/activities/ActivityController.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/actions/activities/ActivityAimText.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/reload/Reload.h"
#include "game/actions/shooting/LongrangeWeapon.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/storage/IStorage.h"

#include <algorithm>
#include <functional>

namespace actions {
namespace {

using items::Cell, items::ThingUse;

constexpr int Hand = 0, QuickSlot = 1;

template <class T>
void SortByPriority(std::vector<T*>& activities) {  // equal ones keep their order
    std::ranges::stable_sort(activities, std::greater(), [](const T* each) { return each->Priority(); });
}

template <class F>
std::vector<bool> OfEach(const std::vector<IActivity*>& activities, F holds) {
    std::vector<bool> all;
    for (IActivity* each : activities) all.push_back(each && std::invoke(holds, *each));
    return all;
}

}  // namespace

ActivityController::ActivityController(ActivityControllerNeeds needs) : ActivityControllerNeeds(std::move(needs)) {
    _replaceSignals.InitReplace.Listen(this, [this] { _isReplaceNow = true; });
    _replaceSignals.ResetReplace.Listen(this, [this] {
        _isReplaceNow = false;
        if (_storage) DrawArms(true);
    });
    for (IActivity* each : _activities)
        each->OnUseChanged().OnChange(this, [this](bool) { _onActivityIconChanged.Fire(); });
    std::erase_if(_activities, [](const IActivity* each) { return each->Type() == ThingUse::NonThing; });
    SortByPriority(_activityNonThings);
    SortByPriority(_interactionActivities);
    _specialRefresh.Listen(this, [this] {
        _interactionActivity = nullptr;
        if (_storage) RefreshSlots();
    });
}

void ActivityController::Init(int amountButtons, items::IStorage& belt) {
    _storage = &belt;
    _activeActivities.resize(amountButtons);
    _icons.resize(amountButtons);
    RefreshSlots();
}

void ActivityController::LateTick() {
    if (!_storage) return;
    _interactionActivity = _isReplaceNow || IsActivityNonThingUseNow() ? nullptr : ChooseInteraction();
    // The axe comes out of his backpack, and goes back there.
    _needSwitchAfterInteraction |= std::ranges::any_of(
        _interactionActivities, [](const IInteractionActivity* each) { return each->IsUse() && each->TakesOutTool(); });
    RefreshSlots();
    if (!ArmsDrawer::IsAnimate) _nonThingCanUse = true;
}

// --- What applies ---

bool ActivityController::IsAtWork() const { return std::ranges::any_of(_interactionActivities, &IActivity::IsUse); }
// What is merely near him is offered wherever he looks, and doesn't keep the interaction's tool in his hand.
bool ActivityController::IsInteracting() const {
    const IInteractionActivity* offered = _interactionActivity;
    return (offered && offered->NeedsAim()) || IsAtWork();
}

bool ActivityController::TakesByFist() const {
    const IInteractionActivity* offered = _interactionActivity;
    return offered && _isSeen && offered->IsForFist() && !_helperRaycast.GetEnemyTarget();
}
bool ActivityController::HasToolOut() const {
    const IInteractionActivity* offered = _interactionActivity;
    if (_nonThing && !IsReload()) return false;  // by now he has taken the portal's hook in his hand
    return _needSwitchAfterInteraction && offered && offered->TakesOutTool() && !_helperRaycast.GetEnemyTarget();
}

IActivity* ActivityController::Get(ThingUse use) const {
    const auto of = [this](ThingUse type) {
        const auto found = std::ranges::find(_activities, type, &IActivity::Type);
        return found == _activities.end() ? nullptr : *found;
    };
    IActivity* own = of(use);
    return own ? own : of(ThingUse::Weapon);  // whatever else he holds strikes
}

Cell* ActivityController::Usable(int index) const {
    if (!_storage || index >= _storage->Length()) return nullptr;
    Cell& cell = _storage->At(index);
    return cell.Thing && !cell.IsBroken() ? &cell : nullptr;
}

Cell* ActivityController::Held() const {
    Cell* cell = Usable(Hand);
    return cell && cell->Thing->Uid.Uid == _armsDrawer.CurrentName() ? cell : nullptr;
}

template <class T>
T* ActivityController::Choose(const std::vector<T*>& activities) const {
    const auto found = std::ranges::find_if(activities, &T::Check);
    return found == activities.end() ? nullptr : *found;
}
// What he looks at, or has just looked at: who runs past a thing presses for it a moment later. Else what he stands
// before: whoever runs up to a thing looks over it in the end. Last comes what is offered wherever he looks.
IInteractionActivity* ActivityController::ChooseInteraction() {
    IInteractionActivity* offered = Choose(_interactionActivities);
    if (offered && offered->IsUse()) return offered;
    if (offered && offered->NeedsAim()) _seen = offered, _seenAt = _clock.Game();
    _isSeen = _clock.Game() < _seenAt + Caster::JustNow;
    if (_isSeen) return _seen;
    engine::SceneObject* thing = _before.Thing(offered && offered->HasRoom());
    const auto means = [thing](IInteractionActivity* each) { return thing && each->Mean(*thing); };
    const auto meant = std::ranges::find_if(_interactionActivities, means);
    return meant == _interactionActivities.end() ? offered : *meant;
}
IActivityNonThing* ActivityController::ChooseNonThing() const {  // none while he is at it
    return First() && First()->IsUse() ? nullptr : Choose(_activityNonThings);
}

// --- Each frame ---

bool ActivityController::SetIcon(int index, const std::string& icon) {
    return std::exchange(_icons[index], icon) != icon;
}

void ActivityController::RefreshSlots() {
    const IActivity* const before = First();
    const bool hadNonThing = std::exchange(_nonThing, nullptr);
    bool iconsChanged = false;

    // What the belt offers.
    for (int i = 0; i < static_cast<int>(_activeActivities.size()); ++i) {
        const Cell* cell = Usable(i);
        const bool swaps = i == QuickSlot && cell && cell->Thing->Kind != items::ThingClass::Consumable;
        _activeActivities[i] = cell ? Get(swaps ? ThingUse::QuickSwap : cell->Thing->Use) : nullptr;
        if (i == Hand) _helperRaycast.SetWeaponRange(cell ? cell->Thing->Uid.Uid : "Hand");
        iconsChanged |= SetIcon(i, cell ? cell->Thing->Icon : std::string());
    }

    // What needs no item takes the first button. Once nothing does, the hands go back to the belt's.
    IActivityNonThing* chosen = ChooseNonThing();
    if (hadNonThing && !chosen) _activityChanged = true;
    if (_activityChanged && !_isReplaceNow && !IsAtWork()) {
        _replaceSignals.ResetReplace.Fire();
        _armsDrawer.Disable();
        _activityChanged = false;
    }
    if (chosen) {
        if (First()) First()->Disable();
        _activeActivities[Hand] = _nonThing = chosen;
        iconsChanged |= SetIcon(Hand, chosen->Icon());
        chosen->Step();
        if (_needSwitchAfterInteraction && !IsInteracting()) chosen->Refresh();
    } else if (!_isReplaceNow) {  // there he holds the hammer
        DrawArms();
    }
    if (iconsChanged) _onActivityIconChanged.Fire();
    if (First() != before) _activityChangedSignal.Fire();
}

void ActivityController::DrawArms(bool fromReplace) {
    if (fromReplace && _nonThing) {
        if (!_nonThing->IsUse()) _nonThing->Refresh();
        return;
    }
    const Cell* cell = Usable(Hand);
    const std::string item = cell ? cell->Thing->Uid.Uid : std::string();
    const bool interactionOver = _needSwitchAfterInteraction && !IsInteracting() && !IsActivityUseNow();
    if (item != _lastItem || interactionOver || fromReplace) {
        _needSwitchAfterInteraction = false;
        _armsDrawer.Disable();
    }
    _lastItem = item;
    if (cell)
        _armsDrawer.Draw(item);
    else
        _armsDrawer.DisableCurrentObject();
}

// --- Presses ---

ActivityController::Meaning ActivityController::Meant() const {
    const Cell* cell = Usable(Hand);
    const IActivity* chosen = ChooseNonThing();
    return {chosen ? chosen : First(), cell ? cell->Thing : nullptr, _isReplaceNow};
}

bool ActivityController::PressButton(int index) {
    IActivity* pressed = _activeActivities[index];
    const bool letsGo = index == QuickSlot || !pressed;  // of what he is taking
    if (letsGo && ArmsDrawer::IsAnimate && IsAtWork()) return false;

    if (index == QuickSlot) {
        if (!pressed || std::ranges::any_of(_activeActivities, [](auto* each) { return each && each->IsUse(); }))
            return false;
        if (IActivity* hand = First() ? First() : _activityIfEmpty) hand->Disable();
        const bool begins = pressed->Act(&_storage->At(index));
        _armsDrawer.Disable();
        RefreshSlots();  // his next press may come in this frame
        return begins;
    }
    if (HasToolOut()) return Interact();
    if (!pressed) {
        if (TakesByFist()) return Interact();
        if (!_activityIfEmpty || !_activityIfEmpty->Act(nullptr)) return false;
        _armsDrawer.ResetAnimator();
        return true;
    }

    if (IActivityNonThing* chosen = ChooseNonThing()) return chosen->Act(nullptr);
    if (_nonThing) return std::exchange(_nonThingCanUse, false) && _nonThing->Act(nullptr);
    return pressed->Act(&_storage->At(Hand));
}

// Only who takes out a tool waits until his blow has landed, and strikes then, though he may have stepped on.
bool ActivityController::Interact(IInteractionActivity* offered) {
    if (!offered || (offered->TakesOutTool() ? IsActivityUseNow() : _interactionActivity != offered)) return false;
    return offered->Act(nullptr);
}

// Only blows repeat while he holds the button: an arrow or a meal takes a new press.
bool ActivityController::StrikesOn() const {
    if (_nonThing || ChooseNonThing() || ArmsDrawer::IsAnimate) return false;
    if (!First()) return !TakesByFist() || GathersOn();
    using enum ThingUse;
    const ThingUse use = First()->Type();
    return (use == Weapon || use == Spear || use == Axe || use == PickAxe) && !First()->IsUse();
}
bool ActivityController::GathersOn() const {
    const IInteractionActivity* offered = _interactionActivity;
    return offered && offered->GoesOn() && !offered->IsUse() && !ArmsDrawer::IsAnimate;
}

// --- What others show ---

std::vector<bool> ActivityController::GetUses() const { return OfEach(_activeActivities, &IActivity::IsUse); }
std::vector<bool> ActivityController::IsStamina() const { return OfEach(_activeActivities, &IActivity::CostsStamina); }
std::vector<bool> ActivityController::IsAmmo() const {
    return OfEach(_activeActivities, [](IActivity& each) { return each.Type() == ThingUse::Firearms; });
}
float ActivityController::GetDurability(int index) const {
    if (index == Hand && _nonThing) return 0;
    const Cell& cell = _storage->At(index);
    return cell.Thing ? cell.DurabilityPercent() : 0;
}
int ActivityController::GetRemainAmount(int index) const {
    const Cell& cell = _storage->At(index);
    return cell.Thing && cell.Thing->Kind == items::ThingClass::Consumable ? cell.Quantity : 0;
}
bool ActivityController::IsReload() const { return _nonThing == &_reload; }
bool ActivityController::IsNonThingActivity() {
    if (!IsBlinkingIcon()) return false;
    _aimText.SetText(*_nonThing);
    return true;
}

void ActivityController::GetWeaponParameters(float& reloadTime, int& ammo, bool& needToReload,
                                             int& magazineCapacity) const {
    Cell* gun = Usable(Hand);
    if (!gun) return void(magazineCapacity = 0);
    if (gun->Thing->Use == ThingUse::Firearms) reloadTime = _firearms.GetWeaponParameters(*gun);
    ammo = gun->Ammo;
    needToReload = gun->NeedToReload;
    magazineCapacity = gun->MagazineCapacity;
}
int ActivityController::GetAmmo() const { return Usable(Hand) ? Usable(Hand)->Ammo : 0; }
int ActivityController::GetMagCapacity() const { return Usable(Hand) ? Usable(Hand)->MagazineCapacity : 0; }
void ActivityController::SetIsReloading(bool on) {
    on = on && Held();
    _armsDrawer.SetReload(on);
    _reload.SetIsReloading(on);
}
void ActivityController::ChangeMagazine() {
    Cell* gun = Held();
    const bool isBegun =
        gun && gun->Thing->Use == ThingUse::Firearms && gun->Ammo > 0 && gun->Ammo < gun->MagazineCapacity;
    if (isBegun && !_firearms.IsUse()) _firearms.ChangeMagazine(*gun);
}
void ActivityController::RefreshAmmo() {
    Cell& cell = _storage->At(Hand);
    cell.Ammo = cell.MagazineCapacity;
    cell.NeedToReload = false;
}

}  // namespace actions

SERVICE(actions::ActivityController)
