#pragma once
// What a quest does in the world while it runs: doors, signs, enemies. One class for a quest, or for some of its steps.
// Bind one, and the frame (TutorialExeManager) calls it:
//
//     class LandingExe final : public engine::Implements<ITutorialExe> {
//     public:
//         std::string Quest() const override { return "Landing"; }
//         void StartQuest(const FullInfoQuest& quest) override;
//         void EndQuest() override;
//
// Steps are done in any order, and each scene announces what runs once more (FullInfoQuest::IsAnnouncedAgain). So an
// executor may be told of an end without a start, and of a start twice. It then shows again what it showed, and gives or
// takes nothing a second time.

#include "game/quests/core/ModernQuest.h"

namespace quests {

struct ITutorialExe {
    virtual ~ITutorialExe() = default;
    virtual std::string Quest() const = 0;  // its uid
    virtual void StartQuest(const FullInfoQuest& quest) = 0;
    virtual void EndQuest() = 0;
};

struct ITutorialExeBySteps {
    virtual ~ITutorialExeBySteps() = default;
    virtual std::string Quest() const = 0;
    virtual int StartStepIndex() const = 0;  // from 0
    virtual int EndStepIndex() const = 0;    // the first that isn't its any more
    virtual void StartStep(const FullInfoQuest& quest) = 0;
    virtual void EndStep() = 0;
};

}  // namespace quests
