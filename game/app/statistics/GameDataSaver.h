#pragma once
#include "engine/container/Container.h"
#include "game/app/statistics/Storage.h"

namespace framework {
struct GameWiped;
}

namespace app {

struct GameDataChange;

// Counters of what happens once or twice in a game, such as a repair.
class GameDataSaver final : public engine::Implements<> {
public:
    GameDataSaver(framework::IDataService& db, GameDataChange& gameDataChange, framework::GameWiped& gameWiped);
    void Add(const std::string& key);  // one more, saved at once
    int Get(const std::string& key) const { return _data.Get(key); }
    bool Delete(const std::string& key) { return _data.Remove(key); }
    void Clear() { _data.Clear(); }
    void Load() { _data.Load(); }

private:
    Storage<int> _data;
    GameDataChange& _gameDataChange;
};

}  // namespace app
