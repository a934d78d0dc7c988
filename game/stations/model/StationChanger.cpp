#include "game/stations/model/StationChanger.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildProxyHelper.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/stations/sequence/SequenceStationSignals.h"

#include <algorithm>

namespace stations {

void StationChangerComponent::Change(const std::vector<SequenceStationCellState>& cells) {
    const auto busy = std::ranges::count_if(cells, [](SequenceStationCellState state) {
        return state == SequenceStationCellState::Waiting || state == SequenceStationCellState::Ready;
    });
    int index = 0;
    for (StationChangeVariant* variant : Object().GetAllBelow<StationChangeVariant>(engine::Inactive::Include))
        variant->Object().SetActive(index++ <= busy);
}

// Tells the models on the raft what their stations hold.
class StationViewChangerManager final : public engine::Implements<> {
public:
    StationViewChangerManager(StationCellsChangeSignal& cellsChange,
                              StationCellsChangeNeedInformationSignal& needInformation, StationManager& stations,
                              building::NewBuildProxyHelper& pieces)
        : _pieces(pieces) {
        cellsChange.Listen(this, &StationViewChangerManager::OnSignal);
        stations.ListenInitStation({this, [&needInformation](StationInstance& station) {
                                        if (station.Kind() == "Sequence") needInformation.Fire(station);
                                    }});
    }

private:
    void OnSignal(const std::string& station, const std::vector<SequenceStationCellState>& cells) {
        for (const building::NewBuildFullValue& piece : _pieces.GetAll(true)) {
            const auto* component = piece.Object ? piece.Object->Get<UIStationComponent>() : nullptr;
            if (!component || component->Uid != station) continue;
            if (auto* changer = piece.Object->Get<IStationChanger>()) changer->Change(cells);
            return;
        }
    }
    building::NewBuildProxyHelper& _pieces;
};

}  // namespace stations

COMPONENT(stations::StationChangeVariant)
COMPONENT(stations::StationChangerComponent)
SERVICE(stations::StationViewChangerManager)
