#pragma once
#include "engine/container/Container.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace app {
struct StatisticsChange;
}

namespace chains {

struct DeselectComponentNow;
struct SelectComponentNow;

struct InteractableValue {
    std::string StartKey, EndKey, SelectorPath;  // "Main.Inventory.Craft"
    FIELDS(StartKey, EndKey, SelectorPath)
};

class InteractableStarterData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_data)
    void Clear() override { _data.clear(); }
    std::string GetPathForStart(const std::string& key) const;  // empty without one
    std::string GetPathForEnd(const std::string& key) const;

private:
    std::vector<InteractableValue> _data;
};

// Lights elements up by keys of the statistics, once somebody has told it to listen.
class InteractableStarter final : public engine::Implements<> {
public:
    InteractableStarter(app::StatisticsChange& statisticsChange, InteractableStarterData& data,
                        SelectComponentNow& select, DeselectComponentNow& deselect)
        : _statisticsChange(statisticsChange), _data(data), _select(select), _deselect(deselect) {}
    void Listen();

private:
    void OnStatChange(const std::string& key);
    app::StatisticsChange& _statisticsChange;
    InteractableStarterData& _data;
    SelectComponentNow& _select;
    DeselectComponentNow& _deselect;
    bool _isListen = false;
};

}  // namespace chains
