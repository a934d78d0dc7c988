#pragma once
// Elements that show their own highlight: a hand that drags a thing to where it belongs.

#include "engine/time/Tween.h"
#include "game/ui/highlight/InteractableComponent.h"

namespace items {
class UIDragItemCell;
}
namespace ui {
class InteractableSelecterInventory;
}

namespace chains {

class InteractableManager;

// A cell of the belt.
class InteractableComponentBelt final : public ui::InteractableComponent {
public:
    FIELDS_AFTER(ui::InteractableComponent)
    void ListenSelect(engine::Callback<const std::string& /*uid*/> onSelect) { _onSelect = std::move(onSelect); }
    void SetIsSelected(bool selected) override;

private:
    void OnEnable() override {}
    engine::Callback<const std::string&> _onSelect;
};

class InteractableComponentDrag : public ui::InteractableComponent {
public:
    void Inject(ui::InteractableSelecterInventory* finger);
    FIELDS_AFTER(ui::InteractableComponent)
    bool IsCustomizedSelect() const override { return true; }
    void Deselect() override;

protected:
    void OnEnable() override {}
    void OnDisable() override { Deselect(); }
    void Drag(const engine::Transform& from, const engine::Transform& to);  // again and again
    void Rest(const engine::Transform& at);

private:
    bool Show(const engine::Transform& at, bool withHand);
    engine::Ref<ui::InteractableSelecterInventory> _finger;
    engine::Tween _move;
};

// A cell of the backpack, whose thing belongs elsewhere.
class InteractableComponentInventory final : public InteractableComponentDrag {
public:
    FIELDS_AFTER(InteractableComponentDrag)
    void Set(const std::string& uid, engine::Transform& target);
    void SetComponentUid(const std::string&) override {}
    void OnStart() { _dragged = ComponentUid(), _draggedPath = Path(); }  // he begins to drag it
    void Select() override;
    void Click() override { Report(_draggedPath, _dragged); }

private:
    std::string _dragged, _draggedPath;
    engine::Ref<engine::Transform> _target;
};

// What a station takes, "WoodInput": from the cell "Wood" of its window.
class InteractableComponentStationInput final : public InteractableComponentDrag {
public:
    void Inject(InteractableManager* manager) { _manager = manager; }
    FIELDS_AFTER(InteractableComponentDrag)
    void Select() override;
    void Click() override;

private:
    InteractableManager* _manager = nullptr;
    engine::Ref<items::UIDragItemCell> _cell;
};

// What a station gives.
class InteractableComponentStationOutput final : public InteractableComponentDrag {
public:
    void Inject(InteractableManager* manager) { _manager = manager; }
    FIELDS_AFTER(InteractableComponentDrag)
    void Select() override;

private:
    InteractableManager* _manager = nullptr;
};

}  // namespace chains
