/*
 * Opens the window on an item, keeps the item and its artefact figures, and fills a page from them
 * at each click on a bookmark. Opening goes from the window's head to the bookmarks and then to
 * the asked page. Both opening and clicking pass through OnBookmark, so each page shown is
 * reported to analytics.
 */
#include "game/items/descriptions/EncyclopediaWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/localization/Localization.h"
#include "game/items/descriptions/GlobalMapDrop.h"
#include "game/items/table/Items.h"
#include "game/stations/model/Stations.h"

namespace items {

void EncyclopediaWindowManager::Listen() { _view->Listen({this, &EncyclopediaWindowManager::OnClose}); }
void EncyclopediaWindowManager::OnClose() { CloseSelf(); }

void EncyclopediaWindowManager::Open(EncyclopediaWindowValue value) {
    if (!value.Item || !_view) return;
    // Kept for OnBookmark, which reads them on clicks long after value is gone.
    _item = value.Item, _rare = value.Rare, _artefactUnique = value.ArtefactUnique;
    const std::string& uid = _item->Uid.Uid;
    _view->Set(engine::Upper(_localization.Get(uid, "Name")), _localization.Get(uid, "Description"), _item->Icon);
    _view->SetStars(value.Stars);
    _view->SetRare(_rare);
    _view->SetArtefact(_artefactShower.GetArtefactInfo(_artefactUnique));
    _view->Bookmarks().SetView(GetTypesForItem(*_item));
    _view->Bookmarks().ListenOnClick({this, &EncyclopediaWindowManager::OnBookmark});
    // Called directly, since Select below moves the bookmark without running the callback.
    OnBookmark(value.Type);
    _view->Bookmarks().Select(value.Type);
}
std::vector<EncyclopediaBookMarksType> EncyclopediaWindowManager::GetTypesForItem(const Item& item) const {
    using enum EncyclopediaBookMarksType;
    const std::string& uid = item.Uid.Uid;
    // Main is there for each item. A thing that can't be made gets WhereFind even without places,
    // and its page then shows the block for none.
    std::vector types{Main};
    const bool isMade = _stations.GetRecipeWithResult(uid) || _items.GetRecipeWithResultItem(uid);
    if (!isMade || _places.GetPlaces(uid)) types.push_back(WhereFind);  // nobody is to search for bricks
    if (isMade) types.push_back(WhereCraft);
    if (!_stations.GetRecipesWithIngredient(uid).empty() || !_items.GetRecipesWithIngredient(uid).empty())
        types.push_back(WhereUse);
    return types;
}
void EncyclopediaWindowManager::OnBookmark(EncyclopediaBookMarksType type) {
    _view->ShowBlock(type, *_item, _rare, _artefactUnique);
    _analytics.ShowEncyclopedia(_item->Uid.Uid, engine::ToText(type));
}

}  // namespace items

SERVICE(items::EncyclopediaWindowManager)
TRAIT(items::EncyclopediaWindowManager, ui::RequiredPauseSettings())
