#pragma once
// One action of an effect while it runs: it acts once, or again and again, until a signal ends it.

#include "game/player/effects/EffectData.h"

#include <memory>
#include <optional>

namespace engine {
class Later;
}

namespace player {

// Passes changes on to the scales, or keeps them back.
struct IEffectChanges {
    virtual ~IEffectChanges() = default;
    virtual void Change(const std::string& characteristic, const ChangesData& change) = 0;
    // Changes it for a time. Returns the change that takes this back; none if it was kept back.
    virtual std::optional<ChangesData> Lend(const std::string& characteristic, const ChangesData& change) = 0;
    virtual void TakeBack(const std::string& characteristic, const ChangesData& change) = 0;
};

class Effect final : public engine::Trackable, public std::enable_shared_from_this<Effect> {
public:
    Effect(const EffectData& data, EffectActionData action, float coefForLoopTime, IEffectChanges& changes,
           engine::Later& later, engine::Callback<Effect&> doRemove);

    const std::string& UidHead() const { return _uidHead; }
    bool CheckToEnd(const std::string& signal) const;
    void SetCoefForLoopTime(float coef) {  // from the next delay on; healing keeps its pace
        if (_action.Characteristic == _change.Source) _coefForLoopTime = coef;
    }
    void Start();
    void Deactivate();  // what it lent comes back

private:
    void Act();
    void Wait();
    void TakeBackAll();

    const std::string _uidHead;
    const EffectActionData _action;
    const ChangesData _change;
    const bool _repeats;
    std::vector<std::string> _signalsToEnd;
    float _coefForLoopTime = 1;
    IEffectChanges& _changes;
    engine::Later& _later;
    engine::Callback<Effect&> _doRemove;
    engine::Handle _delay;
    std::vector<ChangesData> _lent;
    bool _isKilled = false;
};

}  // namespace player
