#include "game/actions/arms/ArmsDrawer.h"

#include "engine/animation/Figure.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/actions/arms/HandsAnimator.h"
#include "game/actions/arms/IToolAnimator.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/weapons/IShooter.h"
#include "game/app/assets/AssetsLoadingDone.h"
#include "game/app/assets/ResourceManager.h"
#include "game/framework/utilities/ScreenShape.h"

namespace actions {

void ArmsDrawer::Inject(StealthEnable& stealthEnable, const ArmsData& data, app::AssetsLoadingDone& assetsLoadingDone,
                        engine::Container& container) {
    _data = &data, _container = &container;
    stealthEnable.Listen(this, &ArmsDrawer::ShowSquat);
    assetsLoadingDone.Listen(&_tools, &ArmsToolsPool::OnAssetsLoaded);
}
void ArmsDrawer::Awake() {
    _tools.Init(*_data, [this](const Tools& row) -> engine::SceneObject* {
        const auto look = GetWorld().Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Tools, row.Name);
        if (!look) return nullptr;
        engine::Transform& hand = row.InLeftHand ? HandLeft() : HandRight();
        auto& tool = engine::Instantiate(*_container, look->Object(), {.Parent = &hand.Object(), .Active = false});
        for (engine::Collider* solid : tool.GetAllBelow<engine::Collider>(engine::Inactive::Include))
            solid->SetEnabled(false);  // it would stop his own shots
        return &tool;
    });
    _eyes = Object().Parent()->GetBelow<engine::Camera>(engine::Inactive::Include);  // which may wake after the hands
    if (!_eyes) return;
    _coordX = GetTransform().LocalPosition().x, _fieldOfView = _eyes->FieldOfView();
    GetWorld().Get<engine::Window>().Resized.Listen(this, &ArmsDrawer::FitScreen);
    FitScreen();
}
// A tablet shows more above and below, so the hands would end in the air.
void ArmsDrawer::FitScreen() {
    const bool isTablet = framework::AspectRatioUtils::Aspect(_eyes->PictureSize()) == framework::AspectRatio::R4x3;
    engine::Vector3 at = GetTransform().LocalPosition();
    at.x = isTablet ? _coordXFor4x3 : _coordX;
    GetTransform().SetLocalPosition(at);
    _eyes->SetFieldOfView(isTablet ? 80 : _fieldOfView);
}
engine::Transform& ArmsDrawer::Hand(const char* bone) const {
    const engine::Figure* figure = Get<engine::Figure>();
    const engine::SceneObject* hand = figure ? figure->Bone(bone) : nullptr;
    return hand ? hand->GetTransform() : GetTransform();
}

// --- What is in the hands ---

void ArmsDrawer::Draw(const std::string& uid, engine::Callback<int> onCanSwitch) {
    if (_isDrawing || _isClimbing) return;
    if (!uid.empty() && uid == _last) {
        if (!Current()) _tools.Activate(uid);
        if (!onCanSwitch) return;
        _onCanSwitch = std::move(onCanSwitch);
        const bool isUp = _tools.Current() && !(_animator && _animator->IsDrawing());
        if (isUp) CanSwitch(static_cast<int>(_tools.Current()->Row->Draw));
        return;
    }
    _last = uid;
    _tools.SetCurrent(uid);
    const ToolsSettings* tool = _tools.Current();
    if (uid == "Hands") {
        onCanSwitch(static_cast<int>(TypeTools::Idle));
        _tools.Activate(uid);
    } else {
        if (!tool) _tools.ShowCurrent();  // the hands are empty at once
        _onCanSwitch = std::move(onCanSwitch);
        const engine::Callback<> show(this, [this, uid] {
            if (!_isPickingUp) _tools.Activate(uid);  // else it waits until he has picked something up
        });
        const TypeTools pose = tool ? tool->Row->Draw : TypeTools::Idle;
        if (!_animator || !_animator->PlayIdle(pose, show, uid)) _tools.Activate(uid);
    }
    if (tool) {
        IsAnimate = false;
        if (_routine) StopRoutine();
        _lastBeforeDisable.clear();
    }
    _isDrawing = true;
}

void ArmsDrawer::Disable() { _isDrawing = false, IsAnimate = false; }
void ArmsDrawer::ClearLast() { _last.clear(), _lastBeforeDisable.clear(); }
void ArmsDrawer::DisableCurrentObject() { ClearLast(), Draw({}); }

engine::SceneObject* ArmsDrawer::Current() const {
    return _tools.Current() ? _tools.Current()->ObjectMesh.Get() : nullptr;
}
std::string ArmsDrawer::CurrentName() const { return _tools.Current() ? _tools.Current()->Row->Name : std::string(); }
IShooter* ArmsDrawer::GetShooter() const {
    return Current() ? Current()->GetBelow<IShooter>(engine::Inactive::Include) : nullptr;
}
IToolAnimator* ArmsDrawer::TryGetToolAnimator() const {
    return Current() ? Current()->GetBelow<IToolAnimator>(engine::Inactive::Include) : nullptr;
}

