#pragma once
#include "game/framework/tables/Table.h"
#include "game/items/table/Item.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/stations/timed/StationStorageManager.h"

#include <vector>

namespace app {
struct BackpackClose;
}
namespace engine {
class Random;
class Text;
}  // namespace engine
namespace items {
class Items;
}
namespace ui {
struct OnBack;
}

namespace stations {

// What may lie under the tree.
struct ChristmasGifts final : engine::Trackable {
    std::vector<items::ThingType> List;
    FIELDS(List)
};

// The tree as it stands: a toy shines for each of the recipe's ingredients that hangs there.
class ChristmasTreeView final : public engine::Component {
public:
    FIELDS(_toys)
    void Show(int toy, bool on);

private:
    std::vector<engine::Ref<engine::SceneObject>> _toys;
};

class UIChristmasPanel final : public UIStationAbstractPanel {
public:
    FIELDS_AFTER(UIStationAbstractPanel, _makeGiftsPanel, _takeGiftsPanel, _takeGiftsAndClose, _videoButtons,
                 _dublonsCount)
    void ListenGifts(engine::Callback<> onTakeAndClose, engine::Callback<int /*gift*/> onOpen);
    void Unlisten() override;
    void OpenCraftWindow(const StationRecipe* recipe) override;
    void OpenTakeGiftsWindow(int dublons, const std::vector<bool>& open);
    void OpenGift(int gift) const { FadeAway(*_videoButtons[gift]); }

private:
    engine::Ref<engine::SceneObject> _makeGiftsPanel, _takeGiftsPanel;
    engine::Ref<ui::UISimpleButton> _takeGiftsAndClose;
    std::vector<engine::Ref<ui::UISimpleButton>> _videoButtons;  // for the dublons, and for the second gift
    engine::Ref<engine::Text> _dublonsCount;
};

struct ChristmasManagerNeeds {
    using FromContainer = void;
    ChristmasGifts& _gifts;
    items::Items& _items;
    engine::Random& _random;
    money::DublonSignals _dublons;
    app::BackpackClose& _backpackClose;
    ui::OnBack& _onBack;
};

// A tree to decorate. Once all toys hang there it gives one gift, and two more for a video each. No table row is of its
// kind.
class ChristmasManager final : public StationStorageManager, ChristmasManagerNeeds {
public:
    ChristmasManager(UIChristmasPanel* view, StationStorageManagerNeeds needs, ChristmasManagerNeeds more)
        : StationStorageManager(view, needs), ChristmasManagerNeeds(more), _view(view) {}
    std::string Uid() const override { return "Christmas"; }

private:
    void Begin() override;
    void Refresh() override;
    bool Takes(int cell, const items::CellContent& offered) const override;
    bool GivesByHand() const override { return false; }
    bool Hangs(int toy) const;
    bool IsOpen(int gift) const;
    void ShowGifts();
    void OnCollect();
    void OnOpenCell(int gift);
    void OnTakeGiftAndClose();
    const engine::Ref<UIChristmasPanel> _view;
};

}  // namespace stations
