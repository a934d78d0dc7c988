#include "game/building/replace/NeighborGetters.h"

#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/Turns.h"

#include <algorithm>

namespace building {
namespace {

using engine::Vector3;
using enum NewConstructionTypes;

constexpr auto Raft = NewBuildKey::Raft_Island;
constexpr float Flat = 0.01f, Reach = 1.1f;
constexpr float Narrow = 0.1f;  // and yet more than a touch

class ANeighborGetter : public INeighborGetter {
public:
    ANeighborGetter(const NewBuildData& data, NewBuildSettings& settings) : _data(data), _settings(settings) {}

protected:
    class Neighbors {
    public:
        Neighbors(const NewBuildData& data, const NewBuildValue& piece) : _data(data), _piece(piece) {}
        void Meet(Vector3 size, Vector3 place, const ConstructionKinds& kinds) {
            for (const NewBuildValue* each : _data.GetCollided(size, place, Raft, kinds)) Add(each);
        }
        void Add(const NewBuildValue* each) {
            if (each && each != &_piece && std::ranges::find(_all, each) == _all.end()) _all.push_back(each);
        }
        std::vector<const NewBuildValue*> Take() { return std::move(_all); }

    private:
        const NewBuildData& _data;
        const NewBuildValue& _piece;
        std::vector<const NewBuildValue*> _all;
    };
    static const ConstructionKinds& Floors() {
        static const ConstructionKinds floors{Floor, FloorHalf, GhostFloor, Ladder};
        return floors;
    }
    static Vector3 Turned(const NewBuildValue& piece, Vector3 size) {
        return engine::Abs(engine::Quaternion::Euler(piece.Angle) * size);
    }
    Vector3 Storeys(float count) const { return Vector3::Up() * (_settings.Height * count); }

    const NewBuildData& _data;

private:
    NewBuildSettings& _settings;
};

class FloorNeighborGetter final : public ANeighborGetter {
    using ANeighborGetter::ANeighborGetter;
    std::vector<const NewBuildValue*> GetNeighbors(const NewBuildValue& piece, Vector3 size) const override {
        Neighbors all(_data, piece);
        all.Meet({size.x + Reach, Flat, size.z + Reach}, piece.Position, Floors());
        for (const float storeys : {0.5f, -0.5f})
            all.Meet({size.x, Flat, size.z}, piece.Position + Storeys(storeys), {Wall, Pillar});
        return all.Take();
    }
};

class HalfFloorNeighborGetter final : public ANeighborGetter {
    using ANeighborGetter::ANeighborGetter;
    std::vector<const NewBuildValue*> GetNeighbors(const NewBuildValue& piece, Vector3 size) const override {
        Neighbors all(_data, piece);
        const int turns = QuarterTurns(piece.Angle.y);
        const Vector3 middle = piece.Position + Corner(turns) * size * 0.25f, box{size.x * 0.75f, Flat, size.z * 0.75f};
        all.Meet(box, middle, Floors());
        for (int i = -1; i < 2; ++i)
            for (const float storeys : {0.f, -1.f})
                all.Add(_data.Get(piece.Position + Corner(turns + i) * size * 0.5f + Storeys(storeys), Pillar, Raft));
        for (const float storeys : {0.5f, -0.5f}) all.Meet(box, middle + Storeys(storeys), {Wall});
        return all.Take();
    }
};

class LadderNeighborGetter final : public ANeighborGetter {
    using ANeighborGetter::ANeighborGetter;
    std::vector<const NewBuildValue*> GetNeighbors(const NewBuildValue& piece, Vector3 size) const override {
        Neighbors all(_data, piece);
        const Vector3 box = Turned(piece, {size.x + Reach, Flat, size.z + Reach});
        all.Meet(box, piece.Position, Floors());
        all.Meet(box, piece.Position + Storeys(1), {Floor, GhostFloor, Ladder});
        return all.Take();
    }
};

class PillarNeighborGetter final : public ANeighborGetter {
    using ANeighborGetter::ANeighborGetter;
    std::vector<const NewBuildValue*> GetNeighbors(const NewBuildValue& piece, Vector3 size) const override {
        Neighbors all(_data, piece);
        const Vector3 box = Turned(piece, {size.x + Reach, Flat, size.z + Reach});
        for (const float storeys : {0.f, 0.5f, 1.f}) all.Meet(box, piece.Position + Storeys(storeys), Floors());
        return all.Take();
    }
};

class WallNeighborGetter final : public ANeighborGetter {
    using ANeighborGetter::ANeighborGetter;
    std::vector<const NewBuildValue*> GetNeighbors(const NewBuildValue& piece, Vector3 size) const override {
        Neighbors all(_data, piece);
        const Vector3 box = Turned(piece, {size.x + Reach, Flat, size.z + Reach});
        const Vector3 across = Turned(piece, {Narrow, Flat, size.z + Reach});  // at its middle
        for (const float storeys : {1.5f, -0.5f}) all.Meet(box, piece.Position + Storeys(storeys), {Wall});
        all.Meet(box, piece.Position + Storeys(0.5f), Floors());
        for (const float storeys : {0.f, 1.f}) all.Meet(across, piece.Position + Storeys(storeys), Floors());
        return all.Take();
    }
};

}  // namespace

std::map<NewConstructionTypes, std::unique_ptr<INeighborGetter>> MakeNeighborGetters(const NewBuildData& data,
                                                                                     NewBuildSettings& settings) {
    std::map<NewConstructionTypes, std::unique_ptr<INeighborGetter>> getters;
    getters[Floor] = std::make_unique<FloorNeighborGetter>(data, settings);
    getters[FloorHalf] = std::make_unique<HalfFloorNeighborGetter>(data, settings);
    getters[Ladder] = std::make_unique<LadderNeighborGetter>(data, settings);
    getters[Pillar] = std::make_unique<PillarNeighborGetter>(data, settings);
    getters[Wall] = std::make_unique<WallNeighborGetter>(data, settings);
    return getters;
}

}  // namespace building
