/*
 * Fills the two end windows and runs their animations. Victory fades in its background, then the
 * headline; the statistic follows by itself or at a tap, but the reward comes only at a tap on the
 * statistic. Each page goes through Appear, which first kills the running sequence, so a tap and
 * the timer can't both turn pages. Defeat lifts a black shadow and then fades in its single page.
 */
#include "game/gunfight/end/GunFightEndViews.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/input/Touches.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace gunfight {

// Exactly one of the two buttons shows after this, whichever was active before.
void GunFightEndView::SelectRestartButton(RestartButtonType type) {
    _showAdsButton->Object().SetActive(type == RestartButtonType::Ads);
    _restartButton->Object().SetActive(type == RestartButtonType::Free);
}
void GunFightEndView::SetNumbers(const GunFightEndData& data, int total) {
    // Accuracy is in percent already, so 50 becomes "50.00%" with no multiplying.
    _accuracy->SetText(engine::ToText(data.Accuracy, "0.00") + "%");
    _total->SetText(engine::ToText(total));
    _headShots->SetText(engine::ToText(data.HeadShots));
    _killedEnemiesCount->SetText(engine::ToText(data.KilledEnemiesCount));
}
void GunFightEndView::Listen(GunFightEndActions actions) {
    _showAdsButton->Listen(std::move(actions.OnAds));
    _restartButton->Listen(std::move(actions.OnRestart));
    // Copied here and moved only in the next line, since the exit button and the closing of the
    // window both need it. Moving it first could leave the button with an empty callback.
    _exitButton->Listen(actions.OnExit);
    ListenClose(std::move(actions.OnExit));
}
void GunFightEndView::Unlisten() { _showAdsButton->Unlisten(), _restartButton->Unlisten(), _exitButton->Unlisten(); }

// --- Victory ---

void GunFightVictoryView::SetScores(const GunFightVictoryWindowManagerData& data) {
    SetNumbers(data, data.TotalWins);
    _score->SetText(engine::ToText(data.Score));
    _rewardCoins->SetText(engine::ToText(data.CoinsReward));
    ui::UISupport::SetSprite(_rankMedal.Get(), data.RankMedal);
    // Without coins the page still comes, but its reward area stays hidden.
    _rewardArea->SetActive(data.CoinsReward > 0);
    AnimateShadow();
}
void GunFightVictoryView::Listen(GunFightEndActions actions) {
    GunFightEndView::Listen(std::move(actions));
    _headerPanelButton->Listen(this, &GunFightVictoryView::AnimateStatistic);
    _statisticPanelButton->Listen(this, &GunFightVictoryView::AnimateReward);
}
void GunFightVictoryView::Unlisten() {
    GunFightEndView::Unlisten();
    _headerPanelButton->Unlisten(), _statisticPanelButton->Unlisten();
}

engine::Tween GunFightVictoryView::Appear(engine::Group& page, float seconds) {
    // A tap can come while the headline's sequence still runs. Left alive, that sequence would end
    // in AnimateStatistic and bring the statistic back over the reward.
    _sequence.Kill();
    // Compares addresses, so page has to be one of these three groups; with another, all three
    // would be hidden.
    for (auto* group : {&_headerCanvasGroup, &_statisticCanvasGroup, &_rewardCanvasGroup})
        (*group)->Object().SetActive(group->Get() == &page);
    page.SetAlpha(0);
    return GetWorld().Get<engine::Tweens>().Fade(page, 1, seconds);
}
void GunFightVictoryView::AnimateShadow() {
    // Called only for its switching: it hides the pages of an earlier showing and makes the
    // headline transparent. Its fade isn't wanted yet and is killed.
    Appear(*_headerCanvasGroup, 0).Kill();
    _headerCanvasGroup->Object().SetActive(false);  // a click that comes now was a shot
    _tap->Object().SetActive(false);
    _background->SetAlpha(0);
    // Kept in _sequence like the later steps, so that the next Appear can kill it.
    _sequence =
        GetWorld().Get<engine::Tweens>().Fade(*_background, 1, 0.5f).OnEnd(this, &GunFightVictoryView::AnimateHeader);
}
void GunFightVictoryView::AnimateHeader() {
    auto& tweens = GetWorld().Get<engine::Tweens>();
    // Must come before _sequence is set below, as Appear kills what _sequence holds.
    const engine::Tween appear = Appear(*_headerCanvasGroup, 1);
    _tap->SetAlpha(0);
    _tap->Object().SetActive(true);
    // Two seconds of waiting, one of fading in, two of reading and a half of fading out: the
    // statistic comes by itself after 5.5 seconds. The page is active all that time, even while
    // transparent, so a tap can cut it short.
    _sequence = tweens.Sequence(this)
                    .Wait(2)
                    .Append(appear)
                    .Join(tweens.Fade(*_tap, 1, 1))
                    .Wait(2)
                    .Append(tweens.Fade(*_headerCanvasGroup, 0, 0.5f))
                    .OnEnd(this, &GunFightVictoryView::AnimateStatistic);
}
void GunFightVictoryView::AnimateStatistic() {
    // Also reached by a tap in the midst of the headline, so the lines below set the background
    // and the hint to their final look instead of relying on fades that may have been cut off.
    _sequence = Appear(*_statisticCanvasGroup, 1);
    _background->SetAlpha(1);  // its fade has ended with the headline's
    _tap->Object().SetActive(true);
    _tap->SetAlpha(1);  // a tap may have come before it had appeared
}
void GunFightVictoryView::AnimateReward() {
    GetWorld().Get<engine::Touches>().RestSpot(0.6);  // the buttons that come there aren't meant
    _tap->Object().SetActive(false);
    // No OnEnd here: this is the last page, and it stays until a button is pressed.
    _sequence = Appear(*_rewardCanvasGroup, 1.5f);
}

// --- Defeat ---

void GunFightDefeatView::SetScores(const GunFightDefeatWindowManagerData& data) {
    auto& tweens = GetWorld().Get<engine::Tweens>();
    SetNumbers(data, data.TotalDeaths);
    // Set anew at each showing, because the fade below leaves the shadow transparent and its
    // object off.
    _shadow->SetColor(engine::Color::Black());
    _shadow->Object().SetActive(true);
    tweens.Fade(*_shadow, 0, 0.5f).OnEnd(this, [this] { _shadow->Object().SetActive(false); });
    _contentCanvasGroup->Object().SetActive(false);  // a click that comes now was a shot
    // The shadow is gone after half a second; the content starts at one second and is fully there
    // at 2.5.
    tweens.Sequence(this).Wait(1).OnEnd(this, [this] {
        _contentCanvasGroup->Object().SetActive(true);
        _contentCanvasGroup->SetAlpha(0);
        GetWorld().Get<engine::Tweens>().Fade(*_contentCanvasGroup, 1, 1.5f);
    });
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightVictoryView)
COMPONENT(gunfight::GunFightDefeatView)
