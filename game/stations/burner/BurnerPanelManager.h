#pragma once
#include "engine/gui/Image.h"
#include "game/items/backpack/IBackpack.h"
#include "game/items/cells/AbstractDragCell.h"

#include <string>
#include <vector>

namespace app {
struct StatisticsAdd;
}
namespace engine {
class Animator;
class Clock;
class Text;
}  // namespace engine
namespace items {
class SelectionManager;
class UIDragContainerDisplay;
class UIDragItem;
}  // namespace items
namespace ui {
class HintStatusComponent;
class UISimpleButton;
class UISwitchButton2;
}  // namespace ui

namespace stations {

class BurnerFiller;
class BurnerManager;

// A cell of the burner: it glows while it is empty, and what burns there flares up.
class BurnerCell final : public items::AbstractDragCell {
public:
    FIELDS_AFTER(items::AbstractDragCell, _fire, _flare)
    void Set(items::Cell& cell) override;
    void Clear() override;
    void ShowBlocked(bool) override {}
    void ShowAnimation();

private:
    engine::Ref<engine::SceneObject> _fire;
    engine::Ref<engine::Animator> _flare;
};

class BurnerPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _fuelCells, _flyTime, _burnButton, _fillButton, _fillHint, _burnHint, _burnAnimator,
                 _fuelScale, _gauge, _gaugeSpeed, _futureGauge)
    struct Actions {
        engine::Callback<> OnBurn, OnFill, OnFuelScale;
        items::AbstractDragCell::Touch OnClick, OnDrag;
    };
    struct Shown {
        int Fuel = 0, Future = 0, Max = 0;
        bool CanBurn = false, CanFill = false;
        std::string FillHint;
    };
    std::vector<items::AbstractDragCell*> GetCells() const;
    void SetInventory(items::IStorage& fuel);
    void Listen(const Actions& actions, items::UIDragItem* dragItem);
    void Unlisten() override;
    void Refresh(const Shown& shown);
    void ShowBurnAnimation();

private:
    void Update() override;
    engine::Ref<items::UIDragContainerDisplay> _fuelCells;
    engine::Ref<engine::Text> _flyTime;
    engine::Ref<ui::UISwitchButton2> _burnButton, _fillButton;
    engine::Ref<ui::HintStatusComponent> _fillHint, _burnHint;
    engine::Ref<engine::Animator> _burnAnimator;
    engine::Ref<ui::UISimpleButton> _fuelScale;
    engine::Ref<engine::Image> _gauge, _futureGauge;
    float _gaugeSpeed = 3, _target = 0;
};

struct BurnerPanelManagerNeeds {
    using FromContainer = void;
    BurnerManager& _burner;
    BurnerFiller& _filler;
    items::SelectionManager& _selection;
    items::UIDragItem* _dragItem;
    engine::Clock& _clock;
    app::StatisticsAdd& _statisticsAdd;
};

// The burner beside the backpack: what lies in it, how full it is, and for how long that lasts.
class BurnerPanelManager final
    : public engine::Extends<ui::PanelManager<BurnerPanel>, items::IBackpack, engine::ITickable>,
      BurnerPanelManagerNeeds {
public:
    BurnerPanelManager(BurnerPanel* view, BurnerPanelManagerNeeds needs)
        : Extends(view), BurnerPanelManagerNeeds(needs) {}
    std::string Uid() const override { return "Burner"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;
    void Tick() override;
    std::vector<items::AbstractDragCell*> GetCells() const { return _view->GetCells(); }  // of the fuel

private:
    void Refresh();
    void OnBurn();
    double _nextRefresh = 0;
    int _openings = 0;
    bool _isOpen = false;
};

}  // namespace stations
