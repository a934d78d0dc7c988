#include "game/loot/locks/OlderLockPanels.h"

#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/chains/fingers/FlyingFingerComponent.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/storage/IStorage.h"
#include "game/ui/widgets/SwitchButtons.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace loot {

void UILongUnlockPanelBunker::Refresh(bool isDone, bool canFill, const std::string& button) {
    ModernLongUnlockPanel::Refresh(isDone, canFill, button);
    for (const auto& each : _lamps) each->SetColor(isDone ? _unBlock : _block);
    _accessDenied->SetActive(!isDone);
    if (Cells().empty() || Cells().front()->Get<chains::FlyingFingerComponent>()) return;
    Cells().front()->Object().Add<chains::FlyingFingerComponent>().Set("MoveKeyCard", 2, 1.5f);
}

void UILongUnlockPanelFuel::Refresh(bool isDone, bool canFill, const std::string& button) {
    ModernLongUnlockPanel::Refresh(isDone, canFill, button);
    float held = 0, wanted = 0;
    for (const items::Cell& each : Storage().Cells()) held += float(each.Quantity), wanted += float(each.StackSize);
    _slider->SetValue(wanted > 0 ? held / wanted : 0);
}

}  // namespace loot

COMPONENT(loot::UILongUnlockPanelBunker)
COMPONENT(loot::UILongUnlockPanelFuel)
