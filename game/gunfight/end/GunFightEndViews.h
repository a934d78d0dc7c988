/*
 * Declares the data of the end windows and the views that show it. SetScores takes the numbers and
 * starts the animation, Listen takes the callbacks for the buttons, and SelectRestartButton picks
 * which way of replaying is offered. GunFightEndView holds what both windows share; the victory
 * adds its pages and the defeat its shadow.
 */
#pragma once
// How a level went: after a victory in three pages, after a defeat in one.

#include "engine/time/Tween.h"
#include "game/ui/windows/WindowPrefab.h"

#include <string>

namespace engine {
class Group;
class Image;
class Text;
}  // namespace engine
namespace ui {
class UISimpleButton;
}

namespace gunfight {

// Base of both windows' data, so that the shared numbers are gathered in one place and shown by
// one SetNumbers.
struct GunFightEndData {
    std::string CurrentLevel;
    float Accuracy = 0;  // percent
    int HeadShots = 0, KilledEnemiesCount = 0;
    engine::Callback<> OnShowed;  // a replay was paid with a video
};
struct GunFightVictoryWindowManagerData : GunFightEndData {
    std::string RankMedal;  // empty for none
    int TotalWins = 0, Score = 0, CoinsReward = 0;
};
struct GunFightDefeatWindowManagerData : GunFightEndData {
    int TotalDeaths = 0;
};

// OnExit serves both the exit button and the closing of the window.
struct GunFightEndActions {
    engine::Callback<> OnAds, OnRestart, OnExit;
};
// Ads shows only the button for a replay paid with a video, Free only the plain restart.
ENUM(RestartButtonType, Ads, Free)

class GunFightEndView : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _accuracy, _total, _headShots, _killedEnemiesCount, _showAdsButton,
                 _restartButton, _exitButton)
    void SelectRestartButton(RestartButtonType type);
    void Listen(GunFightEndActions actions);
    void Unlisten() override;

protected:
    // The total is the wins after a victory and the deaths after a defeat; both use the same text
    // field.
    void SetNumbers(const GunFightEndData& data, int total);

private:
    engine::Ref<engine::Text> _accuracy, _total, _headShots, _killedEnemiesCount;
    engine::Ref<ui::UISimpleButton> _showAdsButton, _restartButton, _exitButton;
};

class GunFightVictoryView final : public GunFightEndView {
public:
    FIELDS_AFTER(GunFightEndView, _score, _rewardCoins, _headerCanvasGroup, _statisticCanvasGroup, _rewardCanvasGroup,
                 _headerPanelButton, _statisticPanelButton, _background, _rankMedal, _tap, _rewardArea)
    void SetScores(const GunFightVictoryWindowManagerData& data);
    // Not virtual, it hides the base's Listen: called through a GunFightEndView, it would leave
    // the two panel buttons without listeners, and the pages would no longer turn at a tap.
    void Listen(GunFightEndActions actions);
    void Unlisten() override;

private:
    void AnimateShadow();
    void AnimateHeader();
    void AnimateStatistic();
    void AnimateReward();
    // The caller must keep the returned tween in _sequence, directly or as part of a longer
    // sequence, or the next page couldn't stop it.
    engine::Tween Appear(engine::Group& page, float seconds);  // only this page shows
    engine::Ref<engine::Text> _score, _rewardCoins, _tap;
    engine::Ref<engine::Group> _headerCanvasGroup, _statisticCanvasGroup, _rewardCanvasGroup;
    engine::Ref<ui::UISimpleButton> _headerPanelButton, _statisticPanelButton;
    engine::Ref<engine::Image> _background, _rankMedal;
    engine::Ref<engine::SceneObject> _rewardArea;
    // The step of the animation that runs now; one at a time, replaced as the pages go on.
    engine::Tween _sequence;
};

class GunFightDefeatView final : public GunFightEndView {
public:
    FIELDS_AFTER(GunFightEndView, _shadow, _contentCanvasGroup)
    void SetScores(const GunFightDefeatWindowManagerData& data);

private:
    engine::Ref<engine::Image> _shadow;
    // Off for the first second, then faded in as a whole.
    engine::Ref<engine::Group> _contentCanvasGroup;
};

}  // namespace gunfight
