#include "game/world/music/QuestMusicManager.h"

#include "engine/scene/Installer.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/storage/IDataService.h"

namespace world {

class Music;

QuestMusicManager::QuestMusicManager(QuestMusicManagerNeeds needs) : QuestMusicManagerNeeds(needs) {
    _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnStatisticHappened(key); });
}
void QuestMusicManager::Initialize() {
    if (_store.Has(SAVE_KEY)) PlayMusic(static_cast<MusicType>(_store.GetInt(SAVE_KEY)));
}

void QuestMusicManager::OnStatisticHappened(const std::string& key) {
    if (key.empty()) return;
    for (const QuestMusicValue& each : _data.Values())
        if (each.StatisticsStop == key) {
            _store.Delete(SAVE_KEY);
            return _musicPrevention.Fire(false);
        }
    for (const QuestMusicValue& each : _data.Values())
        if (each.StatisticsStart == key) {
            _store.SetInt(SAVE_KEY, static_cast<int>(each.Type));
            _store.Save();
            return PlayMusic(each.Type);
        }
}
void QuestMusicManager::PlayMusic(MusicType type) {
    _musicPrevention.Fire(true);
    _playMusic.Fire(type, true, false, 1);
}

class QuestMusicInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<Music>();
        Bind<QuestMusicData>();
        Bind<QuestMusicManager>().Order(1000);  // after MusicManager, which plays what fits the player's place
    }
};

}  // namespace world

TABLE(world::QuestMusicData, "QuestMusicData")
SERVICE(world::QuestMusicManager)
INSTALLER_OF("Game", world::QuestMusicInstaller)
