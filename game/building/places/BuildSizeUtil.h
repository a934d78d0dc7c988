#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/core/Maths.h"

#include <array>
#include <map>
#include <set>

namespace building {

class NewConstructions;
struct BuildNow;
struct MoveNow;
struct NewBuildValue;
struct NewConstructionsValue;
struct RemoveNow;

struct BuildSizeChanged : engine::Signal<engine::Vector3> {};

// How far the raft reaches that the player sees now, in whole metres. Furniture doesn't count.
class BuildSizeUtil final : public engine::Implements<> {
public:
    static inline engine::Global<int> BUILDINGS{0};  // pieces that got their object since the program's start

    BuildSizeUtil(NewConstructions& constructions, BuildNow& buildNow, MoveNow& moveNow, RemoveNow& removeNow,
                  BuildSizeChanged& buildSizeChanged);
    engine::Vector3 GetSize() const { return _size; }
    void Clear();  // another raft comes

private:
    const NewConstructionsValue* RowOf(const NewBuildValue& piece) const;  // none for a piece that never counts
    void Add(const NewBuildValue& piece);
    void Remove(int instanceId);
    void Measure();

    // The ends of all pieces along an axis. A piece is in both sets or in none.
    struct Ends {
        std::set<std::pair<int /*where*/, int /*instance*/>> Lower, Upper;
    };
    struct Reach {
        int Lower, Upper;
    };
    std::array<Ends, 3> _ends;
    std::map<int, std::array<Reach, 3>> _pieces;
    engine::Vector3 _size;
    NewConstructions& _constructions;
    BuildSizeChanged& _buildSizeChanged;
};

}  // namespace building
