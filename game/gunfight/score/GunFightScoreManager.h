/*
 * Declares the keeper of the running score, with the references that it needs gathered in a struct
 * of their own. The manager inherits that struct privately, so its methods use the references like
 * members of its own.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/gunfight/score/IGunFightScore.h"

namespace gunfight {

struct GunFightEventSignal;
struct GunFightFlyMessageSignal;
class GunFightScoreTable;
class GunFightStatistics;
class GunFightTrigger;
struct IGunFightHealth;

struct GunFightScoreNeeds {
    using FromContainer = void;
    GunFightScoreEventSignal& _scoreEvent;
    const GunFightScoreTable& _table;
    GunFightFlyMessageSignal& _flyMessage;
    GunFightStatistics& _statistics;
    GunFightEventSignal& _events;
    IGunFightHealth& _health;
    IGunFightBestScores& _bestScores;
};

// Counts the points of a level. At its end health and accuracy add theirs.
class GunFightScoreManager final : public engine::Implements<IGunFightScore, engine::IInitializable>,
                                   GunFightScoreNeeds {
public:
    explicit GunFightScoreManager(GunFightScoreNeeds needs);
    // Tells the starting score, which reaches only a listener that was set before.
    void Initialize() override { _onChange(_currentScore); }
    int GetScore() const override { return _currentScore; }
    // Holds a single listener: a second call replaces the first one's callback.
    void ListenChangeScore(engine::Callback<int> onChange) override { _onChange = std::move(onChange); }

private:
    void OnScore(GunFightScoreEvent event, engine::Vector3 place);
    void OnEvent(GunFightTrigger& trigger);
    int _currentScore = 0;
    engine::Callback<int> _onChange;
};

}  // namespace gunfight
