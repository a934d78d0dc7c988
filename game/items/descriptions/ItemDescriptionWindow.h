#pragma once
#include "engine/time/Tween.h"
#include "game/items/descriptions/ItemDescriptionValue.h"
#include "game/ui/windows/WindowPrefab.h"

#include <optional>
#include <string>
#include <vector>

namespace engine {
class Text;
}
namespace ui {
class UISimpleButton;
}

namespace items {

class AbstractItemDescriptionBlock;
class RareTextView;
class TransparentClick;

class ItemDescriptionHeaderPlace : public engine::Component {
public:
    FIELDS(_headerLabel, _infoLabel, _rare)
    void SetTexts(const std::string& header, const std::string& description, int rare);

private:
    engine::Ref<engine::Text> _headerLabel, _infoLabel;
    engine::Ref<RareTextView> _rare;
};
class ArtefactDescriptionHeaderPlace final : public ItemDescriptionHeaderPlace {
public:
    FIELDS_AFTER(ItemDescriptionHeaderPlace, _artefactBrokenState, _artefactDefinedState, _artefactUnDefinedState)
    void SetState(bool isBroken, bool needDefine);

private:
    engine::Ref<engine::SceneObject> _artefactBrokenState, _artefactDefinedState, _artefactUnDefinedState;
};

// The arrow on one side of the popup.
struct ItemDescriptionPointers {
    int Direction = 0;
    engine::Ref<engine::SceneObject> Pointer;
    FIELDS(Direction, Pointer)
};

// Stands beside the element that it tells about, follows it, and closes with it.
class ItemDescriptionWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _rect, _closeBackground, _cnvsGroup, _pointers, _ordinaryHeader,
                 _artefactHeader, _infoButton, _useButtonText, _useButton, _lines, _paper)
    void Listen(engine::Callback<> onClose, engine::Callback<> onUse, engine::Callback<> onInfo);
    void Unlisten() override;

    void SetTexts(const std::string& header, const std::string& description, bool isArtefact, int rare);
    void SetArtefactState(bool isBroken, bool needDefine);
    AbstractItemDescriptionBlock* ShowBlock(const ItemDescriptionValue& value);  // the one that fits, or none
    void ShowUseButton(bool on);
    void SetUseButtonText(const std::string& text);
    void ShowInfoButton(bool on);
    void ShowLines(bool on);
    void StandBeside(engine::Rectangle& element) { _element = &element; }

    void AnimateCanvasGroupOnOpen();
    void AnimateCanvasGroupOnClose();

private:
    void LateUpdate() override;
    void Place();
    void ShowPointer(int place, float height);

    engine::Ref<engine::Rectangle> _rect, _element;
    engine::Ref<TransparentClick> _closeBackground;
    engine::Ref<engine::Group> _cnvsGroup;
    std::vector<ItemDescriptionPointers> _pointers;
    engine::Ref<ItemDescriptionHeaderPlace> _ordinaryHeader;
    engine::Ref<ArtefactDescriptionHeaderPlace> _artefactHeader;
    engine::Ref<ui::UISimpleButton> _infoButton, _useButton;
    engine::Ref<ui::UISimpleButton> _paper;  // the sheet itself: a tap puts it away
    engine::Ref<engine::Text> _useButtonText;
    engine::Ref<engine::SceneObject> _lines;
    engine::Callback<> _onClose;
    engine::Tween _fade;
};

}  // namespace items
