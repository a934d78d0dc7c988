/*
 * Declares a sheet with two item grids, one for equipment on the right and one for the belt on the
 * left, around the player's name, level, figure and characteristics. The two service pointers come
 * through Inject, while the widgets are references named in the field list. Calls for the left or
 * right grid go to one shared helper that takes the grid as an argument, so both sides follow the
 * same rules. SetEquipment and SetBelt supply the storages, and Listen and Unlisten form a pair
 * around the time the panel takes touches.
 */
#pragma once
#include "game/items/cells/AbstractDragCell.h"
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace actions {
class UITouchpad;
}
namespace engine {
class Text;
class TextureImage;
}  // namespace engine
namespace player {
class EffectSliderView;
class Player3dManager;
class SkillsButton;
}  // namespace player
namespace ui {
class UISimpleButton;
}

namespace items {

class ParameterInfoView;
class UIDragContainerDisplay;
class UIDragItemCell;
struct IArtefactShower;

// The character sheet: who the player is, what he holds and wears, how he is.
class UIInventoryInfoPanelNEW final : public ui::AbstractPanel {
public:
    // Keeps plain pointers and takes no ownership, so both objects must outlive their use by this
    // panel.
    void Inject(player::Player3dManager* player3d, IArtefactShower* artefactShower) {
        _player3d = player3d, _artefactShower = artefactShower;
    }
    // The two injected pointers are left out of this list, since they come through Inject.
    FIELDS_AFTER(ui::AbstractPanel, _playerName, _level, _change, _nameButton, _itemsRight, _itemsLeft, _rawImage,
                 _shade, _rotateTouchpad, _playerDrop, _skillsButton, _characteristics, _effectsInCharacter,
                 _healthAddByArtefact)

    void SetEquipment(IStorage& equipment);  // the right column
    void SetBelt(IStorage& belt);            // the left one; its last cell is the player's figure
    // The belt has a click and a drag handler of its own, so touches there can be treated apart
    // from those on other cells.
    struct Touches {
        AbstractDragCell::Touch OnCell, OnDrag, OnBeltClick, OnBeltDrag;
        engine::Callback<> OnName;
    };
    void Listen(const Touches& touches, UIDragItem* dragItem);
    void Unlisten() override;

    void Set(const std::string& playerName, int level);
    void Refresh();
    // Both highlight calls and both slot calls dereference their grid without a check, so the
    // reference must be set before they are used.
    void HighlightOnLeft(int index, bool on) { Highlight(*_itemsLeft, index, on); }
    void HighlightOnRight(int index, bool on) { Highlight(*_itemsRight, index, on); }
    void SetSlotRight(int index, const std::string& hint, const std::string& sprite) {
        SetSlot(*_itemsRight, index, hint, sprite);
    }
    void SetSlotLeft(int index, const std::string& hint, const std::string& sprite) {
        SetSlot(*_itemsLeft, index, hint, sprite);
    }
    actions::UITouchpad* GetTouch() const { return _rotateTouchpad.Get(); }
    engine::Vector3 GetBeltCellPosition(int index) const;
    void SetCharacteristic(const std::string& uid, float value, float max, bool instantly);

private:
    void RefreshEffects();
    static void Highlight(const UIDragContainerDisplay& grid, int index, bool on);
    void SetSlot(const UIDragContainerDisplay& grid, int index, const std::string& hint, const std::string& sprite);

    engine::Ref<engine::Text> _playerName, _level;
    engine::Ref<ui::UISimpleButton> _change, _nameButton;
    engine::Ref<UIDragContainerDisplay> _itemsRight, _itemsLeft;
    engine::Ref<engine::TextureImage> _rawImage;
    engine::Ref<engine::SceneObject> _shade;  // in the place of his figure, as long as there is none
    engine::Ref<actions::UITouchpad> _rotateTouchpad;
    engine::Ref<UIDragItemCell> _playerDrop;
    engine::Ref<player::SkillsButton> _skillsButton;
    std::vector<engine::Ref<player::EffectSliderView>> _characteristics;
    std::vector<engine::Ref<ParameterInfoView>> _effectsInCharacter;  // attack, defence, speed, luck
    engine::Ref<engine::Text> _healthAddByArtefact;
    // Null until Inject has run, and so is the pointer below.
    player::Player3dManager* _player3d = nullptr;
    IArtefactShower* _artefactShower = nullptr;
};

}  // namespace items
