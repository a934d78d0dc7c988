#pragma once
#include "engine/time/Tween.h"
#include "game/ui/windows/Panels.h"

namespace engine {
class Image;
class PointerEvent;
class ScrollView;
class Text;
}  // namespace engine

namespace items {

class AbstractDragCell;

// What a finger carries from cell to cell: one picture for all windows.
class UIDragItem final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _icon, _amount)
    void SetItem(const std::string& sprite, const std::string& amount);  // no sprite: nothing shows
    void SetPosition(engine::PointerEvent& finger);
    bool IsTaken(engine::PointerEvent& finger) const { return _finger && _finger != &finger; }  // by another
    void Show() { Object().SetActive(true); }
    void Hide() { Object().SetActive(false); }
    void FlyBack(engine::Vector3 place);  // to where it was taken from

private:
    void Update() override;
    void OnDisable() override { Roll(nullptr, 0), HoverOver(nullptr), _finger = nullptr; }
    void HoverOver(AbstractDragCell* cell);
    void Roll(engine::ScrollView* list, float speed);
    engine::Ref<engine::PointerEvent> _finger;
    engine::Ref<AbstractDragCell> _over;     // where it would land
    engine::Ref<engine::ScrollView> _rolls;  // the list under it
    float _atEdge = 0;                       // seconds that the finger has been at the list's edge
    engine::Tween _flight;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _amount;
};

}  // namespace items
