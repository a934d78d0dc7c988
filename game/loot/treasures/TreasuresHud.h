/*
 * Declares a meter that measures the distance to known treasures, a panel that draws, and a
 * manager that joins the two with the collector's count. The meter knows just those treasures that
 * are handed to it through AddTreasure(). Listen() must run before the meter's findings reach the
 * panel, and Unlisten() cuts both sources off again.
 */
#pragma once
// How many skulls he carries, and where the next one lies. Nobody binds this yet.

#include "game/ui/windows/Hud.h"
#include "game/ui/windows/Panels.h"

#include <vector>

namespace actions {
class Movement;
}
namespace app {
struct ExtraSettings;
}
namespace engine {
class Clock;
class Image;
class Text;
}  // namespace engine

namespace loot {

struct ITreasuresCollector;

// Tells how near the nearest one is: 0 for too far, then the more the nearer.
class TreasuresDistanceMeter final : public engine::Implements<engine::ITickable> {
public:
    TreasuresDistanceMeter(app::ExtraSettings& settings, actions::Movement& player, engine::Clock& clock)
        : _settings(settings), _player(player), _clock(clock) {}
    // There is room for one listener; a new one replaces the last.
    void Listen(engine::Callback<int, engine::SceneObject*> onChange) { _onChange = std::move(onChange); }
    void AddTreasure(engine::SceneObject& treasure) { _treasures.emplace_back(&treasure); }
    void RemoveTreasure(engine::SceneObject& treasure) {
        // Removes every entry of this treasure, should it have been added twice.
        std::erase_if(_treasures, [&](const auto& each) { return each == &treasure; });
    }
    void Tick() override;  // looks once a second

private:
    app::ExtraSettings& _settings;
    actions::Movement& _player;
    engine::Clock& _clock;
    engine::Callback<int, engine::SceneObject*> _onChange;
    std::vector<engine::Ref<engine::SceneObject>> _treasures;
    // In game seconds. Starting at 0 lets the first tick look at once.
    double _next = 0;
    // Level and object as last reported; a new report is made only if one of them differs.
    int _level = 0;
    engine::Ref<engine::SceneObject> _closest;
};

class TreasuresHudView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _count, _arrow, _light1, _light2, _startShineSpeed)
    void SetCount(int count, int most);
    // Only stores the number; Update() turns it into light.
    void SetLevel(int level) { _level = level; }
    // The angle is in degrees about the arrow's z axis.
    void Point(bool isShown, float degrees);

private:
    void Update() override;
    engine::Ref<engine::Text> _count;
    engine::Ref<engine::SceneObject> _arrow;
    engine::Ref<engine::Image> _light1, _light2;
    float _startShineSpeed = 0.6f;  // beats a second for each level
    // Counted in beats and added up, so a change of level alters the pace without a jump in the
    // light.
    float _beat = 0;
    int _level = 0;
};

class TreasuresHudManager final
    : public engine::Extends<ui::PanelManager<TreasuresHudView>, ui::IHud, engine::ITickable> {
public:
    TreasuresHudManager(TreasuresHudView* view, ITreasuresCollector& collector, TreasuresDistanceMeter& meter,
                        actions::Movement& player)
        : Extends(view), _collector(collector), _meter(meter), _player(player) {}
    std::string Uid() const override { return "Treasures"; }
    void Listen() override;
    void Unlisten() override;
    // Turns the arrow at each tick, though the meter looks just once a second, so it follows the
    // player's own turning.
    void Tick() override;

private:
    ITreasuresCollector& _collector;
    TreasuresDistanceMeter& _meter;
    actions::Movement& _player;
    // Set by the meter's report; empty hides the arrow.
    engine::Ref<engine::SceneObject> _closest;
};

}  // namespace loot
