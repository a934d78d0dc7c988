/*
 * Fills small views that tell what a station's next level brings: the way between two levels,
 * shorter recipe times and bonuses in per cent. The views keep no state of the station; callers
 * pass in the values, and each call writes them straight into texts, sprites and visibility. In
 * the level display, choosing between the way and the highest level comes first, and the progress
 * is set after it, because that choice hides the buttons and the time.
 */
#include "game/stations/dormant/OldLevelViews.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace stations {

// --- The way to the next level ---

void UIUpgradableDisplay::Listen(engine::Callback<> upgrade, engine::Callback<> speedUp) const {
    _upgradeEnabled->Listen(std::move(upgrade)), _speedUp->Listen(std::move(speedUp));
}
void UIUpgradableDisplay::Unlisten() const { _upgradeEnabled->Unlisten(), _speedUp->Unlisten(); }
void UIUpgradableDisplay::Write(const std::string& previous, const std::string& next) const {
    _prevLevel->SetText(previous), _nextLevel->SetText(next);
}
// Switches between two looks: levels and bar, or the sign of the highest level.
void UIUpgradableDisplay::ShowWay(bool shown) const {
    // The pieces have different types, so they are listed by their common base to share one loop.
    for (const engine::Component* each :
         std::initializer_list<engine::Component*>{_prevLevel.Get(), _nextLevel.Get(), _progressBar.Get()})
        each->Object().SetActive(shown);
    // Hidden in both looks. SetProgress brings back those that fit, so it has to follow SetLevel,
    // or no button is seen.
    for (const engine::Component* each : std::initializer_list<engine::Component*>{
             _remainingTimeForUpgrade.Get(), _speedUp.Get(), _upgradeEnabled.Get()})
        each->Object().SetActive(false);
    _maxLevel->SetActive(!shown);
}
void UIUpgradableDisplay::SetProgress(float share, const std::string& remaining, bool canSpeedUp) const {
    // Strictly between 0 and 1 the time shows and the upgrade button gives way. At 0.4 the
    // speed-up button shows too, if allowed; at 0 or 1 only the upgrade button is left of the
    // three.
    const bool isUnderWay = share > 0 && share < 1;
    _maxLevel->SetActive(false);
    _progressBar->SetValue(share);
    _remainingTimeForUpgrade->SetText(remaining);
    _remainingTimeForUpgrade->Object().SetActive(isUnderWay);
    _upgradeEnabled->Object().SetActive(!isUnderWay);
    _speedUp->Object().SetActive(isUnderWay && canSpeedUp);
}

// --- Times ---

std::string UpgradeStationValue::Words(int seconds) const {
    // No time gives an empty text rather than zeros. Otherwise 125 seconds become 2 minutes and 5
    // seconds, each followed by its localized unit.
    if (!seconds) return "";
    return engine::Format("{0}{1} {2}{3}", seconds / 60 % 60, _localization->Get("Time", "M"), seconds % 60,
                          _localization->Get("Time", "S"));
}
void UpgradeStationValue::SetRecipe(const std::string& name, const std::string& icon, int seconds,
                                    int nextSeconds) const {
    // The name is a key for the localization, not a text to show.
    _name->SetText(_localization->Get(name, "Name"));
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _time->SetText(Words(seconds)), _newTime->SetText(Words(nextSeconds));
}

// --- Bonuses ---

void BonusesPanel::SetBonuses(const std::vector<Bonus>& bonuses) const {
    // Walks the labels, not the bonuses: labels left over are emptied, so nothing stays from an
    // earlier call, and bonuses beyond the last label are not shown. A count of 10 is written
    // after the name as "+ 10%" in colour.
    for (std::size_t i = 0; i < _bonuses.size(); ++i)
        _bonuses[i]->SetText(
            i < bonuses.size() ? engine::Format("{0} <color=#71d316>+ {1}%</color>", bonuses[i].Name, bonuses[i].Count)
                               : "");
}
void BonusesPanelLight::Set(const std::string& levelBefore, const std::string& levelAfter,
                            const std::vector<Bonus>& bonuses) const {
    _levelBefore->SetText(levelBefore), _levelAfter->SetText(levelAfter);
    _bonuses->SetBonuses(bonuses);
}

}  // namespace stations

COMPONENT(stations::UIUpgradableDisplay)
COMPONENT(stations::UpgradeStationValue)
COMPONENT(stations::BonusesPanel)
COMPONENT(stations::BonusesPanelLight)
