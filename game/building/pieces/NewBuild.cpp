#include "game/building/pieces/NewBuild.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/Scenes.h"
#include "game/assembly/save/BuildsService.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/IConstructionChangerAfterBuild.h"
#include "game/building/pieces/IConstructionSource.h"
#include "game/building/pieces/IDestroyable.h"
#include "game/building/pieces/NewBuildConstructionsView.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildView.h"
#include "game/building/pieces/Turns.h"
#include "game/player/figure/ISkinsDataService.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"

#include <algorithm>

namespace building {
namespace {

bool IsRaft(NewBuildKey key) { return key == NewBuildKey::Raft_Island || key == NewBuildKey::Raft_Balloon; }

}  // namespace

NewBuildConstructionsView* NewBuild::GetView(NewBuildKey key) {
    if (!_find || _find->Key != key) {
        const auto views = _scenes.GetWorld().FindAll<NewBuildView>(engine::Inactive::Include);
        const auto found = std::ranges::find(views, key, &NewBuildView::Key);
        if (found == views.end()) {
            engine::LogError("build view " + engine::ToText(key) + " wasn't found");
            return nullptr;
        }
        _find = *found;
    }
    return _find->BuildView.Get();
}

void NewBuild::Show(bool isShow, NewBuildKey key) {
    NewBuildConstructionsView* view = GetView(key);
    if (!view) return;
    view->Object().SetActive(isShow);
    _build = BuildValue{key, isShow};
}

void NewBuild::Build(NewBuildValue value, NewBuildKey key) {
    CreateConstruction(value, key);
    _newBuildData.AddAndSave(std::move(value), key);
}
void NewBuild::BuildAllAtStart(NewBuildKey key) {
    for (NewBuildValue& piece : GetAll(key)) CreateConstruction(piece, key);
}
void NewBuild::Destroy(int instanceId, NewBuildKey key) {
    const NewBuildValue* piece = GetView(key) ? _newBuildData.GetByInstanceId(key, instanceId) : nullptr;
    if (!piece) return;
    _removeNow.Fire(*piece);
    Remove(instanceId, key);
    _newBuildData.RemoveAndSave(key, instanceId);
}
void NewBuild::Remove(int instanceId, NewBuildKey key) {
    NewBuildConstructionsView* view = GetView(key);
    engine::SceneObject* object = view ? view->GetBuilding(instanceId) : nullptr;
    if (!object) return;
    for (IDestroyable* part : object->GetAllBelow<IDestroyable>(engine::Inactive::Include)) part->OnDestroyed();
    view->DestroyBuilding(instanceId);
}

bool NewBuild::IsCan(int instanceId, NewBuildKey key, const std::vector<std::string>& forbidden) {
    const NewBuildValue* piece = _newBuildData.GetByInstanceId(key, instanceId);
    const NewConstructionsValue* row = piece ? _constructions.Find(piece->Uid) : nullptr;
    if (!row || std::ranges::count(forbidden, piece->Uid)) return false;
    const auto check = _checkers.find(row->Type);
    if (check == _checkers.end()) return true;
    const NewBuildConstructionsView* view = GetView(key);
    return view && check->second->IsCan(*piece, *row, view->GetBuilding(instanceId));
}

void NewBuild::CreateConstruction(NewBuildValue& value, NewBuildKey key) {
    if (value.Unique.empty()) value.Unique = assembly::BuildsService::CreateUniqueForBuilding(_random);
    engine::SceneObject* object = CreateConstructionView(value, key);
    if (!object) return;
    value.InstanceId = object->Id();
    _buildNow.Fire(value, *object);
}
engine::SceneObject* NewBuild::CreateConstructionView(const NewBuildValue& value, NewBuildKey key) {
    const NewConstructionsValue* row = _constructions.Find(value.Uid);
    if (!row || row->Type == NewConstructionTypes::ForbiddenZone) return nullptr;  // a zone is never seen

    engine::SceneObject* prefab =
        IsDiagonal(value.Angle.y) ? _constructionSource->GetConstructionCornerPrefab(value.Uid) : nullptr;
    if (!prefab) prefab = _constructionSource->GetConstructionPrefab(value.Uid);
    if (!prefab) {
        engine::LogError("NewBuild.CreateConstructionView() Failed GetConstructionPrefab(" + value.Uid + ")");
        return nullptr;
    }
    NewBuildConstructionsView* view = GetView(key);
    if (!view) return nullptr;

    engine::SceneObject& object = view->Create(_container, *prefab, value, IsRaft(key));
    const player::SkinValue* skin = _skins.TryGetSkin(value.Skin);
    if (skin && skin->Type == player::ESkinType::Color)
        if (auto* coloured = object.Get<player::ISkinComponent>()) coloured->Set(skin->SkinColor);
    object.SetActive(true);
    if (auto* changer = object.Get<IConstructionChangerAfterBuild>()) changer->Change();
    if (auto* onMap = object.Get<world::LocationInteractionObject>()) _locationInteractionsProxy->Add(*onMap, true);
    return &object;
}

std::list<NewBuildValue>& NewBuild::GetAll(NewBuildKey key) { return _newBuildData.GetAll(key); }
std::vector<NewBuildFullValue> NewBuild::GetAllBuildings(NewBuildKey key, bool withoutCache) {
    const bool isChanged = _newBuildData.IsChanged();
    NewBuildConstructionsView* view = GetView(key);
    const auto isThere = [&](const NewBuildFullValue& each) {
        return view && each.Object && view->GetBuilding(each.Value->InstanceId) == each.Object;
    };
    if (!withoutCache && !isChanged && key == _lastKey && !_cache.empty() && std::ranges::all_of(_cache, isThere))
        return _cache;
    _lastKey = key;
    _cache.clear();
    if (!view) return _cache;
    for (NewBuildValue& piece : GetAll(key))
        if (const NewConstructionsValue* row = _constructions.Find(piece.Uid))
            _cache.push_back({&piece, view->GetBuilding(piece.InstanceId), row->Type});
    return _cache;
}

}  // namespace building

SERVICE(building::NewBuild)
