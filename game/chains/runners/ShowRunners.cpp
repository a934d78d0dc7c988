// Steps that show something or put the player into a fight, and wait until that is over.

#include "engine/container/Service.h"
#include "game/app/startup/PrologueWindow.h"
#include "game/chains/checks/QuietMoment.h"
#include "game/chains/runners/StepRunner.h"
#include "game/chains/tutorials/FpsTutorialManager.h"
#include "game/enemies/encounters/IEncounterStartService.h"
#include "game/npc/dialogs/INarrativeCardShowService.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "game/world/music/MusicSignals.h"
#include "game/world/recall/RecallManager.h"

#include <algorithm>

namespace chains {

struct NarrativeCardStep {
    explicit NarrativeCardStep(const StepParameters& row)
        : ChapterLocalization(row.Get("titleLoc:")), ChapterNameLocalization(row.Get("loc:")) {}
    std::string ChapterLocalization, ChapterNameLocalization;
};
class NarrativeCardRunner final : public AStepRunner<NarrativeCardStep> {
public:
    NarrativeCardRunner(StepRunnerNeeds needs, npc::INarrativeCardShowService& cards, const QuietMoment& quiet)
        : AStepRunner(EStep::NarrativeCard, needs), _cards(cards), _quiet(quiet) {}
    bool CanRun(IChain&, IChainStep&) override { return _quiet.IsNow(); }

private:
    void Begin(const RunningStep& running, const NarrativeCardStep& step) override {
        _cards.Show(step.ChapterLocalization, step.ChapterNameLocalization, {this, [this, running] { End(running); }});
    }
    npc::INarrativeCardShowService& _cards;
    const QuietMoment& _quiet;
};

struct MotionSplashStep {
    explicit MotionSplashStep(const StepParameters& row) : Uid(row.First()) {}
    std::string Uid;
};
// The window waits for its turn: a building may rise before him just now. Music and step end with it, however it goes.
class MotionSplashRunner final : public AStepRunner<MotionSplashStep> {
public:
    MotionSplashRunner(StepRunnerNeeds needs, ui::WindowsController& windows, ui::WindowsOpenSequencer& sequencer,
                       ui::WindowOpenedWithType& opened, world::PlayMusicSignal& playMusic)
        : AStepRunner(EStep::MotionSplash, needs), _windows(windows), _sequencer(sequencer), _playMusic(playMusic) {
        opened.Listen(this, [this](engine::Type window) {
            if (window != engine::TypeOf<app::PrologueWindowManager>()) return;
            Play(world::MusicType::AirshipEncounter);
            _windows.WhenGone<app::PrologueWindowManager>(
                {this, [this] { EndWhere([](const MotionSplashStep&) { return true; }); }});
        });
    }

private:
    void Begin(const RunningStep&, const MotionSplashStep& step) override {
        _sequencer.AddInQueue<app::PrologueWindowManager, app::MotionSplashOpenValue>({.Uid = step.Uid, .OnEnd = {}});
    }
    void BreakOff(const RunningStep&) override { _windows.Close<app::PrologueWindowManager>(); }
    void Finish(const RunningStep&) override {
        Play(world::RecallManager::OnSurface ? world::MusicType::Location : world::MusicType::Fly);
    }
    void Play(world::MusicType music) { _playMusic.Fire(music, false, false, 1); }
    ui::WindowsController& _windows;
    ui::WindowsOpenSequencer& _sequencer;
    world::PlayMusicSignal& _playMusic;
};

struct FpsTutorialStep {
    explicit FpsTutorialStep(const StepParameters& row) : TutorialType(row.Get("type:", EFpsTutorialType::Movement)) {}
    EFpsTutorialType TutorialType;
};
// The next window that closes is the lesson's.
class FpsTutorialRunner final : public AStepRunner<FpsTutorialStep> {
public:
    FpsTutorialRunner(StepRunnerNeeds needs, ui::OnBack& onBack, ui::WindowsController& windows,
                      const QuietMoment& quiet)
        : AStepRunner(EStep::FpsTutorial, needs), _windows(windows), _quiet(quiet) {
        onBack.Listen(this, [this] { EndWhere([](const FpsTutorialStep&) { return true; }); });
    }
    bool CanRun(IChain&, IChainStep&) override { return _quiet.IsNow(ui::WindowsOpenSequencer::Calm); }

private:
    void Begin(const RunningStep&, const FpsTutorialStep& step) override {
        _windows.Window<FpsTutorialManager, EFpsTutorialType>().Fire(step.TutorialType);
    }
    ui::WindowsController& _windows;
    const QuietMoment& _quiet;
};

struct EncounterStep {
    explicit EncounterStep(const StepParameters& row) : Encounter(row.Get("encounter:")) {}
    std::string Encounter;
};
// An encounter that no service knows is over at once.
class EncounterRunner final : public AStepRunner<EncounterStep> {
public:
    EncounterRunner(StepRunnerNeeds needs, engine::All<enemies::IEncounterStartService> services)
        : AStepRunner(EStep::Encounter, needs, true), _services(std::move(services)) {}
    bool CanRun(IChain&, IChainStep& step) override {
        const auto* service = Find(Told(step));
        return !service || service->CanStart();
    }

private:
    enemies::IEncounterStartService* Find(const EncounterStep& step) const {
        const auto found = std::ranges::find(_services, step.Encounter, &enemies::IEncounterStartService::Uid);
        return found == _services.end() ? nullptr : *found;
    }
    void Begin(const RunningStep& running, const EncounterStep& step) override {
        if (auto* service = Find(step))
            service->Start({this, [this, running] { End(running); }});
        else
            End(running);
    }
    void Finish(const RunningStep& running) override {
        if (auto* service = Find(Told(*running.Step))) service->Stop();
    }
    const engine::All<enemies::IEncounterStartService> _services;
};

}  // namespace chains

SERVICE(chains::NarrativeCardRunner)
SERVICE(chains::MotionSplashRunner)
SERVICE(chains::FpsTutorialRunner)
SERVICE(chains::EncounterRunner)
