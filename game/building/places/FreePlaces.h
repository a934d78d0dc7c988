#pragma once
// Places that the raft's pieces offer to others: each piece that is built supports some of them and stands in the way
// of others. So nobody has to search the whole raft.

#include "engine/container/Requests.h"
#include "engine/core/OrderedMap.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/building/places/INewBuildFinderPlace.h"

#include <cstdint>

namespace building {

class NewBuildData;
class NewBuildPreviewHelper;
class NewBuildSettings;
class PreviewRayCaster;
struct BuildNow;
struct MoveNow;
struct NewBuildValue;
struct RemoveNow;

struct FinderNeeds {
    using FromContainer = void;
    PreviewRayCaster& _caster;
    NewBuildPreviewHelper& _helper;
    NewBuildSettings& _settings;
    NewBuildData& _data;
    NewConstructions& _constructions;
    BuildNow& _buildNow;
    RemoveNow& _removeNow;
    MoveNow& _moveNow;
};

struct BuildSpace {
    engine::Vector3 Position;
    int Obstacles = 0, Supports = 0;
};

class FreePlaces : public INewBuildFinderPlace, protected FinderNeeds {
public:
    explicit FreePlaces(FinderNeeds needs);
    std::optional<engine::Vector3> Find(const NewConstructionsValue& construction) override;
    void Reset() override { _freePos.clear(), _counted.clear(); }

protected:
    struct Piece {
        engine::Vector3 Position, Size;
        float Angle;
        NewConstructionTypes Type;
        engine::Vector3 At(float across, float up, float along) const;  // a point beside it, as the piece is turned
    };
    struct Places {
        std::vector<engine::Vector3> Supports, Obstacles;
    };
    virtual Places Around(const Piece& piece) const = 0;
    virtual int AllowedObstacles() const { return 0; }
    virtual void OnChange(const NewBuildValue* /*built*/) {}  // none: a piece has gone
    // The free place that suits best. `seen` is where he looks, on the grid of this kind of piece.
    virtual std::optional<engine::Vector3> Choose(engine::Vector3 seen) const;
    virtual bool IsOnStorey() const { return true; }                          // places are sought on a storey's floor
    virtual bool IsBarred(engine::Vector3 /*place*/) const { return false; }  // a rail or wall stands before it
    virtual bool IsEdgeOn(engine::Vector3 /*place*/) const { return false; }  // he would see it as a post

    // Orders places, the best first: nothing bars it, he sees it from where he stands, it is near to where he looks.
    std::pair<int, float> Rank(engine::Vector3 place, engine::Vector3 seen) const;

    virtual bool IsAllowed(engine::Vector3 /*place*/) const { return true; }  // the preview would allow it, too
    bool IsFree(const BuildSpace& space) const;
    const BuildSpace* Get(engine::Vector3 position) const;

private:
    engine::Vector3 _size;  // of what is to be placed
    static std::int64_t Key(engine::Vector3 position);
    void Add(const NewBuildValue& value);
    void Remove(int instanceId);
    void Count(const Places& places, int by);

    engine::OrderedMap<std::int64_t, BuildSpace> _freePos;
    std::map<int, Places> _counted;  // what each piece supports and obstructs, from where it stood then
};

}  // namespace building
