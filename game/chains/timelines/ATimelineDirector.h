#pragma once
#include "engine/container/Container.h"
#include "game/chains/timelines/PlayableDirectors.h"
#include "game/chains/timelines/SceneTimelineData.h"

#include <string>

namespace actions {
class MovementController;
}
namespace app {
class BlockMechanicsService;
class PlayerManager;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Later;
}
namespace ui {
class Shading;
}
namespace world {
struct MusicPreventionSignal;
struct PlayMusicSignal;
struct StopMusicSignal;
}  // namespace world

namespace chains {

class ShowCameraService;
class ShowInterfaceServices;
class TimelineSaveService;
struct TimelineEnd;

struct ITimelineDirector {
    virtual ~ITimelineDirector() = default;
    virtual std::string Uid() const = 0;
    virtual void Init(PlayableDirectorWithEvents& playable, const Timeline& timeline) = 0;
    virtual bool IsPlayAllowed() const = 0;  // it stands in this place, and was shown less often than it may be
    virtual bool IsPlaying() const = 0;
    virtual void Play() = 0;
    virtual void Resume() = 0;
    virtual void Pause() = 0;
    virtual void Stop() = 0;
    virtual void BreakOff() = 0;  // its place goes: it ends, and doesn't count as shown
};

struct TimelineDirectorNeeds {
    using FromContainer = void;
    ShowCameraService& _showCamera;
    ShowInterfaceServices& _showInterface;
    TimelineSaveService& _save;
    ui::Shading* _shading;
    const app::PlayerManager& _player;
    actions::MovementController& _movement;
    app::BlockMechanicsService& _blockMechanics;
    app::StatisticsAdd& _statisticsAdd;
    engine::Later& _later;
    world::PlayMusicSignal& _playMusic;
    world::StopMusicSignal& _stopMusic;
    world::MusicPreventionSignal& _musicPrevention;
    TimelineEnd& _timelineEnd;
};

// Sets the stage for a cutscene, and gives the player back what it took, whatever ends it.
class ATimelineDirector : public engine::Implements<ITimelineDirector>, protected TimelineDirectorNeeds {
public:
    virtual ~ATimelineDirector() = default;
    void Init(PlayableDirectorWithEvents& playable, const Timeline& timeline) final;
    bool IsPlayAllowed() const final;
    bool IsPlaying() const final { return _isOnStage; }
    void Play() final;
    void Resume() final { _playable->Resume(); }
    void Pause() final { _playable->Pause(); }
    void Stop() final;
    void BreakOff() final;

protected:
    explicit ATimelineDirector(const TimelineDirectorNeeds& needs) : TimelineDirectorNeeds(needs) {}
    virtual void Prepare() = 0;  // ends with Begin
    virtual void Restore() = 0;
    virtual void PlacePlayer() {}  // after a cutscene that ended

    void Begin();  // unless it has been ended meanwhile
    void ShowStage(bool show);
    void StopMusic();
    void PlayMusic();                           // the place's own
    void FadeToBlack(engine::Callback<> then);  // called in the dark, unless the cutscene has ended by then
    engine::Ref<PlayableDirectorWithEvents> _playable;

private:
    void OnEnd();
    void OnFade(Fade fade);
    void ShowEndState();
    bool Leave();
    Timeline _timeline;
    bool _isOnStage = false, _hasBegun = false;
};

}  // namespace chains