// --- Uses ---

bool ArmsDrawer::TakeInHand(const std::string& uid) {
    if (uid != _last) Disable(), Draw(uid);
    const bool isShown = CurrentName() == uid && Current() && Current()->Active();
    return isShown && !(_animator && _animator->IsDrawing());
}
bool ArmsDrawer::Use(const std::string& uid, engine::Callback<> actionEnd, engine::Callback<> actionStart,
                     float timeForAttack, TypeArmsAnimation defineUse) {
    TakeInHand(uid);
    return UseCurrent(std::move(actionEnd), std::move(actionStart), timeForAttack, defineUse);
}

bool ArmsDrawer::UseCurrent(engine::Callback<> actionEnd, engine::Callback<> actionStart, float timeForAttack,
                            TypeArmsAnimation defineUse) {
    if (!_tools.Current()) return false;
    const Tools& tool = *_tools.Current()->Row;
    const float speed = timeForAttack > 0 && tool.AnimationTime > 0 ? tool.AnimationTime / timeForAttack : 1;
    if (_animator) _animator->PlayUse(defineUse == TypeArmsAnimation::None ? tool.Use : defineUse, speed);
    const float delay = tool.DelayDamage / speed;
    IsAnimate = true;
    actionStart();
    _routine = GetWorld().Get<engine::Routines>().Start(
        &_uses, CompleteAction(std::move(actionEnd), delay, tool.AnimationTime / speed - delay));
    return true;
}

engine::Routine ArmsDrawer::CompleteAction(engine::Callback<> actionEnd, float delay, float rest) {
    const std::string used = CurrentName();
    // The strike waits until the tool is drawn, and so does its effect.
    co_await engine::Until([this] { return !_animator || !_animator->IsDrawing(); });
    co_await engine::Seconds(delay);
    _isPickingUp = false;
    if (CurrentName() == used || !_isDrawing) actionEnd();
    _onRoutineEndFallBack.Fire();
    IsAnimate = false;
    if (_lastBeforeDisable.empty()) co_return;

    // The hand that took something leaves before the tool comes back.
    const std::string back = std::exchange(_lastBeforeDisable, {});
    _last = back;
    _tools.SetCurrent(back);
    co_await engine::Seconds(rest);
    if (CurrentName() == back) _tools.ShowCurrent();
}

void ArmsDrawer::StopRoutine() {
    _isPickingUp = false;
    std::exchange(_routine, {})->Cancel();
    _onRoutineEndFallBack.Fire();
}

bool ArmsDrawer::TemporarilyDisable() {
    if (!_lastBeforeDisable.empty()) return false;
    if (_routine) StopRoutine();
    _tools.Activate({});
    _isDrawing = true;
    _lastBeforeDisable = _last;
    return true;
}
bool ArmsDrawer::ShowPickUpAction(engine::Callback<> actionEnd) {
    if (_isPickingUp || !TemporarilyDisable()) return false;
    _tools.SetCurrent("Hands");
    return _isPickingUp = UseCurrent(std::move(actionEnd));
}
void ArmsDrawer::ShowEmptyHandAttack() {
    _tools.Activate({});
    if (_animator) _animator->ShowEmptyHandAttack();
    _isDrawing = false;
}

// --- What else the body does ---

void ArmsDrawer::SwitchRopeHandler(int hand) {
    OnRopeHandlerSwitch(hand == 2 ? &HandRight() : hand == 1 ? &HandLeft() : nullptr);
}
void ArmsDrawer::PlayRopeClimbAnimation() {
    if (_routine) StopRoutine();
    _isClimbing = true, IsAnimate = false;
    _tools.Activate({});
    if (_animator) _animator->PlayUse(TypeArmsAnimation::RopeClimb, 1);
}
void ArmsDrawer::PlayPullUpAnimation() {
    if (_animator) _animator->PlayUse(TypeArmsAnimation::PullUp, 1);
}
void ArmsDrawer::EndClimb() {
    if (!std::exchange(_isClimbing, false)) return;
    Disable(), ClearLast();
}
void ArmsDrawer::ResetAnimator() {
    if (_animator) _animator->Reset();
}
void ArmsDrawer::SetReload(bool reloads) {
    if (_animator) _animator->SetReload(reloads);
}
void ArmsDrawer::ShowJump() {
    if (_animator) _animator->ShowJump();
}
void ArmsDrawer::ShowLand() {
    if (_animator) _animator->ShowLand();
}
void ArmsDrawer::ShowSquat(bool show) {
    if (_animator) _animator->ShowSquat(show);
}
void ArmsDrawer::ShowGetHit(float degrees) {
    if (_animator) _animator->ShowGetHit(degrees);
}
void ArmsDrawer::ShakeCamera() {
    if (_animator) _animator->ShakeCamera();
}
void ArmsDrawer::ShowDeath(bool isDead) {
    if (_animator) _animator->ShowDeath(isDead);
}

}  // namespace actions

COMPONENT(actions::ArmsDrawer)
