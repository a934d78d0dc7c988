#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/player/health/PlayerStatus.h"

namespace offers {

// Shows a quick way out to a player who has nothing against his hunger, or for his wound.
class FoodOfferListener final : public engine::Implements<> {
public:
    FoodOfferListener(items::FoodOfferNeed& need, chains::UsefulHintsShow& hints) {
        need.Listen(this, [&hints](const std::string& lacks) {
            if (const chains::UsefulHintsType hint = HintFor(lacks); hint != chains::UsefulHintsType::None)
                hints.Fire(hint);
        });
    }

private:
    static chains::UsefulHintsType HintFor(const std::string& lacks) {
        using enum chains::UsefulHintsType;
        if (engine::Contains(lacks, "Poison")) return Antidot;
        if (engine::Contains(lacks, "Bleeding") || lacks == "Health") return Health;
        if (lacks == player::PlayerStatus::THIRST) return Water;
        return lacks == player::PlayerStatus::HUNGER ? Food : None;
    }
};

}  // namespace offers

SERVICE(offers::FoodOfferListener)
