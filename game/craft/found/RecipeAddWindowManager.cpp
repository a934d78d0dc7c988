#include "game/craft/found/RecipeAddWindowManager.h"

#include "engine/animation/Animator.h"
#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/player/hud/HudSight.h"
#include "game/stations/model/Stations.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/WindowLayers.h"

namespace craft {

void RecipeAddWindowView::Show(const std::string& station, const std::string& item, const std::string& stationIcon,
                               const std::string& itemIcon) {
    GetTransform().SetParent(&_hudInterface->GetTransform());
    if (auto* rectangle = GetRectangle()) rectangle->Fill();
    GetTransform().SetLastSibling();
    Object().SetActive(true);
    ui::UISupport::SetSprite(_stationImage.Get(), stationIcon);
    ui::UISupport::SetSprite(_itemImage.Get(), itemIcon);
    _stationTxt->SetText(station);
    _itemTxt->SetText(item);
    _animator->Fire("Show");
}

void RecipeAddWindowManager::Tick() {
    constexpr double toRead = 2.2;
    if (_waiting.empty() || _clock.Real() < _nextTime || !_sight.IsClear()) return;
    _nextTime = _clock.Real() + toRead;
    const std::string next = std::move(_waiting.front());
    _waiting.pop_front();
    ShowNow(next);
}
void RecipeAddWindowManager::ShowNow(const std::string& uid) {
    const items::Item* item = _items.Get(uid);
    const std::string station = _stations.GetStationUidWithRecipe(uid);
    if (!_view || !item) return;
    if (station.empty()) return engine::LogWarning("no station makes what the recipe for " + uid + " teaches");
    _view->Show(engine::Format(_localization.Get("Used", "In"), _localization.Get(station, "Name")),
                _localization.Get(uid, "Name"), _stations.Find(station)->Icon, item->Icon);
}

}  // namespace craft

SERVICE(craft::RecipeAddWindowManager)
COMPONENT(craft::RecipeAddWindowView)
