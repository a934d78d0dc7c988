#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/BuildingData.h"
#include "game/stations/extractors/ExtractorValue.h"

namespace stations {

// What all extractors remember, those of the raft and those of each place.
class ExtractorData final : public engine::Implements<>, public building::BuildingData<ExtractorValue> {
public:
    explicit ExtractorData(framework::IDataService& dataService)
        : BuildingData(dataService, "save.data.list.extractors") {}

    // Saves the list that holds the extractor, wherever the player is.
    void Save(const ExtractorValue& extractor);
    void Remove(const std::string& unique);
    using BuildingData::Save;
};

}  // namespace stations
