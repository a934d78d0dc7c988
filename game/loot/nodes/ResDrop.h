#pragma once
#include "engine/container/Container.h"

namespace offers {
struct IdolResHit;
struct PerkResHit;
}  // namespace offers

namespace loot {

class AbstractResComponentMarker;
struct AbstractResHit;
struct FreeResHit;
struct ResHit;
struct TreasureResHit;

struct ResDropNeeds {
    using FromContainer = void;
    AbstractResHit& _abstractResHit;
    ResHit& _resHit;
    FreeResHit& _freeResHit;
    offers::PerkResHit& _perkResHit;
    TreasureResHit& _treasureResHit;
    offers::IdolResHit& _idolResHit;
};

// Hands each blow to whoever knows that kind of thing: nodes, single things, cards, treasures, idols.
class ResDrop final : public engine::Implements<>, ResDropNeeds {
public:
    explicit ResDrop(ResDropNeeds needs);
    bool TakeRarity(AbstractResComponentMarker& marker);  // a card, a treasure or an idol; false for all else

private:
    void Click(AbstractResComponentMarker& marker, int quantity);
};

}  // namespace loot
