#pragma once
// Which small places were there, which may come, and which come next.

#include "engine/container/Container.h"
#include "game/framework/storage/SerializeVector3.h"

#include <string>
#include <vector>

namespace engine {
class SceneObject;
}
namespace framework {
struct IDataService;
}

namespace world {

class FlyView;
class NewLocationData;

struct StoryLocationSaveCountValue {
    std::string Uid;
    int Index = 0;  // it comes again once so many were created
    FIELDS(Uid, Index)
};
struct NewPlaceCreatedListSaveValue {
    std::vector<std::string> OrdinaryAlreadyCreated;  // in this round
    std::vector<std::string> OrdinaryPermitted, Planned, PlannedCreated, StoryForeverCompleted;
    std::vector<StoryLocationSaveCountValue> StoryCount;
    std::string LastLocation;
    int CountCreated = 0;
    FIELDS(OrdinaryAlreadyCreated, OrdinaryPermitted, Planned, PlannedCreated, StoryForeverCompleted, StoryCount,
           LastLocation, CountCreated)
};

class NewPlaceCreatedListSaver final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "place.created.list.save";
    NewPlaceCreatedListSaver(framework::IDataService& store, const NewLocationData& places);
    const NewPlaceCreatedListSaveValue& Data() const { return _data; }

    void AddOrdinary(const std::string& uid);
    void AddPlanned(const std::string& uid);
    void AddPlannedCreated(const std::string& uid);
    void RemovePlanned(const std::string& uid);
    void AddStory(const std::string& uid, int steps);
    void AddForeverCompleted(const std::string& uid);
    void CreateAnyLocation(const std::string& uid);

private:
    void Save();
    framework::IDataService& _store;
    const NewLocationData& _places;
    NewPlaceCreatedListSaveValue _data;
};

// Where the small places stand. At each start the raft is the world's origin again, so they are loaded relative to it.
class PlaceSaver final : public engine::Implements<> {
public:
    struct PlaceValue {
        int SessionUnique = 0, Unique = 0;  // the root's id in this run, and for good
        std::string PlaceUid;
        framework::SerializeVector3 Position;
        FIELDS(SessionUnique, Unique, PlaceUid, Position)
    };
    PlaceSaver(framework::IDataService& store, const FlyView& raft) : _store(store), _raft(raft) {}
    bool Load();  // false when none was saved
    int Add(const engine::SceneObject& root);
    void Return(int unique, const engine::SceneObject& root);  // a place that was loaded stands again
    void Remove(int sessionUnique);
    const PlaceValue* Get(int sessionUnique) const;
    const std::vector<PlaceValue>& GetData() const { return _list; }
    void Save();

private:
    framework::IDataService& _store;
    const FlyView& _raft;
    std::vector<PlaceValue> _list;
    int _lastUnique = 0;
    bool _isLoaded = false;
};

}  // namespace world
