#pragma once
#include "engine/container/Container.h"
#include "game/markers/texts/TextMarkerComponent.h"

namespace actions {
class Movement;
}
namespace ads {
class AnalyticsRaft;
}
namespace items {
class PlayerBackpacksManager;
}
namespace stations {
class BurnerManager;
}

namespace markers {

// How one kind of words comes and goes. A kind without a controller just fades.
struct ITextMarkerController {
    static constexpr float APPEARANCE_TIME = 1;  // seconds

    virtual ~ITextMarkerController() = default;
    virtual TextMarkerType Type() const = 0;
    virtual void Show(TextMarkerComponent& label, bool shown) = 0;
};

// Tells what a pickaxe is for, unless the player has one.
class TutorialPickAxeMarker final : public engine::Implements<ITextMarkerController> {
public:
    explicit TutorialPickAxeMarker(items::PlayerBackpacksManager& backpacks) : _backpacks(backpacks) {}
    TextMarkerType Type() const override { return TextMarkerType::WithItem; }
    void Show(TextMarkerComponent& label, bool shown) override;

private:
    items::PlayerBackpacksManager& _backpacks;
};

// Asks for fuel, unless there is some.
class HungryBurnerMarker final : public engine::Implements<ITextMarkerController> {
public:
    explicit HungryBurnerMarker(stations::BurnerManager& burner) : _burner(burner) {}
    TextMarkerType Type() const override { return TextMarkerType::WithFuel; }
    void Show(TextMarkerComponent& label, bool shown) override;

private:
    stations::BurnerManager& _burner;
};

// Follows the label that was asked for last, and shows it while the player is neither too far nor too near. The one
// before it fades.
class WatchDisappearController final : public engine::Implements<ITextMarkerController, engine::ITickable> {
public:
    WatchDisappearController(actions::Movement& player, ads::AnalyticsRaft& analytics);
    TextMarkerType Type() const override { return TextMarkerType::Disappear; }
    void Show(TextMarkerComponent& label, bool shown) override;
    void Tick() override;

private:
    void Fade(bool in);
    const engine::Ref<actions::Movement> _player;
    ads::AnalyticsRaft& _analytics;
    engine::Ref<DisappearTextMarkerComponent> _currentComponent;
    bool _isShow = false, _isShowNow = false;  // wanted, and seen
    bool _alreadyShow = false;                 // the first one was reported
};

}  // namespace markers
