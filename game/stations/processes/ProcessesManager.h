#pragma once
#include "engine/container/Container.h"

namespace stations {

// How many stations may work at once.
class ProcessesManager final : public engine::Implements<> {
public:
    int GetCurrent() const { return 0; }
    int GetMax() const { return 0; }
    int GetStartMax() const { return 0; }  // without what was bought for a time
    void ListenRefresh(engine::Callback<int /*current*/, int /*max*/> /*onRefresh*/) {}
};

}  // namespace stations
