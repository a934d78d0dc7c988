/*
 * Gives a new player his starting watches and saves the count after each change.
 */
#include "game/player/death/WatchManager.h"

#include "engine/container/Service.h"
#include "game/player/record/StartIngridients.h"

namespace player {

WatchManager::WatchManager(StartIngridients& startIngridients, app::SavedRecord<SavedWatches, "what.the.shit"> saved)
    : _saved(std::move(saved)) {
    // A count of 0 is a real one, so whoever used his last watch gets no new starting set.
    if (_saved->Count < 0) _saved->Count = startIngridients.StartWatch();
}
void WatchManager::Add(int amount) {
    _saved->Count += amount;
    _saved.Save();
}

}  // namespace player

SERVICE(player::WatchManager)
SERVICE(player::WatchBuyForVideoSaver)
