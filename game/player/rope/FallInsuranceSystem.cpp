#include "game/player/rope/FallInsuranceSystem.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "engine/time/Tween.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/FallManager.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/ManAttacher.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/places/PlayerSounds.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/building/ground/TransformBinding.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/rope/FallInsuranceRope.h"
#include "game/player/rope/ReloadOfferSignal.h"
#include "game/ui/widgets/Shading.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/PlayerPlaces.h"
#include "game/world/recall/RecallManager.h"

#include <utility>

namespace player {

FallInsuranceSystem::FallInsuranceSystem(FallInsuranceSystemNeeds needs) : FallInsuranceSystemNeeds(needs) {
    _playerOutRaftSignal.Listen(this, [this](bool isOut) { Insure(isOut && IsInsured()); });
    _playerPlacedOnLocation.Listen(this, [this](engine::Transform&) {
        if (IsElsewhere()) LetGo();
    });
}

bool FallInsuranceSystem::IsInsured() const {
    return !app::BlockMechanicsService::IsBlocked(app::EMechanic::FallInsurance) && _chargeModel.HasCharges() &&
           _flyView->IsOnMaxAltitude() && !IsElsewhere();
}

// Whether he is on the ground, or something else than the raft carries him.
bool FallInsuranceSystem::IsElsewhere() const {
    const engine::Transform* carrier = _playerView->GetTransform().Parent();
    return world::RecallManager::OnSurface || (carrier && carrier != &_raft->Get());
}

void FallInsuranceSystem::Insure(bool on) {
    if (IsReturning()) return;
    _isOut = on;
    if (on) return Catch();
    actions::PlayerSounds* sounds = _playerView->Sounds();
    const bool isLost = actions::FallManager::IsFall && _playerView->IsOutRaftNow() && !IsElsewhere();
    if (isLost && sounds) sounds->PlayFallInsuranceRopeBreak();
    if (_state == State::Catching) _rope->Untie();  // he is back by himself
    _state = State::Idle;
}

// --- Tied on ---

void FallInsuranceSystem::Catch() {
    if (_playerManager.IsDead()) return;  // he may have started the game so, above a deck that hasn't come yet
    const float height = _playerView->PlayerHeight();
    const engine::Vector3 feet =
        _raft->Get().PointToLocal(_playerView->Position()) - engine::Vector3::Up() * (height / 2);
    const auto hold = _closestBuild.GetClosets(feet, height);
    if (!hold) return;  // he is high above the deck, maybe on a ladder
    _hold = *hold;
    _isOut = false;
    _state = State::Catching;
    if (actions::PlayerSounds* sounds = _playerView->Sounds()) sounds->PlayFallInsuranceRopeTightness();
    _rope->Tie(_raft->Get(), _hold.Anchor, _playerView->GetTransform(), &*_armsDrawer);
    _playerLookAtSignal.Fire(_rope->Anchor() + engine::Vector3::Up() * (_settings.actuationDistance / 2), 1);
}

void FallInsuranceSystem::Tick() {
    if (_state == State::Catching && IsElsewhere()) Insure(false);  // a place has taken him in
    if (_state == State::Catching) {
        if (IsStuck() || _playerView->Position().y <= _rope->Anchor().y - _settings.actuationDistance) Lift();
    } else if (_state == State::Idle) {
        constexpr double pause = 0.1;  // he falls past no floor meanwhile
        if (_isOut && _clock.Game() >= _nextLook) {
            _nextLook = _clock.Game() + pause;
            if (IsInsured() && _playerView->IsOutRaft()) Catch();
        }
        if (IsStuck() || IsLost()) PutBack();
    }
}

// Between two islets.
bool FallInsuranceSystem::IsStuck() const {
    constexpr float patience = 1.5f;  // seconds
    return _playerView->HangsFor() > patience && _playerView->IsOutRaftNow() && !IsElsewhere();
}

// Below a landed raft he may walk down a valley, but no deeper than the land goes.
bool FallInsuranceSystem::IsLost() const {
    const float depth = _settings.heightForEmergencyReturn * (world::FlyManager::IsOnSand ? 5 : 1);
    return _playerView->Position().y < _flyView->Position().y + depth && !IsElsewhere();
}

void FallInsuranceSystem::PutBack() {
    // A landed raft has valleys below it, and sometimes there is nothing to tie him to.
    const bool isForgiven = world::FlyManager::IsOnSand || _chargeModel.HasCharges() || _playerManager.IsDead();
    _positionOnRaft->SetOnFreePosition();
    if (!isForgiven) _damage.Fire(false, "Fall", engine::RoundToInt(_health->GetMax() / 3));
}

// --- On his way up. The raft may fly on: all is told in its frame ---

void FallInsuranceSystem::Lift() {
    _state = State::Returning;
    const engine::Vector3 from = _raft->Get().PointToLocal(_playerView->Position()), way = _hold.Anchor - from,
                          to = _hold.Anchor - way.Normalized() * _playerView->PlayerHeight();
    _armsDrawer->PlayRopeClimbAnimation();
    auto climb = [this, from, to](float share) {
        _playerView->SetPosition(_raft->Get().PointToWorld(Lerp(from, to, share)));
    };
    _tweens.Number(this, 0, 1, Distance(from, to) / _settings.climbSpeed, climb)
        .SetEase(engine::Ease::Linear)
        .OnEnd(this, &FallInsuranceSystem::PullUp);
}
void FallInsuranceSystem::PullUp() {
    _rope->Untie();
    _armsDrawer->PlayPullUpAnimation();
    _shading->ShowFromLight({}, 0.5f);
    // All of it comes, even when something else shades the picture meanwhile: he may be dying.
    const auto at = [this](double seconds, auto step) { _later.In(this, seconds, step, engine::Timing::Real); };
    at(0.5, &FallInsuranceSystem::PutOnDeck);
    at(0.7, [this] {
        if (!_playerManager.IsDead()) _shading->ShowFromDark({}, 0.5f);
    });
    at(1.2, &FallInsuranceSystem::Finish);
}
void FallInsuranceSystem::PutOnDeck() {
    if (!IsReturning()) return;
    _positionOnRaft->SetOnFreePosition();
    if (_closestBuild.IsFree(_hold.Landing))
        _playerView->SetPosition(
            _raft->Get().PointToWorld(_hold.Landing + engine::Vector3::Up() * (_playerView->PlayerHeight() / 2)));
    _playerLookAtSignal.Fire(_playerView->PointAhead(), 0.1f);  // no longer up the rope
    _chargeModel.AddCharges(-1);
    if (!_playerManager.IsDead()) _shading->BlackScreen();
}
void FallInsuranceSystem::Finish() {
    if (!IsReturning()) return;
    _state = State::Idle;
    _armsDrawer->EndClimb();
    if (_playerView->Sounds()) _playerView->Sounds()->StopPlay();
    if (!_chargeModel.HasCharges() && !_playerManager.IsDead()) _showReloadOfferSignal.Fire();
}

// Something has put him on the ground.
void FallInsuranceSystem::LetGo() {
    _isOut = false;
    if (std::exchange(_state, State::Idle) == State::Idle) return;
    _tweens.Kill(this);
    _rope->Untie();
    _armsDrawer->EndClimb();
    if (actions::PlayerSounds* sounds = _playerView->Sounds()) sounds->StopPlay();
}

}  // namespace player

SERVICE(player::FallInsuranceSystem)
