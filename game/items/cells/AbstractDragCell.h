#pragma once
#include "engine/gui/PointerEvents.h"
#include "game/ui/hints/HintStatusComponent.h"

#include <string>

namespace engine {
class Text;
}
namespace ui {
class HintStatusManager;
}

namespace items {

class CellSetIcon;
class PlayerBackpacksManager;
class RareView;
class StarsView;
class UIDragItem;
struct Cell;
struct IStorage;
struct Item;

// Takes what a finger lets go over it.
struct IEndDrag {
    virtual ~IEndDrag() = default;
    virtual void EndDrag() = 0;
};

// Shows a cell of a storage, and tells when a finger comes down on it or drops something there.
class AbstractDragCell : public engine::Component,
                         public engine::IPointerDown,
                         public engine::IDragBegin,
                         public engine::IDragMove,
                         public engine::IDragEnd,
                         public IEndDrag,
                         public ui::IHintCell {
public:
    using Touch = engine::Callback<int /*index*/, IStorage&>;

    void Inject(ui::HintStatusManager* hints, PlayerBackpacksManager* backpacks);
    FIELDS(_select, _icon, _label, _fuelIcon, _focusIcon, _rareView, _starsView)

    void Listen(int index, Touch onClick, Touch onDrag, UIDragItem* dragItem, IStorage& storage);
    void Unlisten();
    // When a finger comes down here, and when it lets go: over which object.
    void ListenEndDrag(engine::Callback<> onBeginDrag, engine::Callback<engine::SceneObject*> onEndDrag);
    void UnlistenEndDrag() { ListenEndDrag({}, {}); }

    virtual void Set(Cell& cell);
    virtual void ShowBlocked(bool blocked) = 0;
    virtual void Active();
    virtual void Clear();
    void Select() { SetSelected(true); }
    void Deselect() { SetSelected(false); }
    void Focus(bool on);

    const items::Item* Item() const { return _item; }  // none: the cell shows nothing
    items::Cell* Cell() const { return _cell.Get(); }
    bool HasItem() const override { return _item != nullptr; }

    void OnPointerDown(engine::PointerEvent& event) override;
    void OnBeginDrag(engine::PointerEvent& event) override;
    void OnDrag(engine::PointerEvent& event) override;
    void OnEndDrag(engine::PointerEvent& event) override;
    void EndDrag() override;

protected:
    void OnDisable() override;
    bool IsItemBackpackWithItems() const;  // worn and filled: it can't be dragged
    void SetSelected(bool selected);

    engine::Ref<engine::SceneObject> _select, _fuelIcon, _focusIcon;
    engine::Ref<CellSetIcon> _icon;
    engine::Ref<engine::Text> _label;
    engine::Ref<RareView> _rareView;
    engine::Ref<StarsView> _starsView;

    Touch _onClick, _onDrag;
    engine::Callback<> _onBeginDrag;
    engine::Callback<engine::SceneObject*> _onEndDrag;
    engine::Ref<UIDragItem> _dragItem;
    int _index = -1;
    engine::Ref<IStorage> _storage;
    bool _active = false;   // it shows something
    bool _carries = false;  // the finger has it
    const items::Item* _item = nullptr;
    engine::Ref<items::Cell> _cell;

    ui::HintStatusManager* _hintStatusManager = nullptr;
    PlayerBackpacksManager* _playerBackpacksManager = nullptr;
};

}  // namespace items
