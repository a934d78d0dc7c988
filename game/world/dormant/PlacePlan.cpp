#include "game/world/dormant/PlacePlan.h"

#include "engine/scene/Transform.h"
#include "game/framework/storage/IDataService.h"
#include "game/world/flight/FlyView.h"
#include "game/world/procedural/NewLocationData.h"

#include <algorithm>

namespace world {
namespace {

bool AddOnce(std::vector<std::string>& list, const std::string& uid) {
    if (std::ranges::count(list, uid)) return false;
    list.push_back(uid);
    return true;
}

constexpr const char *Places = "places.save.on.location", *Shift = "current.shift", *Unique = "last.unique.code.place";

}  // namespace

NewPlaceCreatedListSaver::NewPlaceCreatedListSaver(framework::IDataService& store, const NewLocationData& places)
    : _store(store), _places(places), _data(store.GetObject(SAVE_KEY, NewPlaceCreatedListSaveValue())) {}
void NewPlaceCreatedListSaver::Save() {
    _store.SetObject(SAVE_KEY, _data);
    _store.Save();
}

// Once all ordinary places were there, the next round begins.
void NewPlaceCreatedListSaver::AddOrdinary(const std::string& uid) {
    if (!AddOnce(_data.OrdinaryAlreadyCreated, uid)) return;
    AddOnce(_data.OrdinaryPermitted, uid);
    if (_data.OrdinaryAlreadyCreated.size() >= _places.GetAllOrdinary().size()) _data.OrdinaryAlreadyCreated.clear();
    Save();
}
void NewPlaceCreatedListSaver::AddPlanned(const std::string& uid) {
    if (AddOnce(_data.Planned, uid)) Save();
}
void NewPlaceCreatedListSaver::AddPlannedCreated(const std::string& uid) {
    if (AddOnce(_data.PlannedCreated, uid)) Save();
}
void NewPlaceCreatedListSaver::RemovePlanned(const std::string& uid) {
    if (std::erase(_data.Planned, uid)) Save();
}

void NewPlaceCreatedListSaver::AddStory(const std::string& uid, int steps) {
    if (std::ranges::count(_data.StoryCount, uid, &StoryLocationSaveCountValue::Uid)) return;
    _data.StoryCount.push_back({uid, steps + _data.CountCreated});
    AddOnce(_data.Planned, uid);
    Save();
}
void NewPlaceCreatedListSaver::AddForeverCompleted(const std::string& uid) {
    if (!AddOnce(_data.StoryForeverCompleted, uid)) return;
    std::erase(_data.Planned, uid);
    std::erase_if(_data.StoryCount, [&](auto& each) { return each.Uid == uid; });
    Save();
}
void NewPlaceCreatedListSaver::CreateAnyLocation(const std::string& uid) {
    ++_data.CountCreated;
    _data.LastLocation = uid;
    const auto due =
        std::ranges::find_if(_data.StoryCount, [&](auto& each) { return each.Index <= _data.CountCreated; });
    if (due != _data.StoryCount.end()) AddOnce(_data.Planned, due->Uid);
    Save();
}

// --- Where they stand ---

bool PlaceSaver::Load() {
    _isLoaded = true;
    const auto saved = _store.GetList<PlaceValue>(Places);
    _list = saved.value_or(std::vector<PlaceValue>());
    if (!saved) return false;
    _lastUnique = _store.GetInt(Unique);
    const float shift = _store.GetFloat(Shift);
    for (PlaceValue& each : _list) each.Position.X -= shift;
    Save();
    return true;
}
void PlaceSaver::Save() {
    if (!_isLoaded) return;
    _store.SetFloat(Shift, _raft.Position().x);
    _store.SetInt(Unique, _lastUnique);
    _store.SetList(Places, _list);
    _store.Save();
}
int PlaceSaver::Add(const engine::SceneObject& root) {
    if (!_isLoaded) Load();
    const int unique = _lastUnique++;
    _list.push_back({root.Id(), unique, root.Name(), root.GetTransform().Position()});
    Save();
    return unique;
}
void PlaceSaver::Return(int unique, const engine::SceneObject& root) {
    for (PlaceValue& each : _list)
        if (each.Unique == unique) each.SessionUnique = root.Id();
}
void PlaceSaver::Remove(int sessionUnique) {
    std::erase_if(_list, [&](auto& each) { return each.SessionUnique == sessionUnique; });
    Save();
}
const PlaceSaver::PlaceValue* PlaceSaver::Get(int sessionUnique) const {
    const auto found = std::ranges::find(_list, sessionUnique, &PlaceValue::SessionUnique);
    return found == _list.end() ? nullptr : &*found;
}

}  // namespace world
