/*
 * Draws the character sheet: equipment on the right, belt on the left, the figure, name and level,
 * artefact effects and characteristics. The owner first hands over the storages through
 * SetEquipment and SetBelt, which fill the grids that the slot and highlight methods then index.
 * Listen connects touches and chooses what stands for the figure, and Refresh redraws cells and
 * effects. Several of the parts are optional and are checked before use.
 */
#include "game/items/backpack/UIInventoryInfoPanelNEW.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/items/artefacts/IArtefactShower.h"
#include "game/items/artefacts/ParameterInfoView.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItemCell.h"
#include "game/items/storage/IStorage.h"
#include "game/player/effects/EffectSliderView.h"
#include "game/player/figure/Player3dManager.h"
#include "game/player/skills/SkillsButton.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace items {

void UIInventoryInfoPanelNEW::SetEquipment(IStorage& equipment) { _itemsRight->Initialize(equipment, true); }
void UIInventoryInfoPanelNEW::SetBelt(IStorage& belt) {
    // The grid leaves out the belt's last cell, and _playerDrop, which has a look of its own, is
    // added in its stead. Of four cells, the grid makes three.
    _itemsLeft->Initialize(belt, belt.Length() - 1);
    _itemsLeft->AddCell(*_playerDrop);
}

void UIInventoryInfoPanelNEW::Listen(const Touches& touches, UIDragItem* dragItem) {
    _itemsRight->Listen(touches.OnCell, touches.OnDrag, dragItem);
    _itemsLeft->Listen(touches.OnBeltClick, touches.OnBeltDrag, dragItem);
    for (const auto& button : {_change, _nameButton})
        if (button) button->Listen(touches.OnName);
    // There is no texture without a figure. The image is then switched off and the shade shown in
    // its place.
    const auto figure = _player3d ? _player3d->TargetTexture() : nullptr;
    if (_rawImage) _rawImage->SetTexture(figure), _rawImage->SetEnabled(figure != nullptr);
    if (_shade) _shade->SetActive(!figure);
    if (_skillsButton) _skillsButton->Show();
}
void UIInventoryInfoPanelNEW::Unlisten() {
    for (const auto& button : {_change, _nameButton})
        if (button) button->Unlisten();
}

void UIInventoryInfoPanelNEW::Set(const std::string& playerName, int level) {
    _playerName->SetText(playerName);
    _level->SetText(engine::ToText(level));
}
void UIInventoryInfoPanelNEW::Refresh() {
    _itemsRight->Refresh();
    _itemsLeft->Refresh();
    if (_artefactShower) RefreshEffects();
}
// Needs _artefactShower, which Refresh checks before it calls this.
void UIInventoryInfoPanelNEW::RefreshEffects() {
    const auto rows = _artefactShower->GetSummaryParameters();
    for (std::size_t i = 0; i < _effectsInCharacter.size(); ++i) {
        // The rows are fixed in number: with 3 parameters and 5 rows, the last two are hidden.
        // Parameters beyond the last row aren't shown.
        _effectsInCharacter[i]->Object().SetActive(i < rows.size());
        if (i < rows.size()) _effectsInCharacter[i]->Set(rows[i]);
    }
    const auto health = _artefactShower->GetPlayerParameter(FightParametersType::Health);
    if (!_healthAddByArtefact || !health) return;
    _healthAddByArtefact->SetText(health->AddValue);
    _healthAddByArtefact->SetColor(health->AddValueColor);
}
void UIInventoryInfoPanelNEW::Highlight(const UIDragContainerDisplay& grid, int index, bool on) {
    // An index past the last cell is ignored, but it must not be negative.
    if (index >= static_cast<int>(grid.Cells().size())) return;
    AbstractDragCell& cell = *grid.Cells()[index];
    on ? cell.Select() : cell.Deselect();
}
void UIInventoryInfoPanelNEW::SetSlot(const UIDragContainerDisplay& grid, int index, const std::string& hint,
                                      const std::string& sprite) {
    // The index must be that of an existing cell, as nothing checks it here.
    auto* cell = grid.Cells()[index]->Get<UIDragItemCell>();
    if (!cell) return;
    cell->SetBackground(sprite);
    if (!cell->Get<ui::HintStatusComponent>()) return;
    const bool isLeft = &grid == _itemsLeft.Get();
    // The hint is shifted towards the inside of the sheet, 70 to the right from the left grid and
    // 70 to the left from the other.
    cell->Get<ui::HintStatusComponent>()->Set(hint, cell->GetTransform(), {isLeft ? 70.f : -70.f, 0, 0},
                                              isLeft ? ui::HintDirection::Right : ui::HintDirection::Left);
    cell->Get<ui::HintStatusComponent>()->SetButtonTransformDisable(true);
}
// Works only after SetBelt, which makes the cells, and for an index among them.
engine::Vector3 UIInventoryInfoPanelNEW::GetBeltCellPosition(int index) const {
    return _itemsLeft->Cells()[index]->GetTransform().Position();
}
void UIInventoryInfoPanelNEW::SetCharacteristic(const std::string& uid, float value, float max, bool instantly) {
    // The first view with this uid is set at once or through Show, and the search ends there. An
    // unknown uid changes nothing.
    for (const auto& each : _characteristics)
        if (each && each->Uid == uid) return instantly ? each->Set(value, max) : each->Show(value, max);
}

}  // namespace items

COMPONENT(items::UIInventoryInfoPanelNEW)
