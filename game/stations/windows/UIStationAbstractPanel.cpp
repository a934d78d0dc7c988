/*
 * Gives the panels of stations their shared parts: two optional buttons, an input and an output
 * grid, and helpers for fading a button and writing a time. The methods that take a storage go
 * through GetContainer, which picks the grid by the storage's Uid. Expect marks the cells with
 * what belongs in them, and OpenCraftWindow uses it for a recipe's ingredients.
 */
#include "game/stations/windows/UIStationAbstractPanel.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/time/Tween.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/cells/UIDragItemCell.h"
#include "game/items/storage/IStorage.h"
#include "game/stations/model/Station.h"
#include "game/ui/highlight/InteractableComponent.h"

namespace stations {

void UIStationAbstractPanel::Listen(engine::Callback<> onCollect, engine::Callback<> onSpeedUp) {
    if (_speedUp) _speedUp->Listen(std::move(onSpeedUp));
    if (_takeAll) _takeAll->Listen(std::move(onCollect));
}
void UIStationAbstractPanel::Unlisten() {
    if (_speedUp) _speedUp->Unlisten();
    if (_takeAll) _takeAll->Unlisten();
}
void UIStationAbstractPanel::ShowButtonSpeedUp(bool show) {
    if (_speedUp) _speedUp->Object().SetActive(show);
}

// --- Storages, cell by cell ---

items::UIDragContainerDisplay* UIStationAbstractPanel::GetContainer(const items::IStorage& storage) const {
    // Only the prefix counts, so Input1 and Input2 would share one grid. Any other name gives
    // nullptr, which ContainerListen logs while ContainerUnlisten and Refresh pass over it.
    if (storage.Uid().starts_with("Input")) return _gridInput.Get();
    return storage.Uid().starts_with("Output") ? _gridOutput.Get() : nullptr;
}
void UIStationAbstractPanel::ContainerListen(items::IStorage& storage, const items::AbstractDragCell::Touch& onTouch,
                                             const items::AbstractDragCell::Touch& onDrag,
                                             items::UIDragItem* dragItem) {
    auto* grid = GetContainer(storage);
    if (!grid) return engine::LogError("[UIStationAbstractPanel] No grid for " + storage.Uid());
    grid->Initialize(storage);
    grid->Listen(onTouch, onDrag, dragItem);
}
void UIStationAbstractPanel::ContainerUnlisten(items::IStorage& storage) {
    if (auto* grid = GetContainer(storage)) grid->Unlisten();
}
void UIStationAbstractPanel::Refresh(items::IStorage& storage) {
    if (auto* grid = GetContainer(storage)) grid->Refresh();
}
void UIStationAbstractPanel::OpenCraftWindow(const StationRecipe* recipe) {
    // Without a recipe the list is empty, which hides each input cell that holds no item.
    Expect(Side::Input, recipe ? recipe->Consume : std::vector<items::Ingredient>());
}
void UIStationAbstractPanel::Expect(Side side, const std::vector<items::Ingredient>& things) const {
    const auto& cells = (side == Side::Input ? _gridInput : _gridOutput)->Cells();
    for (std::size_t i = 0; i < cells.size(); ++i) {
        // With two things and four cells, of which only the last holds an item, cells 0, 1 and 3
        // are shown and 2 is hidden, so nothing that lies in a cell drops out of sight.
        cells[i]->Object().SetActive(i < things.size() || cells[i]->HasItem());
        if (i >= things.size()) continue;
        const items::Ingredient& thing = things[i];
        if (auto* cell = dynamic_cast<items::UIDragItemCell*>(cells[i].Get()); cell && thing.Item)
            cell->SetBackground(thing.Item->Icon, engine::ToText(thing.Amount));
        if (auto* target = cells[i]->Get<ui::InteractableComponent>())
            target->SetComponentUid((side == Side::Input ? "Input" : "Output") + thing.Thing.Uid);
    }
}

void UIStationAbstractPanel::FadeAway(ui::UISimpleButton& button) {
    constexpr float seconds = 0.5f, larger = 1.3f;
    auto& tweens = button.GetWorld().Get<engine::Tweens>();
    tweens.Fade(button.Object().GetOrAdd<engine::Group>(), 0, seconds);
    // The button is made inactive before its look is reset, so it does not flash back; the next
    // activation then finds it opaque and at scale one, which has to be its usual scale.
    tweens.Scale(button.GetTransform(), larger, seconds).SetEase(engine::Ease::InSine).OnEnd(&button, [&button] {
        button.Object().SetActive(false);
        button.Get<engine::Group>()->SetAlpha(1);
        button.GetTransform().SetLocalScale(engine::Vector3::One());
    });
}

std::string UIStationAbstractPanel::Format(std::int64_t seconds) {
    // Minutes are not split into hours: 3725 gives 62:05.
    if (std::abs(seconds) < 60) return std::to_string(seconds);
    return engine::Format("{0}:{1:D2}", seconds / 60, seconds % 60);
}

}  // namespace stations
