#pragma once
#include "game/chains/engine/IChain.h"

namespace chains {

struct ChainValue;

class Chain final : public IChain {
public:
    // There is at least one step: a row without any makes no chain.
    Chain(const ChainValue& row, int priority, std::vector<std::unique_ptr<IChainStep>> steps,
          std::unique_ptr<chains::TimeTrigger> timeTrigger);
    ~Chain() override;
    static std::string StartCondition(const ChainValue& row);

    const std::string& Uid() const override;
    const std::string& StartCondition() const override { return _startCondition; }
    bool IsFirst() const override;
    int Priority() const override { return _priority; }
    const std::string& CraftCondition() const override { return _craftCondition; }
    const std::string& RequiredItem() const override;
    bool IsInterrupted() const override { return _isInterrupted; }
    void SetIsInterrupted(bool interrupted) override { _isInterrupted = interrupted; }
    bool RequiresItem() const override { return !RequiredItem().empty(); }
    items::ThingGroup RequiredThingGroup() const override;
    bool RequiresThingGroup() const override;
    const std::vector<std::unique_ptr<IChainStep>>& Steps() const override { return _steps; }

    const engine::Signal<IChain&>& OnActive() const override { return _onActive; }
    const engine::Signal<IChain&>& OnBackground() const override { return _onBackground; }
    const engine::Signal<IChain&>& ChainFinish() const override { return _onChainFinish; }
    const engine::Signal<IChain&>& OnChainSkip() const override { return _onChainSkip; }

    IChainStep* CurrentStep() const override;
    chains::TimeTrigger* TimeTrigger() const override { return _timeTrigger.get(); }
    void NextStep() override;
    bool HasStep(const std::string& uid) const override { return IndexOf(uid) < Count(); }
    void SetStep(const std::string& uid) override { _current = IndexOf(uid); }
    void StartCurrentStep() override;
    bool CanStart() override;
    bool CanResume() override;
    std::string GetFirstBefore(EInterruptBehaviour behaviour, const std::string& uid) const override;
    void SetActive() override { _onActive.Fire(*this); }
    void SetBackground() override { _onBackground.Fire(*this); }
    void End() override { _onChainFinish.Fire(*this); }
    void Skip() override { _onChainSkip.Fire(*this); }

private:
    int Count() const { return static_cast<int>(_steps.size()); }
    int IndexOf(const std::string& uid) const;  // past the last for an unknown one

    const ChainValue& _row;
    const int _priority;
    const std::vector<std::unique_ptr<IChainStep>> _steps;
    const std::unique_ptr<chains::TimeTrigger> _timeTrigger;
    const std::string _startCondition, _craftCondition;
    engine::Signal<IChain&> _onActive, _onBackground, _onChainFinish, _onChainSkip;
    int _current = -1;  // -1: before the first
    bool _isInterrupted = false;
};

}  // namespace chains
