#pragma once
#include "engine/container/Container.h"
#include "game/actions/activities/IActivity.h"

#include <vector>

namespace items {
struct IStorage;
}

namespace actions {

// Decides what each action button does. His hands are empty, and there is nothing to do yet.
class ActivityController final : public engine::Implements<> {
public:
    void Init(int amountButtons, items::IStorage& /*belt*/) { _activeActivities.resize(amountButtons); }
    const engine::Stream<>& OnActivityIconChanged() const { return _onActivityIconChanged; }
    const engine::Value<IInteractionActivity*>& InteractionActivity() const { return _interactionActivity; }

    // One for each button, none where there is nothing to do.
    const std::vector<IActivity*>& ActiveActivities() const { return _activeActivities; }
    std::vector<std::string> GetActiveIcons() const { return std::vector<std::string>(_activeActivities.size()); }
    std::vector<bool> GetUses() const { return std::vector<bool>(_activeActivities.size()); }
    std::vector<bool> IsStamina() const { return std::vector<bool>(_activeActivities.size()); }
    std::vector<bool> IsAmmo() const { return std::vector<bool>(_activeActivities.size()); }
    float GetDurability(int /*index*/) const { return 0; }
    int GetRemainAmount(int /*index*/) const { return 0; }
    bool IsBlinkingIcon() const { return false; }

    // Of the first button.
    bool IsEmptyHand() const { return true; }
    bool IsNonThingActivity() { return false; }  // and then its text is the crosshair's
    bool IsActivityUseNow() const { return false; }
    bool IsActivityNonThingUseNow() const { return false; }

    // The gun in cell 0. Without one only the capacity is written, as 0.
    void GetWeaponParameters(float& /*reloadTime*/, int& /*ammo*/, bool& /*needToReload*/, int& magazineCapacity) {
        magazineCapacity = 0;
    }
    int GetAmmo() const { return 0; }
    int GetMagCapacity() const { return 0; }
    void SetIsReloading(bool /*on*/) {}
    void RefreshAmmo() {}

    bool PressButton(int /*index*/) { return false; }  // true: that tool is now in his hand
    void Interact() {}

private:
    std::vector<IActivity*> _activeActivities;
    engine::Stream<> _onActivityIconChanged;
    engine::Value<IInteractionActivity*> _interactionActivity{nullptr};
};

}  // namespace actions
