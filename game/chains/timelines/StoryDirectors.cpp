// The story's cutscenes, each with what it asks of the stage.

#include "engine/container/Service.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MovementController.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/chains/timelines/ATimelineDirector.h"
#include "game/chains/timelines/PlayableDirectors.h"
#include "game/chains/timelines/SceneTimelineData.h"
#include "game/chains/timelines/ShowServices.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/player/figure/Player3dManager.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/world/music/MusicSignals.h"
#include "game/world/places/LocationRootSwitchService.h"
#include "game/world/recall/RecallManager.h"

namespace chains {

class TimelineDirectorSystem;
class TimelineSaveService;
class TimelineSkipWindow;
class TimelineSkipWindowManager;

using app::EMechanic;

class EscapeTimelineDirector final : public ATimelineDirector {
public:
    explicit EscapeTimelineDirector(TimelineDirectorNeeds needs) : ATimelineDirector(needs) {}
    std::string Uid() const override { return "Escape"; }

private:
    void Prepare() override {
        FadeToBlack({this, [this] {
                         ShowStage(false);
                         _movement.StopMoving(true);
                         Begin();
                     }});
    }
    void Restore() override {
        _movement.StopMoving(false);
        ShowStage(true);
    }
};

class FightWithMonstersTimelineDirector final : public ATimelineDirector {
public:
    explicit FightWithMonstersTimelineDirector(TimelineDirectorNeeds needs) : ATimelineDirector(needs) {}
    std::string Uid() const override { return "FightWithMonsters"; }

private:
    void Prepare() override {
        StopMusic();
        FadeToBlack({this, [this] {
                         _blockMechanics.BlockWithoutSave(EMechanic::Move | EMechanic::Look);
                         ShowStage(false);
                         Begin();
                     }});
    }
    void Restore() override {
        _blockMechanics.Unblock(EMechanic::Move | EMechanic::Look);
        ShowStage(true);
        PlayMusic();
    }
};

class MonstersAppearTimelineDirector final : public ATimelineDirector {
public:
    MonstersAppearTimelineDirector(TimelineDirectorNeeds needs, app::PlayerLookAt& lookAt)
        : ATimelineDirector(needs), _lookAt(lookAt) {}
    std::string Uid() const override { return "MonstersAppear"; }

private:
    void Prepare() override {
        if (_playable) _lookAt.Fire(_playable->GetTransform().Position(), 0.5f);
        FadeToBlack({this, [this] {
                         ShowStage(false);
                         _movement.StopMoving(true);
                         Begin();
                     }});
    }
    void Restore() override {
        _musicPrevention.Fire(false);
        _movement.StopMoving(false);
        ShowStage(true);
    }
    app::PlayerLookAt& _lookAt;
};

class AirshipEncounterIntroTimelineDirector final : public ATimelineDirector {
public:
    explicit AirshipEncounterIntroTimelineDirector(TimelineDirectorNeeds needs) : ATimelineDirector(needs) {}
    std::string Uid() const override { return "AirshipEncounterIntro"; }

private:
    void Prepare() override {
        ShowStage(false);
        if (_shading) _shading->BlackScreen();  // until the cutscene lifts it
        Begin();
    }
    void Restore() override { ShowStage(true); }
};

// Begins behind a black screen, with music of its own or none.
class BlackTimelineDirector : public ATimelineDirector {
protected:
    using ATimelineDirector::ATimelineDirector;

private:
    void Prepare() override {
        StopMusic();
        _movement.StopMoving(true);
        if (_shading) _shading->BlackScreen();  // until the cutscene lifts it
        ShowStage(false);
        Begin();
    }
    void Restore() override {
        ShowStage(true);
        _movement.StopMoving(false);
        PlayMusic();
    }
    void PlacePlayer() override {
        const auto* place = _playable ? _playable->Get<PlayableDirectorPlaceComponent>() : nullptr;
        if (place && place->LookPoint()) _movement.ForceRotateTo(place->LookPoint()->Position());
    }
};
class CrashRaftTimelineDirector final : public BlackTimelineDirector {
public:
    explicit CrashRaftTimelineDirector(TimelineDirectorNeeds needs) : BlackTimelineDirector(needs) {}
    std::string Uid() const override { return "CrashRaft"; }
};
class SootWakesTimelineDirector final : public BlackTimelineDirector {
public:
    explicit SootWakesTimelineDirector(TimelineDirectorNeeds needs) : BlackTimelineDirector(needs) {}
    std::string Uid() const override { return "SootWakes"; }
};

// The player himself is in it, in what he wears: he stands where the cutscene's object is.
class RaftFlyUpTimelineDirector final : public ATimelineDirector {
public:
    RaftFlyUpTimelineDirector(TimelineDirectorNeeds needs, player::Player3dManager& figure)
        : ATimelineDirector(needs), _figure(figure) {}
    std::string Uid() const override { return "RaftFlyUp"; }

private:
    void Prepare() override {
        _stopMusic.Fire(true, false);
        ShowStage(false);
        _movement.StopMoving(true);
        if (engine::SceneObject* figure = _figure.GetPlayer()) {
            engine::Transform& place = figure->GetTransform();
            place.SetParent(&_playable->GetTransform());
            place.SetLocalPosition({});
            place.SetLocalEulerAngles({});
            place.SetLocalScale(engine::Vector3::One());
            figure->SetLayerBelow(engine::Layers::Number("Player"));
        }
        Begin();
    }
    void Restore() override {
        _figure.Reset();
        _movement.StopMoving(false);
        ShowStage(true);
        PlayMusic();
    }
    player::Player3dManager& _figure;
};

class LandingOnBaseTimelineDirector final : public ATimelineDirector {
public:
    LandingOnBaseTimelineDirector(TimelineDirectorNeeds needs, actions::FallInvulnerableSignal& fall,
                                  world::LocationRootSwitchService& roots)
        : ATimelineDirector(needs), _fallInvulnerable(fall), _roots(roots) {}
    std::string Uid() const override { return "LandingOnBase"; }

private:
    void Prepare() override {
        _blockMechanics.BlockWithoutSave(EMechanic::HudButtons);
        _roots.SwitchTo(world::ERoot::Normal, {this, [this](const world::SwitchResult&) {
                                                   if (!IsPlaying()) return;  // the place has gone meanwhile
                                                   ShowStage(false);
                                                   Begin();
                                               }});
    }
    void Restore() override {
        _fallInvulnerable.Fire(2);
        _blockMechanics.Unblock(EMechanic::HudButtons);
        ShowStage(true);
    }
    void PlacePlayer() override {
        const auto* place = _playable ? _playable->Get<PlayableDirectorPlaceComponent>() : nullptr;
        if (!place || !place->Point()) return;
        world::RecallManager::OnSurface = true;
        _movement.SetPosition(place->Point()->Position());
        if (place->LookPoint()) _movement.ForceRotateTo(place->LookPoint()->Position());
    }
    actions::FallInvulnerableSignal& _fallInvulnerable;
    world::LocationRootSwitchService& _roots;
};

class TimelineDirectorInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<ShowCameraService>();
        Bind<ShowInterfaceServices>();
        Bind<SceneTimelineData>();
        Bind<SceneTimelineDataService>();
        Bind<TimelineSaveService>();
        Declare<PlayTimeline, StopAllTimeLines, TimelineStart, TimelineEnd, TimelineFailed>();
        Bind<TimelineDirectorSystem>().AtStart();
        Bind<TimelineSkipWindowManager>();
        BindWindow<TimelineSkipWindow>("TimelineSkipWindow");
        Bind<CrashRaftTimelineDirector>();
        Bind<FightWithMonstersTimelineDirector>();
        Bind<MonstersAppearTimelineDirector>();
        Bind<LandingOnBaseTimelineDirector>();
        Bind<EscapeTimelineDirector>();
        Bind<AirshipEncounterIntroTimelineDirector>();
        Bind<RaftFlyUpTimelineDirector>();
        Bind<SootWakesTimelineDirector>();
    }
};

}  // namespace chains

SERVICE(chains::CrashRaftTimelineDirector)
SERVICE(chains::RaftFlyUpTimelineDirector)
SERVICE(chains::SootWakesTimelineDirector)
SERVICE(chains::EscapeTimelineDirector)
SERVICE(chains::FightWithMonstersTimelineDirector)
SERVICE(chains::MonstersAppearTimelineDirector)
SERVICE(chains::AirshipEncounterIntroTimelineDirector)
SERVICE(chains::LandingOnBaseTimelineDirector)
INSTALLER_OF("Game", chains::TimelineDirectorInstaller)
