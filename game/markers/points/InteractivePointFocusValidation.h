#pragma once
#include "engine/container/Container.h"
#include "game/actions/aim/BeforeHim.h"

namespace building {
class BuildingInteractionSettings;
}
namespace npc {
class ModernDialogSmallWindowManager;
}

namespace markers {

class InteractivePointComponent;

// Decides which of all points is open: the one that the player looks at, else the nearest before him.
class InteractivePointFocusValidation final : public engine::Implements<> {
public:
    InteractivePointFocusValidation(const actions::Caster& caster, actions::BeforeHim before,
                                    const building::BuildingInteractionSettings& settings,
                                    const npc::ModernDialogSmallWindowManager* story)
        : _caster(caster), _before(before), _settings(settings), _story(story) {}
    bool CanFocus(const InteractivePointComponent& point) const;
    void SetClosest(InteractivePointComponent& point, bool isClosest);
    void SetAim(InteractivePointComponent& point, bool isAim);
    void Leave(InteractivePointComponent& point) { SetClosest(point, false), SetAim(point, false); }
    bool IsOtherBefore(const InteractivePointComponent& point) const;  // what he uses isn't the point's own
    bool IsThingBefore() const;                // he looks at something within reach that he could use
    bool IsReading() const;                    // a panel hangs open before him
    bool IsAddressed() const;                  // somebody's words stand in the upper half of the picture
    InteractivePointComponent* OnHud() const;  // the point whose panel is on the HUD
    InteractivePointComponent* Open() const;   // the point whose panel he can read, there or in the world

private:
    const engine::SceneObject* Station(float before) const;
    const actions::Caster& _caster;
    actions::BeforeHim _before;
    const building::BuildingInteractionSettings& _settings;
    const npc::ModernDialogSmallWindowManager* _story;
    engine::Ref<InteractivePointComponent> _closest, _aimed;
};

}  // namespace markers
