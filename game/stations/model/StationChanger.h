#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace stations {

enum class SequenceStationCellState;

// On the object of a station: its look follows what is in its cells.
struct IStationChanger {
    virtual ~IStationChanger() = default;
    virtual void Change(const std::vector<SequenceStationCellState>& cells) = 0;
};

// A part of the model. The first always shows, each other once one more cell is busy.
class StationChangeVariant final : public engine::Component {
public:
    void Describe(engine::Fields&) {}
};

class StationChangerComponent final : public engine::Component, public IStationChanger {
public:
    void Describe(engine::Fields&) {}
    void Change(const std::vector<SequenceStationCellState>& cells) override;
};

}  // namespace stations
