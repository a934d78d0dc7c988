/*
 * Shows the piece about to be built and keeps it at the place that follows from the player's look.
 * Show picks the angle and helper and creates the model; then each Tick casts, aims, checks the
 * place and chooses the material. While _placer is null, nothing is shown and Tick and Rotate do
 * nothing. The view and the construction source must be set before Show. Settle lets a press count
 * for a place that was right a moment ago.
 */
#include "game/building/preview/NewBuildPreviewManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/render/Material.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/time/Clock.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/ground/TransformBinding.h"
#include "game/building/limits/LimitsManager.h"
#include "game/building/pieces/IConstructionSource.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/NewBuildView.h"
#include "game/building/pieces/Turns.h"
#include "game/building/preview/INewBuildHelper.h"
#include "game/building/preview/NewBuildPreviewHelper.h"
#include "game/building/preview/NewBuildPreviewView.h"
#include "game/building/preview/PreviewRayCaster.h"
#include "game/building/preview/PreviewTrigger.h"
#include "game/player/figure/ISkinsDataService.h"
#include "game/stations/extractors/ExtractorEfficiencyManager.h"
#include "game/world/objects/ILookAt.h"

#include <algorithm>
#include <cmath>

namespace building {
namespace {

bool IsOnRaft() { return ExtendBuildManager::BuildKey == NewBuildKey::Raft_Island; }

// How far above a piece's own place the box begins that finds what is in the way.
float TriggerBase(const NewConstructionsValue& row) {
    using enum NewConstructionTypes;
    constexpr float gap = 0.15f;
    // CreateTrigger centres the box at base + Size.y / 2, so a floor's lies around its place, a
    // ladder's hangs below it, and an ordinary one lies above: 2 high gives a centre of 1.15.
    if (row.Type == Floor || row.Type == WallDecor) return -row.Size.y / 2;
    return row.Type == Ladder || row.Type == SupportFloor ? -gap - row.Size.y : gap;
}

}  // namespace

void NewBuildPreviewManager::SetView(NewBuildKey key) {
    const auto views = _scenes.GetWorld().FindAll<NewBuildView>(engine::Inactive::Include);
    const auto found = std::ranges::find(views, key, &NewBuildView::Key);
    if (found == views.end()) return engine::LogError("build preview " + engine::ToText(key) + " wasn't found");
    _view = (*found)->PreviewView;
    if (key == NewBuildKey::Raft_Island || !_view) return;
    const engine::Transform& raft = _transformBinding.Get();
    const engine::Vector3 at = raft.Position();
    // Away from the raft the frame still takes the raft's x, z and rotation, at height 0, because
    // helpers reckon places from the raft.
    _view->GetTransform().SetPlace({at.x, 0, at.z}, raft.Rotation());
}

void NewBuildPreviewManager::Show(const std::string& uid, bool alwaysWrong) {
    Hide();
    _currentSkin.clear();
    _isAlwaysWrong = alwaysWrong;
    const NewConstructionsValue* row = _constructions.Get(uid);
    if (!row || !_view) return;
    // _construction still holds the last piece here, so this must come before it is overwritten.
    const bool isNextWall = row->Type == NewConstructionTypes::Wall && _construction.Type == row->Type;
    if (!isNextWall) _indexAngle = 0;  // the next wall is turned as the last one was
    _facesHim = row->Type == NewConstructionTypes::Ordinary || row->Type == NewConstructionTypes::Ladder;
    _construction = *row;
    const std::vector<float>& angles = _settings.GetAngles(row->Type);
    _angle = angles.empty() ? 0 : angles.at(_indexAngle);
    _placer = _helper.Get(row->Type);
    if (_placer) CreateView();
}
void NewBuildPreviewManager::CreateView() {
    const engine::SceneObject* prefab = _constructionSource->GetConstructionPrefab(_construction.Uid);
    if (!prefab) {
        _placer = nullptr;
        return;
    }
    _view->Create(_container, *prefab, _constructionSource->GetConstructionCornerPrefab(_construction.Uid));
    PreviewTrigger& trigger = _view->CreateTrigger(_construction.Size, TriggerBase(_construction));
    _placer->Init(trigger);
    if (_construction.Type == NewConstructionTypes::Extractor) {
        _extractorEfficiencyManager.ShowAll();
        _extractorEfficiencyManager.Initialize(_construction.Uid);
    }
    _limitsManager.SetTrigger(trigger);
    _view->Object().SetActive(true);
}
void NewBuildPreviewManager::SetSkin(const std::string& skin) {
    _currentSkin = skin;
    const player::SkinValue* row = _skinsData.TryGetSkin(skin);
    if (row && row->Type == player::ESkinType::Color && _view) _view->SetSkin(row->SkinColor);
}
void NewBuildPreviewManager::Hide() {
    if (_placer) _placer->End();
    _placer = nullptr;
    _isRight = false, _rightAt = -1;
    if (_view) _view->Object().SetActive(false);
}

// --- Turning ---

bool NewBuildPreviewManager::IsOblong() const {
    return std::abs(_construction.Size.x - _construction.Size.z) > _settings.PlaceGrid / 2;
}
engine::Vector3 NewBuildPreviewManager::Size() const {
    engine::Vector3 size = _construction.Size;
    // Any angle but 0 and 180 swaps the sides: 2 by 4 at 90 becomes 4 by 2.
    if (_angle != 0 && _angle != 180) std::swap(size.x, size.z);
    return size;
}
// He sees a thing's front, and stairs lead away from him, up or down. What is oblong only turns about: it was found room
// as it lies.
void NewBuildPreviewManager::FollowHim() {
    constexpr float shake = 5;  // degrees
    const int turns = IsOblong() ? 2 : 1;
    const bool isBelow = _hit.y + 1 < _aim.y;
    const float step = 90.f * static_cast<float>(turns), heading = _caster.Heading() + (isBelow ? 180.f : 0.f);
    // It turns only 5 degrees past the halfway mark, so it doesn't flicker there: from 0, a
    // heading of 48 changes nothing and 52 gives 90. An oblong piece holds until 95, then goes to
    // 180. _hit and _aim are still those of the last frame.
    if (std::abs(engine::DeltaAngle(_angle, heading)) < step / 2 + shake) return;
    _indexAngle = QuarterTurns(std::round(heading / step) * step);
    _angle = 90.f * static_cast<float>(_indexAngle);
}
void NewBuildPreviewManager::Rotate() {
    if (!_placer) return;
    _facesHim = false;
    const std::vector<float>* allowed = _placer->Angles();
    const std::vector<float>& angles = allowed ? *allowed : _settings.GetAngles(_construction.Type);
    if (angles.empty()) return;
    // The place's list may be shorter than the one used before, and the remainder brings the
    // number back into range: 3 + 1 among 2 angles gives 0.
    _indexAngle = (_indexAngle + 1) % static_cast<int>(angles.size());
    _angle = angles[_indexAngle];
}
void NewBuildPreviewManager::RotateStep() {
    if (!_placer) return;
    constexpr double longest = 0.1, letGo = 0.3;  // seconds since its last call
    const double now = _clock.Game(), pause = now - std::exchange(_rotatedAt, now);
    // Off the raft a held button turns by RotateStep per second at any frame rate, but a call
    // after a long pause adds no more than 0.1 seconds' worth. On the raft each call renews
    // _rotatedAt, so the next turn needs a release of over 0.3 seconds.
    if (!IsOnRaft())
        _angle = std::fmod(_angle + _settings.RotateStep * static_cast<float>(std::min(pause, longest)), 360.f);
    else if (pause > letGo)
        Rotate();  // a long press turns once, like a tap
}

// --- Each frame ---

// A hand that trembles doesn't move the preview.
void NewBuildPreviewManager::HoldStill(engine::Vector3& hit) {
    if (_lookAt.IsLookNow()) return;
    // Measured from the held value, not the last hit, so a slow drift gets through in the end:
    // held at 2, 2.06 stays 2 and 2.15 is taken. A _lastX of 0 means that none is held.
    if (_lastX != 0 && std::abs(hit.x - _lastX) < 0.1f)
        hit.x = _lastX;
    else
        _lastX = hit.x;
}
void NewBuildPreviewManager::Aim(engine::Vector3 at) {
    _aim = at;
    // Must come before ToGrid, which may use the size and angle.
    _placer->Turn(Size(), _angle);
    _hit = _placer->ToGrid(at);
}
void NewBuildPreviewManager::Check() {
    NewConstructionsValue turned = _construction;
    turned.Size = Size();
    _isRight = !_isAlwaysWrong && _limitsManager.IsNotLimit(_hit, turned) && _placer->CheckPlace(_hit, turned.Size);
    // The helper may change the angle only after the check, so the size just checked belongs to
    // the angle before it.
    _angle = _placer->GetAngle(_indexAngle, _angle);
}
bool NewBuildPreviewManager::Settle() {
    // Aims again at the last right spot and checks it anew, since it may have been taken
    // meanwhile.
    if (!_isRight && _placer && _clock.Game() < _rightAt + actions::Caster::JustNow) Aim(_rightAim), Check();
    return IsPreviewRight();
}
void NewBuildPreviewManager::Tick() {
    if (!_placer || !_view) return;
    // The hammer falls where he pressed, though he looks on.
    _isStruck = actions::ArmsDrawer::IsAnimate && (_isStruck || Settle());
    // Once a right place is struck, the aim stays fixed until the animation ends. After a press on
    // a wrong one, the preview goes on following. Check runs in both cases.
    if (!_isStruck) {
        std::optional<engine::Vector3> hit = _caster.Cast();
        // Without a hit the preview stays as it was, right or wrong.
        if (!hit) return;
        HoldStill(*hit);
        if (_facesHim) FollowHim();
        Aim(*hit);
    }
    Check();
    if (_isRight && !_isStruck) _rightAim = _aim, _rightAt = _clock.Game();
    _view->SetPlace(_hit, _angle);
    // It goes where he looks, also behind a wall: there it shines through.
    const bool isHidden = IsOnRaft() && _caster.ShareInView(_hit, Size()) < 0.5f;
    // The name gets "Behind" when less than half of the piece can be seen: a share of 0.4 adds it.
    // Away from the raft this isn't asked.
    _view->SetMaterial(_resources.Get<engine::Material>((_isRight ? _settings.RightMaterial : _settings.WrongMaterial) +
                                                        (isHidden ? "Behind" : "")));
}

NewBuildValue NewBuildPreviewManager::GetPreview() const {
    const bool isOnRaft = IsOnRaft();
    // On the raft the place is given in the raft's frame. Elsewhere it is in the world, so the
    // view's own turn is added: 30 and 90 give 120.
    const float heading = isOnRaft ? 0 : _view->GetTransform().EulerAngles().y;
    return {.Uid = _construction.Uid,
            .Position = isOnRaft ? _hit : _view->Position(),
            .Angle = {0, heading + _angle, 0},
            .Skin = _currentSkin};
}

}  // namespace building

SERVICE(building::NewBuildPreviewManager)
