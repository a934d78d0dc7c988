/*
 * Shows the skull count, a pulsing light and an arrow towards the nearest treasure. The meter
 * looks for the nearest one and reports a level and the object when either changes. The manager
 * passes the level to the view and keeps the object, from which it works out the arrow's angle at
 * each tick. The view drives the lights by itself from the level.
 */
#include "game/loot/treasures/TreasuresHud.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/loot/treasures/ITreasuresCreator.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>

namespace loot {

void TreasuresDistanceMeter::Tick() {
    if (_clock.Game() < _next) return;
    _next = _clock.Game() + 1;
    // With no treasures this stays infinite, so no reach is met and the level is 0.
    float least = std::numeric_limits<float>::infinity();
    engine::SceneObject* closest = nullptr;
    for (const auto& each : _treasures) {
        // A treasure that is gone stays in the list as an empty reference until removed, and is
        // passed over.
        if (!each) continue;
        const float distance = (each->GetTransform().Position() - _player.GetTransform().Position()).Length();
        if (distance < least) least = distance, closest = each.Get();
    }
    int level = 0;
    // Counts the reaches that the distance lies within: with 30, 20 and 10 a distance of 15 gives
    // level 2. Their order does not matter.
    for (const float reach : _settings.TreasuresDistanceToShine) level += least < reach;
    // Beyond all reaches the object is withheld as well, so the arrow goes out with the light.
    if (!level) closest = nullptr;
    if (level == _level && _closest == closest) return;
    _level = level, _closest = closest;
    _onChange(level, closest);
}

// --- What is seen ---

void TreasuresHudView::SetCount(int count, int most) {
    // A bound that is still negative is shown as 0.
    _count->SetText(engine::Format("{0}/{1}", count, std::max(most, 0)));
}
void TreasuresHudView::Point(bool isShown, float degrees) {
    _arrow->SetActive(isShown);
    _arrow->GetTransform().SetLocalEulerAngles({0, 0, degrees});
}
void TreasuresHudView::Update() {
    if (!_level) return _light1->SetAlpha(0), _light2->SetAlpha(0);
    // At 0.6 a level of 2 gives 1.2 beats a second. Real time is used, so the pace does not follow
    // game time.
    _beat += _startShineSpeed * float(_level) * GetWorld().GetClock().RealDelta();
    // Brings the cosine from -1..1 to 0..1.
    const float wave = 0.5f + 0.5f * std::cos(_beat * 2 * std::numbers::pi_v<float>);
    // The lights take turns: at wave 1 the alphas are 1 and 0.5, at wave 0 they are 0.5 and 1.
    _light1->SetAlpha(0.5f + 0.5f * wave), _light2->SetAlpha(1 - 0.5f * wave);
    // The first light grows from 1 to 1.25 as it fades.
    _light1->GetTransform().SetLocalScale(engine::Vector3::One() * (1.25f - 0.25f * wave));
}

void TreasuresHudManager::Listen() {
    // The signal comes only with a change, so the present numbers are shown first.
    _view->SetCount(_collector.GetCurrentCollected(), _collector.GetCurrentMax());
    _collector.OnChange().Listen(this, [this](int count, int most) { _view->SetCount(count, most); });
    _meter.Listen({this, [this](int level, engine::SceneObject* closest) {
                       _view->SetLevel(level);
                       _closest = closest;
                   }});
}
void TreasuresHudManager::Unlisten() {
    _collector.OnChange().Unlisten(this);
    _meter.Listen({});
}
void TreasuresHudManager::Tick() {
    if (!_view->Object().ActiveInScene()) return;
    float degrees = 0;
    if (_closest) {
        const engine::Transform& body = _player.GetTransform();
        const engine::Vector3 way = _closest->GetTransform().Position() - body.Position(), look = body.Forward();
        // Heights are left out, so a treasure far below does not bend the direction. The sign
        // turns between the angle about the up axis and the arrow's turn about z: 90 becomes -90.
        degrees = -engine::SignedAngle({look.x, 0, look.z}, {way.x, 0, way.z}, engine::Vector3::Up());
    }
    _view->Point(static_cast<bool>(_closest), degrees);
}

}  // namespace loot

COMPONENT(loot::TreasuresHudView)
SERVICE(loot::TreasuresDistanceMeter)
SERVICE(loot::TreasuresHudManager)
