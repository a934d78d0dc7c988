/*
 * Declares cells and panels that show things, products and videos, and pass touches on to
 * callbacks. The cells hold no game data of their own: Set or a similar call writes into their
 * images and labels, and Listen stores what a touch should do. UIItemCell is the base for tapped
 * cells and lets a subclass add its own mark for selection. UIContainerDisplay builds a row of
 * them over a storage and needs Inject, then Initialize, before Refresh or Listen are of use.
 */
#pragma once
// Cells that no window shows.

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/items/cells/UIDragItemCell.h"
#include "game/ui/widgets/SmallViews.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/Panels.h"

#include <vector>

namespace actions {
class WeaponModels;
}
namespace engine {
class Animator;
class Slider;
}  // namespace engine

namespace items {

class UIDragContainerDisplay;

// A button for a video, with its price, how many are left, and when the next one comes.
class UIVideoCell final : public engine::Component {
public:
    FIELDS(_showButton, _step, _timer, _cost)
    void Listen(engine::Callback<> onClick, const std::string& cost);
    void Unlisten() { _showButton->Unlisten(); }
    // step is what is left and maxStep the full number; below 1 the timer appears. The text of the
    // timer comes separately through SetTime.
    void SwitchTimer(int step, int maxStep);
    void SetTime(const std::string& time) { _timer->SetText(time); }
    // Switches the button's object, not the whole cell, so this component itself stays active.
    void Activate(bool on) { _showButton->Object().SetActive(on); }

private:
    engine::Ref<ui::UISimpleButton> _showButton;
    engine::Ref<engine::Text> _step, _timer, _cost;
};

// A thing that is tapped, with how worn it is. A weapon shows its damage in place of a number.
class UIItemCell : public engine::Component, public engine::IPointerClick {
public:
    // Keeps only the address, so the models must outlive the cell.
    void Inject(const actions::WeaponModels& weapons) { _weapons = &weapons; }
    FIELDS(_icon, _wear, _amount, _weaponIcons)
    void Listen(int index, engine::Callback<int> onClick) { _index = index, _onClick = std::move(onClick); }
    void Unlisten() { _onClick = {}; }
    void OnPointerClick(engine::PointerEvent&) override { _onClick(_index); }
    void Set(items::Cell& cell);
    void Clear();
    // Virtual so that a subclass can show the choice. An override should call this one too, or
    // IsSelected() would no longer agree with the screen.
    virtual void Select() { _isSelected = true; }
    virtual void Deselect() { _isSelected = false; }
    bool IsSelected() const { return _isSelected; }

private:
    engine::Ref<engine::Image> _icon, _wear;
    engine::Ref<engine::Text> _amount;
    engine::Ref<engine::SceneObject> _weaponIcons;
    const actions::WeaponModels* _weapons = nullptr;
    engine::Callback<int> _onClick;
    int _index = 0;
    bool _isSelected = false;
};
// Shows its selection by an extra object, switched together with the flag of the base.
class UIMainBeltCell final : public UIItemCell {
public:
    FIELDS_AFTER(UIItemCell, _chosen)
    void Select() override { UIItemCell::Select(), _chosen->SetActive(true); }
    void Deselect() override { UIItemCell::Deselect(), _chosen->SetActive(false); }

private:
    engine::Ref<engine::SceneObject> _chosen;
};
// Shows a storage in cells of this kind.
class UIContainerDisplay final : public engine::Component {
public:
    // The container is used to instantiate the cells, so it has to be here before an Initialize
    // that needs new ones.
    void Inject(engine::Container* container) { _di = container; }
    FIELDS(_prefab)
    void Initialize(IStorage& storage);
    void Refresh();
    // Reaches only the cells that exist at the time of the call; the number passed to onClick is
    // the index in the storage.
    void Listen(const engine::Callback<int>& onClick);
    void Unlisten();

private:
    engine::Ref<UIItemCell> _prefab;
    // Can be longer than the storage, never shorter after Initialize; the surplus is kept hidden
    // for reuse.
    std::vector<engine::Ref<UIItemCell>> _cells;
    engine::Ref<IStorage> _storage;
    engine::Container* _di = nullptr;
};

// A product in a list.
class UIRegularIAPCell final : public engine::Component {
public:
    FIELDS(_icon, _name, _cost, _sale, _count, _buyButton, _specialOffer)
    void Set(const std::string& header, const std::string& icon, int dublons, const std::string& cost,
             const std::string& sale);
    void Listen(engine::Callback<> onSelect) { _buyButton->Listen(std::move(onSelect)); }
    void Unlisten() { _buyButton->Unlisten(); }
    // Apart from Set, which doesn't touch the badge: a cell reused for another product needs this
    // call as well.
    void SetSpecial(bool on, ui::SpecialOffer::OfferType type) { _specialOffer->Show(on, type); }

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _name, _cost, _sale, _count;
    engine::Ref<ui::UISimpleButton> _buyButton;
    engine::Ref<ui::SpecialOffer> _specialOffer;
};

// Shows a thing that can't be dragged away.
class UIDragPlayerCell final : public UIDragItemCell {
public:
    FIELDS_AFTER(UIDragItemCell)
    void OnPointerDown(engine::PointerEvent&) override {}
    void OnBeginDrag(engine::PointerEvent&) override {}
    void OnEndDrag(engine::PointerEvent&) override {}
};

// What lies in a closed crate.
class UIDropContainerCell : public engine::Component {
public:
    FIELDS(_icon, _count, _name)
    void Set(const items::Item& item, int count, const std::string& name);
    // Blanks icon, count and name but leaves the cell itself visible.
    void Clear();

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _count, _name;
};
class UIDropContainerCellUnknown final : public UIDropContainerCell {
public:
    FIELDS_AFTER(UIDropContainerCell)
};

// The backpack as it once was: pockets, a belt, three buttons.
class UIInventoryPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _inventory, _belt, _dublon, _use, _split, _remove, _inventoryFull)
    struct Actions {
        AbstractDragCell::Touch OnClick, OnDrag;
        engine::Callback<> OnUse, OnSplit, OnRemove;
    };
    // Initializes the pocket grid alone; the belt needs its own call. Refresh then covers both.
    void SetInventory(IStorage& inventory);
    void SetBelt(IStorage& belt);
    void Listen(const Actions& actions, UIDragItem* dragItem);
    void Unlisten() override;
    void Refresh();
    void SetDublon(int count);
    void ShowInventoryFull(bool on);

private:
    engine::Ref<UIDragContainerDisplay> _inventory, _belt;
    engine::Ref<engine::Text> _dublon;
    engine::Ref<ui::UISimpleButton> _use, _split, _remove;
    engine::Ref<engine::SceneObject> _inventoryFull;
};

}  // namespace items
