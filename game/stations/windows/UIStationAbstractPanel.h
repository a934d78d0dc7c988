#pragma once
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/table/Ingredient.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/Panels.h"

#include <cstdint>
#include <string>
#include <vector>

namespace stations {

struct StationRecipe;

// The panel of a station: most have a button that hurries its work, some one that takes all, and those whose storages
// the player fills or empties himself show them cell by cell.
class UIStationAbstractPanel : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _speedUp, _takeAll, _gridInput, _gridOutput)
    void Listen(engine::Callback<> onCollect, engine::Callback<> onSpeedUp);
    void Unlisten() override;
    void ShowButtonSpeedUp(bool show);

    // The grid is found by the beginning of the storage's name: "Input" or "Output".
    void ContainerListen(items::IStorage& storage, const items::AbstractDragCell::Touch& onTouch = {},
                         const items::AbstractDragCell::Touch& onDrag = {}, items::UIDragItem* dragItem = nullptr);
    void ContainerUnlisten(items::IStorage& storage);
    void Refresh(items::IStorage& storage);
    // What the recipe takes stands in the input cells, with how much of it, as long as nothing lies there; the others
    // are hidden.
    virtual void OpenCraftWindow(const StationRecipe* recipe);

    static std::string Format(std::int64_t seconds);  // 59, 1:05, 60:00

protected:
    enum class Side { Input, Output };  // guides find a cell by this and by what belongs there: "InputLog"
    void Expect(Side side, const std::vector<items::Ingredient>& things) const;
    static void FadeAway(ui::UISimpleButton& button);  // what it was for is done

    engine::Ref<ui::UISimpleButton> _speedUp, _takeAll;  // each may be missing
    engine::Ref<items::UIDragContainerDisplay> _gridInput, _gridOutput;

private:
    items::UIDragContainerDisplay* GetContainer(const items::IStorage& storage) const;
};

}  // namespace stations
