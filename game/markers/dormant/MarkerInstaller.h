#pragma once
#include "engine/container/Container.h"

#include <memory>
#include <vector>

namespace app {
struct OnPickupDropContainer;
}
namespace loot {
class DropContainerComponent;
}

namespace markers {

struct ListenMarker;
class Marker;

// Icons of the HUD over loot: a tap opens what they stand over. Nobody makes it.
class MarkerInstaller final : public engine::Implements<> {
public:
    MarkerInstaller(ListenMarker& listenMarker, app::OnPickupDropContainer& onPickup);
    ~MarkerInstaller();
    void Create(const std::vector<loot::DropContainerComponent*>& containers, bool withArrow);  // true: for guides, too

private:
    ListenMarker& _listenMarker;
    app::OnPickupDropContainer& _onPickup;
    std::vector<std::unique_ptr<Marker>> _markers;
};

}  // namespace markers
