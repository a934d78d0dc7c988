/*
 * Draws a random prize when the popup opens, shows it and gives it when the player takes it. The
 * prize waits in _item between Show and OnTake; closing by the other button gives nothing.
 */
#include "game/offers/missing/VideoUnavailablePopup.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <utility>

namespace offers {

void UIVideoUnavailablePopup::Listen(engine::Callback<> take, engine::Callback<> close) {
    _takeButton->Listen(std::move(take));
    _closeButton->Listen(close);
    ListenClose(std::move(close));
}
void UIVideoUnavailablePopup::Unlisten() { _takeButton->Unlisten(), _closeButton->Unlisten(); }
void UIVideoUnavailablePopup::Show(const std::optional<items::ItemForAdd>& prize) {
    _slot->Object().SetActive(prize.has_value());
    if (prize) _slot->Set(*prize);
}

void VideoUnavailablePopup::Show() {
    const auto [uid, quantity] = _dropContainersData.GetRandomPrizeFromContainer("Support_Item", _random);
    // Clears a prize that was shown but not taken, so that a failed draw cannot hand out the old
    // one. An empty uid or an unknown item leaves _item empty, and the slot is hidden.
    _item.reset();
    if (const items::Item* item = uid.empty() ? nullptr : _items.Get(uid))
        _item = items::ItemForAdd::Of(*item, quantity);
    _view->Show(_item);
    Extends::Show();
}
void VideoUnavailablePopup::Listen() {
    _view->Listen({this, &VideoUnavailablePopup::OnTake}, {this, [this] { CloseSelf(); }});
}
void VideoUnavailablePopup::OnTake() {
    CloseSelf();
    // Emptied as it is read, so a second call finds no prize and gives nothing.
    const auto prize = std::exchange(_item, {});
    if (!prize) return;
    items::AddItemData data{.Items = {prize->Uid, prize->Quantity},
                            .Placement = "video_unavailable",
                            .IfNotEnoughPlaceThenSendToMail = true};
    _addItem.Fire(data);
    // Comes after the signal, so that what its listeners have added by then is in the save.
    _dataService.Save();
}

}  // namespace offers

COMPONENT(offers::UIVideoUnavailablePopup)
SERVICE(offers::VideoUnavailablePopup)
