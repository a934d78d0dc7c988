/*
 * Lets a box sink on its parachute, land and break. SetBox gives it contents, speed and the
 * distance it may fall; Init hooks it up to the signals. A hit, the end of the fall, the time on
 * the ground and the player's leaving all lead to Break, which alone decides what is told to the
 * others.
 */
#include "game/loot/airdrops/AirdropBoxEnemyManager.h"

#include "engine/audio/AudioSource.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/loot/airdrops/AirdropSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

#include <cmath>
#include <utility>

namespace loot {

std::string AirdropBoxEnemyManager::GetUid() const { return _model ? _model->Uid : ""; }
engine::Vector3 AirdropBoxEnemyManager::GetPosition() const { return GetTransform().Position(); }

void AirdropBoxEnemyManager::Init() {
    const auto leave = [this] { Break(false); };
    // The signal comes for whatever the player hits, so the box looks for itself. The amount of
    // damage plays no part.
    _needs->_playerDoesDamage.Listen(this, [this](engine::SceneObject* target, float) {
        if (target == &Object()) Break(true);
    });
    _needs->_pause.Listen(this, &AirdropBoxEnemyManager::SetPause);
    _needs->_downToSurface.Listen(this, [leave](const std::string&, engine::SceneObject&) { leave(); });
    _needs->_mapLocationLoad.Listen(this, [leave](const std::string&) { leave(); });
}
void AirdropBoxEnemyManager::SetBox(float speed, BoxData box, float distanceToEnd) {
    _box = std::move(box);
    // The random part is added to the base: a speed of 2 gives 3 to 5 before the container's
    // modifier.
    _speed = (speed + _needs->_random.Float(0.5f * speed, 1.5f * speed)) * _box.SpeedModifier;
    _distanceToEnd = distanceToEnd;
}

// --- It falls ---

void AirdropBoxEnemyManager::Update() {
    if (_isPause || _hasLanded) return;
    engine::Clock& clock = GetWorld().GetClock();
    const float way = _speed * clock.Delta();
    GetTransform().MoveInWorld(engine::Vector3::Up() * -way);
    // The id shifts the sine, so that boxes don't sway in step. The angles are set afresh each
    // frame, not added up, so the box can't tilt further and further.
    const auto swing = static_cast<float>(std::sin(clock.Game() * 1.1 + Object().Id()));
    GetTransform().SetEulerAngles({6 * swing, static_cast<float>(Object().Id() % 360), 4 * swing});
    if ((_distanceToEnd -= way) <= 0) Break(false);
}
void AirdropBoxEnemyManager::OnEnter(engine::Collider& other) {
    if (!_hasLanded && !other.Trigger() && &other.Object() != &Object()) Land();
}
void AirdropBoxEnemyManager::Land() {
    constexpr double liesAbout = 30;
    _hasLanded = true;
    if (_parachute) _parachute->SetActive(false);
    // From here physics moves the box; Update has stopped doing so because of _hasLanded.
    Get<engine::Body>()->SetKinematic(false);
    GetWorld().Get<engine::Later>().In(this, liesAbout, [this] { Break(false); });
}

// --- It breaks ---

void AirdropBoxEnemyManager::Break(bool byPlayer) {
    // Several causes can come together, such as a hit just before the timer runs out. The first
    // one counts, so the contents are given once.
    if (std::exchange(_isBroken, true)) return;
    if (byPlayer) _needs->_airdropBoxDestroyed.Fire(_box);
    if (_particles) {
        constexpr float outlive = 3;
        // Hung beside the box instead of under it, or the particles would go with it.
        _particles->GetTransform().SetParent(GetTransform().Parent());
        _particles->SetActive(true);
        _particles->Destroy(outlive);
        auto* sound = _particles->Get<engine::AudioSource>();
        if (byPlayer && sound && !_breakSounds.empty()) sound->PlayOnce(_needs->_random.Pick(_breakSounds));
    }
    Object().Destroy();
    if (!byPlayer) return _needs->_despawned.Fire(*this, Object());
    _needs->_dyed.Fire(*this, Object());
    _needs->_statisticsAdd.Fire("enemy.dead." + GetUid(), 1);
}

}  // namespace loot

COMPONENT(loot::AirdropBoxEnemyManager)
