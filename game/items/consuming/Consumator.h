#pragma once
#include "engine/container/Container.h"

namespace app {
struct Consume;
struct StatisticsInc;
}  // namespace app
namespace framework {
struct IDataService;
}
namespace world {
struct PlaySoundSignal;
}

namespace items {

struct Cell;
struct Item;

// Eats and drinks.
class Consumator final : public engine::Implements<> {
public:
    Consumator(world::PlaySoundSignal& playSound, app::Consume& consume, app::StatisticsInc& statisticsInc,
               framework::IDataService& dataService)
        : _playSound(playSound), _consume(consume), _statisticsInc(statisticsInc), _dataService(dataService) {}

    static bool Consumable(const Item& item);
    bool Apply(const Item& item);  // lets it work; false for what can't be consumed
    bool Consume(Cell& cell);      // and uses one up, where it is. Who has the cell tells its storage

private:
    world::PlaySoundSignal& _playSound;
    app::Consume& _consume;
    app::StatisticsInc& _statisticsInc;
    framework::IDataService& _dataService;
};

}  // namespace items
