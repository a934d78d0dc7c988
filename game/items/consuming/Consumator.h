#pragma once
#include "engine/container/Container.h"

namespace app {
struct AddItemGroup;
struct Consume;
struct StatisticsInc;
}  // namespace app
namespace framework {
struct IDataService;
struct PlaySoundSignal;
}  // namespace framework

namespace items {

struct Cell;
struct Item;

// Lets the player eat, drink and heal himself.
class Consumator final : public engine::Implements<> {
public:
    Consumator(framework::PlaySoundSignal& playSound, app::Consume& consume, app::AddItemGroup& addItemGroup,
               app::StatisticsInc& statisticsInc, framework::IDataService& dataService)
        : _playSound(playSound),
          _consume(consume),
          _addItemGroup(addItemGroup),
          _statisticsInc(statisticsInc),
          _dataService(dataService) {}

    static bool Consumable(const Item& item);
    bool Apply(const Item& item);  // lets it work; false for what can't be consumed
    // The same with what lies in a cell, which then holds one less. What is left over, like a bottle, goes to the
    // player. The caller tells the cell's storage.
    bool Consume(Cell& cell);

private:
    framework::PlaySoundSignal& _playSound;
    app::Consume& _consume;
    app::AddItemGroup& _addItemGroup;
    app::StatisticsInc& _statisticsInc;
    framework::IDataService& _dataService;
};

}  // namespace items
