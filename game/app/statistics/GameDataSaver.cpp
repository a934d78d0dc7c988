#include "game/app/statistics/GameDataSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/statistics/GameDataChange.h"
#include "game/framework/scenes/GameWiped.h"

namespace app {

GameDataSaver::GameDataSaver(framework::IDataService& db, GameDataChange& gameDataChange,
                             framework::GameWiped& gameWiped)
    : _data("Game.DataInt", db,
            [](const int& stored, const int& added) { return engine::ToInt(static_cast<double>(stored) + added); }),
      _gameDataChange(gameDataChange) {
    Load();
    gameWiped.Listen(this, &GameDataSaver::Load);
}
void GameDataSaver::Add(const std::string& key) {
    _data.Add(key, 1);
    _gameDataChange.Fire(key, Get(key));
    _data.Save();
}

}  // namespace app

SERVICE(app::GameDataSaver)
