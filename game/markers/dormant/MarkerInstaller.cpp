#include "game/markers/dormant/MarkerInstaller.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/markers/edges/Marker.h"
#include "game/markers/scene/MarkerSignals.h"

namespace markers {

MarkerInstaller::MarkerInstaller(ListenMarker& listenMarker, app::OnPickupDropContainer& onPickup)
    : _listenMarker(listenMarker), _onPickup(onPickup) {}
MarkerInstaller::~MarkerInstaller() = default;

void MarkerInstaller::Create(const std::vector<loot::DropContainerComponent*>& containers, bool withArrow) {
    constexpr float distance = 5;
    int index = 0;
    for (loot::DropContainerComponent* each : containers) {
        ++index;
        auto marker = std::make_unique<Marker>();
        marker->Uid = "Loot" + engine::ToText(each->Object().Id());
        if (withArrow || each->Uid.starts_with("Tutor")) marker->SupportUid = "TutorialDrop" + engine::ToText(index);
        marker->Icon = "Minimap_icon_dropcontainer";
        marker->Position = each->GetTransform().Position();
        marker->DrawDistance = distance;
        marker->OnClick = {each, [this, each] { _onPickup.Fire(*each); }};
        each->Gone.Listen(this, [this, gone = marker.get()] {
            std::erase_if(_markers, [gone](const auto& known) { return known.get() == gone; });
        });
        _listenMarker.Fire(*marker);
        _markers.push_back(std::move(marker));
    }
}

}  // namespace markers

SERVICE(markers::MarkerInstaller)
