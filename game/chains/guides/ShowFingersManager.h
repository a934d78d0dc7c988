#pragma once
#include "engine/container/Container.h"
#include "game/chains/guides/Finger.h"

#include <algorithm>
#include <string>
#include <vector>

namespace engine {
class Keys;
}
namespace framework {
class LocalizationManager;
}
namespace npc {
class ModernDialogSmallWindowManager;
}
namespace ui {
class InteractableComponent;
}

namespace chains {

class InteractableView;
struct FingerClicked;
struct FingerShadowClicked;
struct ShowFingerNowSignal;
struct UnShowFingersSignal;

struct ShowFingersManagerNeeds {
    using FromContainer = void;
    engine::Keys& _keys;
    framework::LocalizationManager& _localization;
    FingerClicked& _fingerClicked;
    FingerShadowClicked& _fingerShadowClicked;
    InteractableView* _view;
    npc::ModernDialogSmallWindowManager& _story;
    ShowFingerNowSignal& _showFinger;
    UnShowFingersSignal& _unShowFingers;
};

// Shows the most important one of the fingers that were asked for, as soon as its element is there.
class ShowFingersManager final : public engine::Implements<engine::ITickable>, ShowFingersManagerNeeds {
public:
    explicit ShowFingersManager(ShowFingersManagerNeeds needs);
    void Tick() override;
    bool HasActiveFinger() const { return !_fingers.empty(); }
    // He can press nothing else.
    bool HoldsPlayer() const { return std::ranges::any_of(_fingers, &Finger::WithShadow); }
    std::string LastShowed() const;  // the button that it points at; empty without one
    // What is said beside an element; on the controls also its key, while the mouse only turns the view.
    std::string TextFor(const std::string& id, const ui::InteractableComponent& element) const;

private:
    std::vector<Finger> _fingers;
    engine::Ref<ui::InteractableComponent> _lastShowed;
    bool _toldKeys = false;  // of the element that is shown
};

}  // namespace chains
