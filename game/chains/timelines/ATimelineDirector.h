#pragma once
#include "engine/container/Container.h"

#include <string>

namespace actions {
class MovementController;
}
namespace app {
class BlockMechanicsService;
struct StatisticsAdd;
}  // namespace app
namespace ui {
class Shading;
}
namespace world {
struct MapLocationDestroyed;
struct MusicPreventionSignal;
struct StopMusicSignal;
}  // namespace world

namespace chains {

class PlayableDirectorWithEvents;
class ShowCameraService;
class ShowInterfaceServices;
struct TimelineEnd;

struct ITimelineDirector {
    virtual ~ITimelineDirector() = default;
    virtual std::string Uid() const = 0;
    virtual void Init(PlayableDirectorWithEvents& playable) = 0;
    virtual void Play() = 0;
    virtual void OnEnd() = 0;  // the cutscene is over
};

struct TimelineDirectorNeeds {
    using FromContainer = void;
    ShowCameraService& _showCamera;
    ShowInterfaceServices& _showInterface;
    ui::Shading* _shading;
    actions::MovementController& _movement;
    app::BlockMechanicsService& _blockMechanics;
    app::StatisticsAdd& _statisticsAdd;
    world::StopMusicSignal& _stopMusic;
    world::MusicPreventionSignal& _musicPrevention;
    world::MapLocationDestroyed& _locationDestroyed;
    TimelineEnd& _timelineEnd;
};

// Sets the stage for a cutscene, and gives the player back what it took: also when the place goes first.
class ATimelineDirector : public engine::Implements<ITimelineDirector>, protected TimelineDirectorNeeds {
public:
    virtual ~ATimelineDirector() = default;
    void Init(PlayableDirectorWithEvents& playable) final;
    void Play() final;
    void OnEnd() final;

protected:
    explicit ATimelineDirector(const TimelineDirectorNeeds& needs);
    virtual void Prepare() = 0;  // ends with Begin
    virtual void Restore() = 0;
    virtual void PlacePlayer() {}  // after a cutscene that ended

    void Begin() {}  // plays what stands in the place; nothing can be played yet
    void ShowStage(bool show);
    void FadeToBlack(engine::Callback<> then);  // which doesn't come if the place has gone
    engine::Ref<PlayableDirectorWithEvents> _playable;

private:
    bool Leave();
    bool _isOnStage = false;
};

}  // namespace chains
