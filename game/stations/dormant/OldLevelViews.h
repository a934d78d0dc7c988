#pragma once
// Pieces of older windows that told what a station's next level brings. No window has any.

#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Slider;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
}

namespace stations {

// Shows the way from one level to the next, and how far it is done.
class UIUpgradableDisplay final : public engine::Component {
public:
    FIELDS(_prevLevel, _nextLevel, _progressBar, _upgradeEnabled, _speedUp, _remainingTimeForUpgrade, _maxLevel)
    void Listen(engine::Callback<> upgrade, engine::Callback<> speedUp) const;
    void Unlisten() const;
    void SetLevel(const std::string& previous, const std::string& next) const { ShowWay(true), Write(previous, next); }
    void SetMaxLevel() const { ShowWay(false); }
    // With a share of 0 or 1 nothing is under way.
    void SetProgress(float share, const std::string& remaining, bool canSpeedUp) const;

private:
    void Write(const std::string& previous, const std::string& next) const;
    void ShowWay(bool shown) const;
    engine::Ref<engine::Text> _prevLevel, _nextLevel, _remainingTimeForUpgrade;
    engine::Ref<engine::Slider> _progressBar;
    engine::Ref<ui::UISimpleButton> _upgradeEnabled, _speedUp;
    engine::Ref<engine::SceneObject> _maxLevel;
};

// Shows a recipe that takes less time with the next level.
class UpgradeStationValue final : public engine::Component {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS(_icon, _name, _time, _newTime)
    void SetRecipe(const std::string& name, const std::string& icon, int seconds, int nextSeconds) const;

private:
    std::string Words(int seconds) const;
    framework::LocalizationManager* _localization = nullptr;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _name, _time, _newTime;
};

struct Bonus {
    std::string Name;
    int Count = 0;  // per cent
};
// Shows a line for each bonus.
class BonusesPanel final : public engine::Component {
public:
    FIELDS(_bonuses)
    void SetBonuses(const std::vector<Bonus>& bonuses) const;
    void Reset() const { SetBonuses({{}}); }

private:
    std::vector<engine::Ref<engine::Text>> _bonuses;
};
class BonusesPanelLight final : public engine::Component {
public:
    FIELDS(_levelBefore, _levelAfter, _bonuses)
    void Set(const std::string& levelBefore, const std::string& levelAfter, const std::vector<Bonus>& bonuses) const;

private:
    engine::Ref<engine::Text> _levelBefore, _levelAfter;
    engine::Ref<BonusesPanel> _bonuses;
};

}  // namespace stations
