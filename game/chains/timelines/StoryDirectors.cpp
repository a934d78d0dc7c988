// The story's cutscenes, each with what it asks of the stage.

#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MovementController.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/chains/timelines/ATimelineDirector.h"
#include "game/chains/timelines/PlayableDirectors.h"
#include "game/chains/timelines/SceneTimelineData.h"
#include "game/chains/timelines/ShowServices.h"
#include "game/ui/widgets/Shading.h"
#include "game/world/music/MusicSignals.h"
#include "game/world/places/LocationRootSwitchService.h"
#include "game/world/recall/RecallManager.h"

namespace chains {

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
        _musicPrevention.Fire(true);
        _stopMusic.Fire(true, false);
        FadeToBlack({this, [this] {
                         _blockMechanics.BlockWithoutSave(EMechanic::Move | EMechanic::Look);
                         ShowStage(false);
                         Begin();
                     }});
    }
    void Restore() override {
        _blockMechanics.Unblock(EMechanic::Move | EMechanic::Look);
        ShowStage(true);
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
    void Restore() override {
        ShowStage(true);
        if (_shading && _shading->IsBlack()) _shading->ShowFromDark({}, 0.5f);  // it was cut short before it did
    }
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

class StoryDirectorsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<ShowCameraService>();
        Bind<ShowInterfaceServices>();
        Bind<SceneTimelineData>();
        Bind<SceneTimelineDataService>();
        Bind<EscapeTimelineDirector>();
        Bind<FightWithMonstersTimelineDirector>();
        Bind<MonstersAppearTimelineDirector>();
        Bind<AirshipEncounterIntroTimelineDirector>();
        Bind<LandingOnBaseTimelineDirector>();
    }
};

}  // namespace chains

SERVICE(chains::EscapeTimelineDirector)
SERVICE(chains::FightWithMonstersTimelineDirector)
SERVICE(chains::MonstersAppearTimelineDirector)
SERVICE(chains::AirshipEncounterIntroTimelineDirector)
SERVICE(chains::LandingOnBaseTimelineDirector)
INSTALLER_OF("Game", chains::StoryDirectorsInstaller)
