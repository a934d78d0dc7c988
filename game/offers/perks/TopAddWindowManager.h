#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <map>

namespace engine {
class Clock;
class Text;
}  // namespace engine
namespace money {
struct CoinsAdd;
}
namespace player {
class HudSight;
}

namespace offers {

struct PerkAddSignal;

// "+3" with the icon of what has come. It puts itself away.
class TopAddWindowView final : public engine::Component {
public:
    FIELDS(_count, _perks, _soft, _ferrite)
    enum class Kind { Perks, Soft, Ferrite };
    void Show(Kind kind, int count);

private:
    engine::Ref<engine::Text> _count;
    engine::Ref<engine::SceneObject> _perks, _soft, _ferrite;
};

struct TopAddWindowManagerNeeds {
    using FromContainer = void;
    TopAddWindowView* _view;
    engine::Clock& _clock;
    player::HudSight& _sight;
    PerkAddSignal& _perkAdd;
    money::CoinsAdd& _coinsAdd;
};

// Tells of cards, coins and ferrite that the player gets. Those that come while one is read wait for its end, and all
// wait until he sees the HUD.
class TopAddWindowManager final : public engine::Implements<engine::ITickable>, TopAddWindowManagerNeeds {
public:
    explicit TopAddWindowManager(TopAddWindowManagerNeeds needs);
    void Tick() override;

private:
    void Add(TopAddWindowView::Kind kind, int count);
    std::map<TopAddWindowView::Kind, int> _waiting;
    double _nextTime = 0;  // when the next one may come
};

}  // namespace offers
