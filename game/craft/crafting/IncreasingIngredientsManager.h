#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <map>
#include <string>

namespace building {
struct BuildNow;
struct RemoveNow;
}  // namespace building

namespace craft {

// Counts the pieces that stand: each next one may cost more. Coloured ones count by their colour, as they are made.
class IncreasingIngredientsManager final : public engine::Implements<> {
public:
    IncreasingIngredientsManager(building::BuildNow& buildNow, building::RemoveNow& removeNow);
    static int Count(const std::string& recipe);

private:
    struct Piece {
        int InstanceId = 0;
        std::string Uid;
    };
    // By what they are for good, so that one counts once, however often its object comes back.
    static inline engine::Global<std::map<std::string, Piece>> Pieces{{}, engine::Renew::WithScene};
};

}  // namespace craft
