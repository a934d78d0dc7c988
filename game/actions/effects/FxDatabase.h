#pragma once
#include "game/framework/tables/Table.h"

#include <vector>

namespace actions {

struct FxData {
    std::string Uid;
    std::vector<std::string> Clips, Particles;  // one of each at a time; templates are those of the folder Effects
    FIELDS(Uid, Clips, Particles)
};

class FxDatabase final : public engine::Trackable {
public:
    FIELDS(_fxData)
    const FxData* Get(const std::string& uid) const;  // the last of that name

private:
    std::vector<FxData> _fxData;
};

}  // namespace actions
