#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/added/AddConstructionData.h"
#include "game/building/added/AddConstructionService.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/tables/Table.h"

#include <algorithm>

namespace building {

struct AddConstructionSaveValue {
    std::string Uid;
    int BuiltAmount = 0;
    FIELDS(Uid, BuiltAmount)
};

// Gives a piece when the story has come so far. If the piece found no place, the next such event tries again.
class AddConstructionSystem final : public engine::Implements<> {
public:
    AddConstructionSystem(const AddConstructionData& data, AddConstructionService& service,
                          framework::IDataService& dataService, app::StatisticsHappened& statisticsHappened)
        : _data(data), _service(service), _dataService(dataService) {
        if (auto built = _dataService.GetList<AddConstructionSaveValue>(SaveKey)) _built = std::move(*built);
        statisticsHappened.Listen(this, [this](const std::string& key, int) { OnEvent(key); });
    }

private:
    static constexpr const char* SaveKey = "addConstructions";

    void OnEvent(const std::string& key) {
        const auto& rows = _data.AllConstructions;
        const auto row = std::ranges::find_if(rows, [&](const AddConstructionValue& each) {
            return each.Event == key && Built(each.ConstructionUid).BuiltAmount < each.Amount;
        });
        if (row == rows.end() || !_service.Add(row->ConstructionUid)) return;
        ++Built(row->ConstructionUid).BuiltAmount;
        _dataService.SetList(SaveKey, _built);
        _dataService.Save();
    }
    AddConstructionSaveValue& Built(const std::string& uid) {
        const auto known = std::ranges::find(_built, uid, &AddConstructionSaveValue::Uid);
        return known == _built.end() ? _built.emplace_back(AddConstructionSaveValue{uid}) : *known;
    }

    const AddConstructionData& _data;
    AddConstructionService& _service;
    framework::IDataService& _dataService;
    std::vector<AddConstructionSaveValue> _built;
};

}  // namespace building

TABLE(building::AddConstructionData, "AddConstructionData")
SERVICE(building::AddConstructionSystem)
