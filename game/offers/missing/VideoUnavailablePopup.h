/*
 * Declares a popup in two halves: a view that holds the buttons and the prize slot, and a manager
 * that draws the prize, keeps it and gives it. The manager passes its callbacks to the view in
 * Listen and the prize in Show.
 */
#pragma once
#include "game/items/giving/ItemsForAdd.h"
#include "game/ui/windows/WindowManager.h"

#include <optional>

namespace app {
struct AddItemGroup;
}
namespace engine {
class Random;
}
namespace framework {
struct IDataService;
}
namespace items {
class Items;
class UISimpleCell;
}  // namespace items
namespace loot {
class DropContainersData;
}
namespace ui {
class UISimpleButton;
}

namespace offers {

class UIVideoUnavailablePopup final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _takeButton, _closeButton, _slot)
    void Listen(engine::Callback<> take, engine::Callback<> close);
    void Unlisten() override;
    // An empty prize hides the slot. This overload would hide the base's Show by name, so the
    // using line below brings that back.
    void Show(const std::optional<items::ItemForAdd>& prize);
    using SlidingWindowPrefab::Show;

private:
    engine::Ref<ui::UISimpleButton> _takeButton, _closeButton;
    engine::Ref<items::UISimpleCell> _slot;
};

// References only: nothing is owned, and the services have to outlive the popup. The manager
// inherits the struct, so its methods use these members by name.
struct VideoUnavailablePopupNeeds {
    using FromContainer = void;
    app::AddItemGroup& _addItem;
    engine::Random& _random;
    framework::IDataService& _dataService;
    items::Items& _items;
    loot::DropContainersData& _dropContainersData;
};

// Gives a small thing to a player who waited for a video and got none.
class VideoUnavailablePopup final : public engine::Extends<ui::WindowManager<UIVideoUnavailablePopup>, ui::IPopUp>,
                                    VideoUnavailablePopupNeeds {
public:
    VideoUnavailablePopup(UIVideoUnavailablePopup* view, VideoUnavailablePopupNeeds needs)
        : Extends(view), VideoUnavailablePopupNeeds(needs) {}
    void Show() override;
    void Listen() override;

private:
    // Gives what _item holds and empties it; with no prize it just closes the popup.
    void OnTake();
    std::optional<items::ItemForAdd> _item;
};

}  // namespace offers
