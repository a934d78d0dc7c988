#include "game/player/hud/LocationNowComponent.h"

#include "engine/scene/ComponentType.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/LocationZonesManager.h"

#include <map>

namespace player {

void LocationNowComponent::Start() {
    _name = Get<framework::TextLocalization>();
    _mapLocationLoad->Listen(this, [this](const std::string&) { ShowCurrent(); });
    ShowCurrent();
}
void LocationNowComponent::ShowCurrent() { Set(world::LocationZonesManager::CurrentZone); }
void LocationNowComponent::Set(const std::string& zone) {
    static const std::map<std::string, std::string> names{
        {"FirstZone", "Zone.DryLakes"}, {"SecondZone", "Zone.HighMountains"}, {"ThirdZone", "Zone.ShakyPlateau"}};
    if (const auto name = names.find(zone); name != names.end() && _name) _name->Set(name->second);
}

}  // namespace player

COMPONENT(player::LocationNowComponent)
