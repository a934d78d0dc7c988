#include "game/world/dormant/MapLocationButton.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

namespace world {

void MapLocationButtonView::Listen(engine::Callback<> click) { _button->Listen(std::move(click)); }
void MapLocationButtonView::Unlisten() { _button->Unlisten(); }
void MapLocationButtonView::ShowButton(bool shown) const { _button->Object().SetActive(shown); }

MapLocationButtonConditionVisible::MapLocationButtonConditionVisible(app::PlayerOutRaft& outRaft,
                                                                     worldmap::NeedRefreshEnterPlace& refresh) {
    outRaft.Listen(this, [this](bool) { _changeVisible(IsVisible()); });
    refresh.Listen(this, [this](const std::string& building, bool) {
        if (building == "Watchtower") _changeVisible(IsVisible());
    });
}
bool MapLocationButtonConditionVisible::IsVisible() {
    return !app::BlockMechanicsService::IsBlocked(app::EMechanic::GlobalMap);
}

}  // namespace world

COMPONENT(world::MapLocationButtonView)
SERVICE(world::MapLocationButtonConditionVisible)
