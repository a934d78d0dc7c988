#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/render/Material.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/Turns.h"
#include "game/building/preview/DestroyBuildingsForPreview.h"
#include "game/building/preview/INewBuildPreview.h"
#include "game/building/replace/INewBuildReplacer.h"
#include "game/building/replace/UIBuildingHighlight.h"

#include <algorithm>

namespace building {

using engine::SceneObject;

constexpr auto Raft = NewBuildKey::Raft_Island;

struct NewBuildReplacerNeeds {
    using FromContainer = void;
    NewBuildData& _data;
    NewBuildSettings& _settings;
    INewBuild& _newBuild;
    INewBuildPreview& _buildPreview;
    DestroyBuildingsForPreview& _destroyBuildingsForPreview;
    engine::Scenes& _scenes;
    engine::Physics& _physics;
    engine::Resources& _resources;
};

class NewBuildReplacer final : public engine::Implements<INewBuildReplacer>, NewBuildReplacerNeeds {
public:
    explicit NewBuildReplacer(NewBuildReplacerNeeds needs) : NewBuildReplacerNeeds(needs) {}

    bool IsSelected() const override { return _selected && _isRightSelect; }
    SceneObject* Selected() const override { return _selected.Get(); }
    void Start() override;
    void Stop() override;
    void StartMove() override;
    void StopMove() override;
    void Tick() override;

private:
    SceneObject* FindUnderCrosshair();
    SceneObject* PieceOf(SceneObject* part) const;
    void Select(SceneObject* piece);
    void Deselect();
    void ReplaceIt(const NewBuildValue& place);
    void HideMove();

    bool _isShow = false, _isMove = false;  // looks for a piece; carries one
    bool _isRightSelect = false;
    engine::Ref<SceneObject> _selected;
    engine::Ref<UIBuildingHighlight> _highlight;
};

void NewBuildReplacer::Start() {
    Stop();
    _isShow = true;
}
void NewBuildReplacer::Stop() {
    _isShow = false;
    if (_isMove) HideMove();
    Select(nullptr);
}

// --- Choosing ---

void NewBuildReplacer::Tick() {
    if (_isShow) Select(FindUnderCrosshair());
}
SceneObject* NewBuildReplacer::FindUnderCrosshair() {
    constexpr float sight = 15;
    const SceneObject* camera = _scenes.GetWorld().FindTagged("MainCamera");
    if (!camera) return nullptr;
    const engine::Transform& eye = camera->GetTransform();
    auto hits = _physics.RayAll({eye.Position(), eye.Forward()}, {.Length = sight});
    // A sign's head over a piece counts only when nothing is behind it.
    std::ranges::stable_partition(
        hits, [](const engine::Hit& hit) { return hit.Object()->Name().find("Head") == std::string::npos; });
    for (const engine::Hit& hit : hits)
        if (SceneObject* piece = PieceOf(hit.Object())) return piece;
    return nullptr;
}
SceneObject* NewBuildReplacer::PieceOf(SceneObject* part) const {
    const auto& pieces = _newBuild.GetAll(Raft);
    for (; part; part = part->Parent())
        if (std::ranges::count(pieces, part->Id(), &NewBuildValue::InstanceId)) return part;
    return nullptr;
}
void NewBuildReplacer::Select(SceneObject* piece) {
    if (piece == _selected.Get()) return;
    Deselect();
    _selected = piece;
    if (!piece) return;
    _isRightSelect = _newBuild.IsCanReplace(piece->Id(), Raft);
    _highlight = &piece->Add<UIBuildingHighlight>();
    _highlight->SetMaterial(
        _resources.Get<engine::Material>(_isRightSelect ? _settings.RightMaterial : _settings.WrongMaterial));
}
void NewBuildReplacer::Deselect() {
    if (!_highlight) return;
    _highlight->ReturnMaterials();
    _highlight->Destroy();
    _highlight = nullptr;
}

// --- Carrying ---

void NewBuildReplacer::StartMove() {
    const NewBuildValue* piece = IsSelected() ? _data.GetByInstanceId(Raft, _selected->Id()) : nullptr;
    if (!piece) return;
    _isShow = false, _isMove = true;
    Deselect();
    _selected->SetActive(false);
    _data.SetCarried(piece->InstanceId);
    _buildPreview.Show(piece->Uid, false);
    // The preview begins turned as the piece was, and stays so until he turns it.
    int turns = 0;
    do _buildPreview.Rotate();
    while (++turns < 4 && _buildPreview.GetPreview().Angle.y != piece->Angle.y);
    _buildPreview.SetSkin(piece->Skin);
}
void NewBuildReplacer::StopMove() {
    if (!_isMove) return;
    const bool isRight = _buildPreview.IsPreviewRight();
    const NewBuildValue place = _buildPreview.GetPreview();
    HideMove();
    if (isRight) ReplaceIt(place);
}
void NewBuildReplacer::ReplaceIt(const NewBuildValue& place) {
    NewBuildValue* piece = _selected ? _data.GetByInstanceId(Raft, _selected->Id()) : nullptr;
    if (!piece) return;
    const bool isReshaped = IsDiagonal(piece->Angle.y) != IsDiagonal(place.Angle.y);
    piece->Position = place.Position;
    piece->Angle = place.Angle;
    if (isReshaped) {  // a slanting edge is longer
        NewBuildValue anew = *piece;
        _newBuild.Destroy(anew.InstanceId, Raft);  // tells those who count pieces
        return _newBuild.Build(std::move(anew), Raft);
    }
    _data.Save(Raft);
    _selected->GetTransform().SetLocalPosition(place.Position);
    _selected->GetTransform().SetLocalEulerAngles(place.Angle);
    _destroyBuildingsForPreview.DestroyFoundationIfNeeded(*piece);
}
void NewBuildReplacer::HideMove() {
    _isMove = false;
    _buildPreview.Hide();
    _buildPreview.FaceHim();  // the turn was the carried piece's
    _data.SetCarried(std::nullopt);
    if (_selected) _selected->SetActive(true);
}

}  // namespace building

SERVICE(building::NewBuildReplacer)
