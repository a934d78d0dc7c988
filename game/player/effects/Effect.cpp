/*
 * Runs one action through a loop of Wait and Act until a signal, its owner or its own completion
 * ends it. Changes that must be undone are collected in _lent and handed back at the end.
 */
#include "game/player/effects/Effect.h"

#include "engine/time/Later.h"
#include "game/player/effects/EffectsData.h"

#include <algorithm>

namespace player {
namespace {

bool IsLimit(EffectType type) { return type == EffectType::maxLimit || type == EffectType::minLimit; }

}  // namespace

// _uidHead takes the whole uid. A limit that is taken back at the end acts once even if it has a
// RepeatTime, or each beat would lend it again.
Effect::Effect(const EffectData& data, EffectActionData action, float coefForLoopTime, IEffectChanges& changes,
               engine::Later& later, engine::Callback<Effect&> doRemove)
    : _uidHead(data.Uid),
      _action(std::move(action)),
      _change{_action.Type, _action.Goal, _action.Value, EffectsData::GetHead(data.Uid)},
      _repeats(_action.RepeatTime != 0 && !(_action.IsInvertOnEnd && IsLimit(_action.Type))),
      _signalsToEnd(data.EndConditions),
      _changes(changes),
      _later(later),
      _doRemove(std::move(doRemove)) {
    _signalsToEnd.push_back(data.Uid + ".off");
    SetCoefForLoopTime(coefForLoopTime);
}

bool Effect::CheckToEnd(const std::string& signal) const {
    return std::find(_signalsToEnd.begin(), _signalsToEnd.end(), signal) != _signalsToEnd.end();
}

void Effect::Start() {
    if (!_isKilled) _repeats ? Wait() : Act();
}
void Effect::Wait() {
    _delay = _later.In(this, static_cast<float>(_action.RepeatTime) * _coefForLoopTime, [this] { Act(); });
}

void Effect::Act() {
    if (_isKilled) return;
    const auto alive = shared_from_this();  // what it changes may end it
    if (!_action.IsInvertOnEnd)
        _changes.Change(_action.Characteristic, _change);
    else if (const auto lent = _changes.Lend(_action.Characteristic, _change))
        _lent.push_back(*lent);

    // If the change itself ended this effect, Deactivate ran before the new loan was in _lent, so
    // it is returned here.
    if (_isKilled) return TakeBackAll();
    if (_repeats)
        Wait();
    else if (!_action.IsInvertOnEnd)
        _doRemove(*this);
}

void Effect::Deactivate() {
    _isKilled = true;
    _delay.Cancel();
    TakeBackAll();
}
void Effect::TakeBackAll() {
    // The list is emptied before the loop, so a nested call cannot return a loan twice.
    for (const ChangesData& each : std::exchange(_lent, {})) _changes.TakeBack(_action.Characteristic, each);
}

}  // namespace player
