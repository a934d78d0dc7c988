#include "engine/container/Service.h"
#include "game/offers/idols/CollectIdols.h"

namespace offers {

// Shows the player the idols that he gets. There are none yet.
class IdolCollectSystem final : public engine::Implements<> {
public:
    explicit IdolCollectSystem(CollectIdols& collectIdols) {
        collectIdols.Listen(this, [](const CollectIdolsValue& value) { value.OnComplete(); });
    }
};

}  // namespace offers

STAND_IN(offers::IdolCollectSystem)
