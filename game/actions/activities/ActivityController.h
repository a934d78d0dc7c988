#pragma once
#include "engine/container/Container.h"
#include "engine/container/Requests.h"
#include "game/actions/activities/IActivity.h"
#include "game/actions/aim/BeforeHim.h"

#include <tuple>
#include <vector>

namespace building {
class ReplaceSignals;
}
namespace engine {
class Clock;
}
namespace items {
struct IStorage;
}

namespace actions {

struct ActivityChangedSignal;
class ActivityAimText;
class ArmsDrawer;
class Firearms;
class HelperRaycast;
class Reload;
struct SpecialRefreshInteractionActivities;

struct ActivityControllerNeeds {
    using FromContainer = void;
    engine::All<IActivity> _activities;
    engine::All<IActivityNonThing> _activityNonThings;
    Firearms& _firearms;
    Reload& _reload;
    IActivityIfEmpty* _activityIfEmpty;
    building::ReplaceSignals& _replaceSignals;
    ArmsDrawer& _armsDrawer;
    HelperRaycast& _helperRaycast;
    BeforeHim _before;
    engine::Clock& _clock;
    ActivityAimText& _aimText;
    engine::All<IInteractionActivity> _interactionActivities;
    ActivityChangedSignal& _activityChangedSignal;
    SpecialRefreshInteractionActivities& _specialRefresh;
};

// Decides what each action button does, and the interaction button beside them. Button 0 stands for his hand, belt cell
// 0, unless something that needs no item applies: it takes the button over. Button 1 is the quick slot, cell 1.
class ActivityController final : public engine::Implements<engine::ILateTickable>, ActivityControllerNeeds {
public:
    explicit ActivityController(ActivityControllerNeeds needs);
    void Init(int amountButtons, items::IStorage& belt);
    void LateTick() override;

    const engine::Stream<>& OnActivityIconChanged() const { return _onActivityIconChanged; }
    const engine::Value<IInteractionActivity*>& InteractionActivity() const { return _interactionActivity; }

    // What the first button does now, and with what: a blow that waits is dropped when that changes.
    using Meaning = std::tuple<const IActivity*, const items::Item*, bool>;
    Meaning Meant() const;

    bool PressButton(int index);  // false: he can't yet
    bool Interact() { return Interact(_interactionActivity); }
    bool Interact(IInteractionActivity* offered);  // when he pressed
    bool StrikesOn() const;  // while he holds the first button: whether his hand is free for the next blow
    bool GathersOn() const;  // the same while he holds the interaction button
    void GatherOn() { _interactionActivity.Get()->GoOn(); }

    // One for each button, none where there is nothing to do.
    const std::vector<IActivity*>& ActiveActivities() const { return _activeActivities; }
    const std::vector<std::string>& GetActiveIcons() const { return _icons; }
    std::vector<bool> GetUses() const;
    std::vector<bool> IsStamina() const;
    std::vector<bool> IsAmmo() const;
    float GetDurability(int index) const;
    int GetRemainAmount(int index) const;
    bool IsBlinkingIcon() const { return _nonThing && _nonThingCanUse; }

    // What the first button does.
    bool IsEmptyHand() const { return !First(); }
    bool IsNonThingActivity();  // and then its text is the crosshair's
    bool IsActivityUseNow() const { return First() && !_nonThing && First()->IsUse(); }
    bool IsActivityNonThingUseNow() const { return _nonThing && _nonThing->IsUse(); }
    bool IsReload() const;

    // Tells of the gun in cell 0. If that is empty only the capacity is written, as 0.
    void GetWeaponParameters(float& reloadTime, int& ammo, bool& needToReload, int& magazineCapacity) const;
    int GetAmmo() const;
    int GetMagCapacity() const;
    void SetIsReloading(bool on);
    void ChangeMagazine();  // before it is empty
    void RefreshAmmo();     // fills the magazine

private:
    IActivity* First() const { return _activeActivities.empty() ? nullptr : _activeActivities[0]; }
    bool TakesByFist() const;    // a press with an empty hand takes what lies before him, unless an enemy is there
    bool HasToolOut() const;     // for what lies before him: a press goes on with it, whatever the belt says
    bool IsAtWork() const;       // on what he has interacted with
    bool IsInteracting() const;  // or something before him could be interacted with
    IActivity* Get(items::ThingUse use) const;
    items::Cell* Usable(int index) const;  // the belt's cell, unless it is empty or its thing broken
    items::Cell* Held() const;             // that of his hand, unless he has the hook or the hammer in it
    template <class T>
    T* Choose(const std::vector<T*>& activities) const;
    IInteractionActivity* ChooseInteraction();
    IActivityNonThing* ChooseNonThing() const;

    void RefreshSlots();
    bool SetIcon(int index, const std::string& icon);
    void DrawArms(bool fromReplace = false);

    items::IStorage* _storage = nullptr;
    std::vector<IActivity*> _activeActivities;
    IActivityNonThing* _nonThing = nullptr;  // the one that has the first button
    std::vector<std::string> _icons;
    engine::Stream<> _onActivityIconChanged;
    engine::Value<IInteractionActivity*> _interactionActivity{nullptr};
    IInteractionActivity* _seen = nullptr;  // the latest that needs his eyes, and when they were there
    double _seenAt = -1;
    bool _isSeen = false;  // what is offered; else he merely stands before it

    std::string _lastItem;         // drawn last
    bool _nonThingCanUse = false;  // one press counts each time that the hands are still
    bool _activityChanged = false, _isReplaceNow = false;
    bool _needSwitchAfterInteraction = false;  // the hands hold what the interaction took
};

}  // namespace actions
