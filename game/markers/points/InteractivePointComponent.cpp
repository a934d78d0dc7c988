#include "game/markers/points/InteractivePointComponent.h"

#include "engine/animation/Animator.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/arms/HandsAnimator.h"
#include "game/actions/body/Movement.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/chains/checks/PlayerFightChecker.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/points/InteractivePointFocusValidation.h"
#include "game/markers/points/InteractivePointListener.h"
#include "game/markers/points/InteractivePointsState.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/world/objects/Billboard.h"
#include "game/world/objects/PersistentSize.h"

#include <algorithm>
#include <cmath>

namespace markers {

const std::string& InteractivePointComponent::Uid() const { return _point->Uid(); }

void InteractivePointComponent::Inject(actions::Movement& player, actions::HelperRaycast& crosshair,
                                       InteractivePointFocusValidation& focus, InteractivePointListener& listener,
                                       const chains::PlayerFightChecker* fight) {
    _player = &player, _crosshair = &crosshair, _focus = &focus, _listener = &listener, _fight = fight;
}

void InteractivePointComponent::Init(const InteractivePoint& point, InteractiveTarget& target) {
    _point = &point, _target = &target;
    _hands = _player->Object().GetBelow<actions::HandsAnimator>(engine::Inactive::Include);
    _sign->Listen(this, &InteractivePointComponent::Click);
    ui::UISupport::SetSprite(_teaserIcon.Get(), point.DbValue.TeaserIcon);
    for (std::size_t i = 0; i < _exclamations.size(); ++i)
        _exclamations[i]->SetActive(i == static_cast<std::size_t>(point.DbValue.Importance));
    if (auto* billboard = Get<world::Billboard>()) {
        if (target.IsStatic() && target.LookPoint()) {
            billboard->Destroy();
            engine::Vector3 way = target.LookPoint()->Position() - GetTransform().Position();
            way.y = 0;
            GetTransform().SetForward(way);
        } else {
            billboard->Init(&_player->GetTransform());
        }
    }
}

void InteractivePointComponent::Click() { _listener->OnClick(*this); }

// An interface in the world takes no touches by itself: boxes as large as its parts do.
void InteractivePointComponent::MakeTouchable() {
    const auto cover = [](engine::SceneObject& part, std::string_view layer, float thickness) {
        const engine::Rect rect = part.GetRectangle()->LocalRect();
        auto& box = part.Add<engine::BoxCollider>();
        box.SetTrigger(true);
        box.SetCenter({rect.Center().x, rect.Center().y, 0});
        box.SetSize({rect.width, rect.height, thickness});
        part.SetLayer(layer);
    };
    if (auto* panel = Object().GetBelow<APointPanel>(engine::Inactive::Include)) cover(panel->Object(), "UI", 4);
    for (auto* button : Object().GetAllBelow<ui::UISimpleButton>(engine::Inactive::Include))
        cover(button->Object(), "InteractivePointButton", 12);
    for (const auto* each : Object().GetAllBelow<engine::Collider>(engine::Inactive::Include))
        _touchable.push_back(each->Object().Id());
}

void InteractivePointComponent::ShowsOnHud(APointPanel& panel) { _hudPanel = &panel; }
APointPanel* InteractivePointComponent::Panel() const {
    return _hudPanel && _isHudShow ? _hudPanel.Get() : Object().GetBelow<APointPanel>(engine::Inactive::Include);
}

void InteractivePointComponent::SetFocused(float seconds) { _focusedEndTime = GetWorld().GetClock().Real() + seconds; }

void InteractivePointComponent::Leave() {
    SetEnabled(false);
    for (auto* each : Object().GetAllBelow<engine::Collider>(engine::Inactive::Include)) each->SetEnabled(false);
    GetWorld().Get<engine::Tweens>().Fade(*_canvasGroup, 0, _hideTime).OnEnd(this, [this] { Object().Destroy(); });
}
void InteractivePointComponent::OnDisable() {
    _isHudShow = false;
    _focus->Leave(*this);
    LowerTool(false);
}

// --- What it shows ---

void InteractivePointComponent::FixedUpdate() {
    if (!_point) return;
    Measure();
    const bool looksForAPlace = building::ReplaceSignals::IsReplace;  // for a piece: no key would press the card
    // It would hang before his enemy. But who can hang a net at last does so, whatever swims past it.
    const bool isFighting = _crosshair->IsEnemyTarget();
    const bool isDisturbed =
        (isFighting && !(Panel() && Panel()->IsPayable())) || (IsRemark() && _fight && _fight->IsInDanger());
    const bool isUsed = !isDisturbed && GetWorld().GetClock().Real() < _focusedEndTime;
    const bool isHeld = _point->DbValue.IsAlwaysFocused || isUsed;
    const bool canRead = !isHeld && !looksForAPlace && !isDisturbed && !IsTurnedAway();
    bool isAimed = canRead && IsLookedAt();
    bool isClosest = canRead && IsFocused() && IsFaced() && _focus->CanFocus(*this);
    if ((isAimed || isClosest) && _focus->IsOtherBefore(*this)) isAimed = isClosest = false;
    _focus->SetClosest(*this, isClosest);
    _focus->SetAim(*this, isAimed);
    const bool isRead = isClosest || (isAimed && IsTeaser());
    const bool isOnHud = isRead && (IsBehind() || IsCutOff());
    Show(isHeld || (isRead && !isOnHud), isOnHud || (isAimed && !IsTeaser()));
    LowerTool(isRead && !isOnHud && !isFighting);
}

// Lowers the tool again and again while the panel is read: another one may have raised it as it closed.
void InteractivePointComponent::LowerTool(bool isRead) {
    if ((isRead || _isRead) && _hands) _hands->SetReading(isRead);
    _isRead = isRead;
}

void InteractivePointComponent::Measure() {
    engine::Vector3 way = _player->Position() - GetTransform().Position();
    way.y = 0;
    _sqrDistance = way.SqrLength();
    const float size = _persistentSize->GetScale(std::sqrt(_sqrDistance));
    if (std::abs(size - _size) < _size * 0.005f) return;  // nobody sees that, and all below it would move
    _size = size;
    GetTransform().SetLocalScale(engine::Vector3::One() * size);
}

bool InteractivePointComponent::IsRemark() const { return _point->DbValue.Importance == EPointImportance::Info; }
bool InteractivePointComponent::IsFocused() const {
    const bool isBroad = _target && _target->Breadth() > 0;
    const float reach = isBroad ? _teaserDistance : _focusedDistance;
    return _sqrDistance <= reach * reach;
}
// Nobody reads through a gate, or over the back of a desk. What is broad can be walked through, as a broken gate: then
// he reads it from there, too, unless he hangs below.
bool InteractivePointComponent::IsTurnedAway() const {
    constexpr float below = 2;
    return IsBehind() && (_target->Breadth() == 0 || GetTransform().Position().y - _player->Position().y > below);
}
bool InteractivePointComponent::IsBehind() const {
    constexpr float depth = 0.6f;
    const engine::Transform* front = _target ? _target->LookPoint() : nullptr;
    if (!front) return false;
    const engine::Vector3 point = GetTransform().Position(), ahead = front->Position() - point,
                          way = _player->Position() - point;
    return way.x * ahead.x + way.z * ahead.z < -depth * ahead.xz().Length();
}
// A point beside him only shows its sign: a panel seen so slantwise would fill half the screen, behind the HUD. Who is
// about to walk into something broad looks past its sign, too, as through the opening of a broken gate.
bool InteractivePointComponent::IsFaced() const {
    constexpr float opens = 0.97f, stays = 0.95f;  // cosines
    const engine::Vector3 way = GetTransform().Position() - _player->Position(),
                          forward = _player->GetTransform().Forward();
    const float ahead = way.x * forward.x + way.z * forward.z;
    if (ahead > std::sqrt(_sqrDistance) * (_wasFocused ? stays : opens)) return true;
    return _target && IsLookedThrough(way, forward) && !_focus->IsThingBefore();
}
// Whether his sight crosses its breadth, and not along it.
bool InteractivePointComponent::IsLookedThrough(engine::Vector3 way, engine::Vector3 forward) const {
    constexpr float slantwise = 0.7f;  // a sine
    const engine::Vector3 along = _target->AttachmentPlace().Right();
    const float across = forward.x * along.z - forward.z * along.x;
    if (std::abs(across) < slantwise) return false;
    const float ahead = (way.x * along.z - way.z * along.x) / across,
                aside = (way.x * forward.z - way.z * forward.x) / across;
    return ahead > 0 && std::abs(aside) < _target->Breadth();
}
// If he looks down at a letter, or at the wheel itself, its panel lies above the picture; right before a gate, below it
// or beside; right of the middle, under the buttons; left of it, under the cards of the quests; and above it, under the
// words of whoever speaks.
bool InteractivePointComponent::IsCutOff() const {
    const engine::Camera* eyes = engine::Camera::Main(GetWorld());
    if (!eyes) return false;
    const engine::Vector3 pixel = eyes->ToScreen(GetTransform().Position());
    const auto [width, height] = eyes->PictureSize();
    constexpr float toQuests = 1.9f, toButtons = 10, toWords = 0.3f;
    const float aside = pixel.x / width - 0.5f, above = pixel.y / height - 0.5f;
    const float fromMiddle =
        std::max({-aside * toQuests, aside * toButtons, std::abs(above), _focus->IsAddressed() ? above + toWords : 0});
    return pixel.z <= 0 || fromMiddle > (_isHudShow ? 0.2f : 0.3f);
}
// A glance in passing opens nothing. Else, at the edge of a panel that still grows, one would open after the other.
bool InteractivePointComponent::IsLookedAt() {
    constexpr double glance = 0.25;  // seconds, more than a panel needs to open
    const double now = GetWorld().GetClock().Real();
    if (!IsAimed()) _lookedElsewhere = now;
    return now - _lookedElsewhere >= glance;
}
bool InteractivePointComponent::IsAimed() const {
    const actions::InteractivePointRaycastData& hit = _crosshair->InteractivePoint();
    return hit.Distance <= _point->DbValue.FocusDistance && std::ranges::count(_touchable, hit.InstanceId) > 0;
}

void InteractivePointComponent::Show(bool isFocused, bool isHudShow) {
    static const engine::AnimatorId compact("Compact"), teaser("Teaser"), focused("Focused"), isAim("IsAim");
    _isHudShow = isHudShow;
    _animator->Set(focused, isFocused);
    const bool isSign = IsTeaser() && !IsTurnedAway();
    _animator->Set(teaser, !isFocused && isSign);
    _animator->Set(compact, !isFocused && !isSign);
    _animator->Set(isAim, isHudShow);
    // No rope or rail cuts through what he reads. An enemy does.
    _canvasGroup->Get<engine::Canvas>()->SetBefore(isFocused && !(_fight && _fight->IsInDanger()));

    const bool isOpen = isFocused || isHudShow;
    if (isOpen || _wasFocused) _listener->OnFocus(Uid(), isOpen);
    _wasFocused = isOpen;
}

}  // namespace markers

COMPONENT(markers::InteractivePointComponent)
