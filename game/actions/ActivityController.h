#pragma once
#include "engine/container/Container.h"
#include "game/actions/IActivity.h"

#include <vector>

namespace items {
struct IStorage;
}

namespace actions {

// Decides what each action button does. His hands are empty, and there is nothing to do yet.
class ActivityController final : public engine::Implements<> {
public:
    void Init(int amountButtons, items::IStorage& /*belt*/) { _amountButtons = amountButtons; }
    const engine::Stream<>& OnActivityIconChanged() const { return _onActivityIconChanged; }
    const engine::Value<IInteractionActivity*>& InteractionActivity() const { return _interactionActivity; }

    std::vector<std::string> GetActiveIcons() const { return std::vector<std::string>(_amountButtons); }
    std::vector<bool> GetUses() const { return std::vector<bool>(_amountButtons); }
    std::vector<bool> IsStamina() const { return std::vector<bool>(_amountButtons); }
    std::vector<bool> IsAmmo() const { return std::vector<bool>(_amountButtons); }
    float GetDurability(int /*index*/) const { return 0; }
    int GetRemainAmount(int /*index*/) const { return 0; }
    bool IsBlinkingIcon() const { return false; }

    bool PressButton(int /*index*/) { return false; }  // true: that tool is now in his hand
    void Interact() {}

private:
    std::size_t _amountButtons = 0;
    engine::Stream<> _onActivityIconChanged;
    engine::Value<IInteractionActivity*> _interactionActivity{nullptr};
};

}  // namespace actions
