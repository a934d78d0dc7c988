#pragma once
#include "engine/core/Signal.h"

#include <memory>
#include <string>
#include <vector>

namespace app {
enum class EMechanic;
}
namespace items {
enum class ThingGroup;
}
namespace offers {
enum class PerkNames;
}

namespace chains {

enum class EInterruptBehaviour;
enum class EStepFlags;
struct IChain;
class TimeTrigger;

struct IChainStep {
    virtual ~IChainStep() = default;
    virtual const std::string& Uid() const = 0;
    virtual EInterruptBehaviour InterruptBehaviour() const = 0;
    virtual app::EMechanic UnblockedMechanics() const = 0;
    virtual app::EMechanic BlockedMechanics() const = 0;
    virtual const std::vector<std::string>& UnblockedRecipes() const = 0;
    virtual const std::vector<std::string>& FreeRecipes() const = 0;  // cost nothing while it runs
    virtual const std::vector<std::string>& Replaced() const = 0;     // the same of pieces, while none of them stands
    virtual offers::PerkNames FreePerk() const = 0;
    virtual EStepFlags Flags() const = 0;
    virtual bool IsBackground() const = 0;
    virtual void Start(IChain& chain) = 0;
    virtual bool CanRun(IChain& chain) = 0;
    virtual void ListenInterruption() = 0;
    virtual void UnlistenInterruption() = 0;  // stops what runs, too
};

// Steps that follow each other. A chain stands before the first, on one of them, or past the last.
struct IChain {
    virtual ~IChain() = default;
    virtual const std::string& Uid() const = 0;
    virtual const std::string& StartCondition() const = 0;
    virtual bool IsFirst() const = 0;
    virtual int Priority() const = 0;
    virtual const std::string& CraftCondition() const = 0;
    virtual const std::string& RequiredItem() const = 0;
    virtual bool IsInterrupted() const = 0;
    virtual void SetIsInterrupted(bool interrupted) = 0;
    virtual bool RequiresItem() const = 0;
    virtual items::ThingGroup RequiredThingGroup() const = 0;
    virtual bool RequiresThingGroup() const = 0;
    virtual const std::vector<std::unique_ptr<IChainStep>>& Steps() const = 0;

    virtual const engine::Signal<IChain&>& OnActive() const = 0;
    virtual const engine::Signal<IChain&>& OnBackground() const = 0;
    virtual const engine::Signal<IChain&>& ChainFinish() const = 0;
    virtual const engine::Signal<IChain&>& OnChainSkip() const = 0;

    virtual IChainStep* CurrentStep() const = 0;           // none before the first and past the last
    virtual chains::TimeTrigger* TimeTrigger() const = 0;  // none for most
    virtual void NextStep() = 0;                           // after the last the chain ends
    virtual bool HasStep(const std::string& uid) const = 0;
    virtual void SetStep(const std::string& uid) = 0;
    virtual void StartCurrentStep() = 0;
    virtual bool CanStart() = 0;
    virtual bool CanResume() = 0;
    // The nearest step before that one which behaves so; empty without.
    virtual std::string GetFirstBefore(EInterruptBehaviour behaviour, const std::string& uid) const = 0;
    virtual void SetActive() = 0;
    virtual void SetBackground() = 0;
    virtual void End() = 0;
    virtual void Skip() = 0;
};

}  // namespace chains
