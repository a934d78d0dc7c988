#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Clock;
class Later;
class Text;
}  // namespace engine
namespace money {
struct CoinsAdd;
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
    engine::Later& _later;
    PerkAddSignal& _perkAdd;
    money::CoinsAdd& _coinsAdd;
};

// Tells of cards, coins and ferrite that the player gets. Those that come while one is read wait for its end.
class TopAddWindowManager final : public engine::Implements<>, TopAddWindowManagerNeeds {
public:
    explicit TopAddWindowManager(TopAddWindowManagerNeeds needs);

private:
    void Show(TopAddWindowView::Kind kind, int count);
    double _pauseTime = 0;
};

}  // namespace offers
