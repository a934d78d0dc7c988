#pragma once
#include "engine/core/Maths.h"
#include "game/loot/locks/ModernLongUnlockPanel.h"

namespace engine {
class Slider;
}

namespace loot {

// Other looks of a lock. Nobody binds them yet.

// Its lamps change their colour when all key cards lie in it. A drawn finger shows how to drag a card there.
class UILongUnlockPanelBunker final : public ModernLongUnlockPanel {
public:
    FIELDS_AFTER(ModernLongUnlockPanel, _lamps, _block, _unBlock, _accessDenied)
    void Refresh(bool isDone, bool canFill, const std::string& button) override;

private:
    std::vector<engine::Ref<engine::Image>> _lamps;
    engine::Color _block, _unBlock;
    engine::Ref<engine::SceneObject> _accessDenied;
};

// A gauge tells how full it is.
class UILongUnlockPanelFuel final : public ModernLongUnlockPanel {
public:
    FIELDS_AFTER(ModernLongUnlockPanel, _slider)
    void Refresh(bool isDone, bool canFill, const std::string& button) override;

private:
    engine::Ref<engine::Slider> _slider;
};

}  // namespace loot
