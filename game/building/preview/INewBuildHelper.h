#pragma once
#include "engine/core/Life.h"
#include "engine/core/Maths.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewConstructions.h"

namespace building {

class NewBuildSettings;
class PreviewTrigger;

// How pieces of one kind find their place. All places are seen from the raft.
class INewBuildHelper {
public:
    INewBuildHelper(NewBuildData& data, NewBuildSettings& settings) : _data(data), _settings(settings) {}
    virtual ~INewBuildHelper() = default;

    virtual void Init(PreviewTrigger& trigger);  // of the new preview
    virtual void End() {}
    void Turn(engine::Vector3 size, float angle) { _size = size, _angle = angle; }  // as the piece lies now
    virtual engine::Vector3 ToGrid(engine::Vector3 hit) = 0;
    virtual bool CheckPlace(engine::Vector3 position, engine::Vector3 size) = 0;
    // The angle that the place demands of a piece which the player has turned to its angle number `index`. That number
    // is kept in range.
    virtual float GetAngle(int& index, float angle) const;
    virtual const std::vector<float>* Angles() const { return nullptr; }  // that the place allows; none: the kind's own

protected:
    static constexpr auto Raft = NewBuildKey::Raft_Island;
    bool IsDataCollide(engine::Vector3 size, engine::Vector3 position, const ConstructionKinds& kinds) const {
        return _data.IsDataCollide(size, position, Raft, kinds);
    }
    bool IsCollideByTrigger() const;

    NewBuildData& _data;
    NewBuildSettings& _settings;
    engine::Ref<PreviewTrigger> _trigger;
    engine::Vector3 _size;
    float _angle = 0;
};

}  // namespace building
