#include "game/actions/effects/FxDatabase.h"

#include <algorithm>

namespace actions {

const FxData* FxDatabase::Get(const std::string& uid) const {
    const auto found =
        std::find_if(_fxData.rbegin(), _fxData.rend(), [&](const FxData& each) { return each.Uid == uid; });
    return found == _fxData.rend() ? nullptr : &*found;
}

}  // namespace actions

TABLE(actions::FxDatabase, "FxDatabase")
