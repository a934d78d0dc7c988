#pragma once
#include "game/framework/tables/Table.h"
#include "game/world/music/MusicSignals.h"

namespace app {
struct StatisticsHappened;
}
namespace framework {
struct IDataService;
}

namespace world {

// The events between which a moment of the story has its own music.
struct QuestMusicValue {
    MusicType Type = MusicType::None;
    std::string StatisticsStart, StatisticsStop;
    FIELDS(Type, StatisticsStart, StatisticsStop)
};
class QuestMusicData final : public engine::Trackable {
public:
    FIELDS(_values)
    const std::vector<QuestMusicValue>& Values() const { return _values; }

private:
    std::vector<QuestMusicValue> _values;
};

struct QuestMusicManagerNeeds {
    using FromContainer = void;
    app::StatisticsHappened& _statisticsHappened;
    PlayMusicSignal& _playMusic;
    MusicPreventionSignal& _musicPrevention;
    QuestMusicData& _data;
    framework::IDataService& _store;
};

// Plays that music. If the game ends before its last event comes, the music begins again at the next start.
class QuestMusicManager final : public engine::Implements<engine::IInitializable>, QuestMusicManagerNeeds {
public:
    static constexpr const char* SAVE_KEY = "last.quest.music";

    explicit QuestMusicManager(QuestMusicManagerNeeds needs);
    void Initialize() override;

private:
    void OnStatisticHappened(const std::string& key);
    void PlayMusic(MusicType type);
};

}  // namespace world
