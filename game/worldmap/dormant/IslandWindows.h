/*
 * Declares the trip's countdown, the island's details, and the energy and requirement windows. The
 * countdown is a plain component that keeps its own state and services. The sliding windows hold
 * widgets and setters, and two of them have a manager that supplies the data and closes them. The
 * popups at the end only set texts, and one of them also answers with a station's key.
 */
#pragma once
// Windows of the older way to travel: how long a trip takes and what shortens it, what an island holds, and what is
// missing for it. Nothing opens them yet.

#include "game/money/dublons/DublonSignals.h"
#include "game/ui/popups/PopupWindows.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace ads {
class AdvertiseShow;
class AnalyticsManager;
}  // namespace ads
namespace app {
class PlayerManager;
struct CharacteristicChanged;
}  // namespace app
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class UISimpleCell;
struct Item;
}  // namespace items
namespace player {
class EffectsData;
}
namespace ui {
class UISimpleButton;
struct UpdateInterfaceTree;
}  // namespace ui

namespace worldmap {

// Counts down a trip. A video or dublons end it at once.
class SwimIslandWindow final : public engine::Component {
public:
    // Keeps the addresses of the services, so they must outlive the window. Needed before the
    // first Update after Listen, which reads the advertising service unchecked.
    void Inject(ads::AdvertiseShow& advertise, ads::AnalyticsManager& analytics, app::PlayerManager& player,
                money::DublonSignals dublons, ui::UpdateInterfaceTree* updateTree);
    FIELDS(_body, _time, _videoAcc, _coinsAcc, _goIsland, _textCost)
    void SetTimer(float seconds);  // after a very short one he goes ashore by a button
    // Starts the countdown too. Call SetTimer first: with the initial arrival time of 0, the next
    // Update would find no time left and close.
    void Listen(engine::Callback<> onClose);
    void Pause();  // the trip waits
    void Resume();

private:
    void Update() override;
    void OnCoins();
    void OnVideo();
    // Ends the countdown, and either closes the window or, after a fast trip, offers the button to
    // go ashore.
    void Close();
    // Runs the callback, unhooks the buttons and hides the object.
    void CloseWindow();

    ads::AdvertiseShow* _advertise = nullptr;
    ads::AnalyticsManager* _analytics = nullptr;
    app::PlayerManager* _player = nullptr;
    // Empty until Inject, because the signals are held by value and arrive only then.
    std::optional<money::DublonSignals> _dublonsSignals;
    ui::UpdateInterfaceTree* _updateTree = nullptr;  // only a game has one
    engine::Ref<engine::SceneObject> _body;
    engine::Ref<engine::Text> _time, _textCost;
    engine::Ref<ui::UISimpleButton> _videoAcc, _coinsAcc, _goIsland;
    engine::Callback<> _onClose;
    // Moments on the real clock, in seconds: the arrival and the start of the last pause.
    double _timeSwim = 0, _pauseTime = 0;
    // The price from the last Update, both shown and charged.
    int _costAcceleration = 0;
    // Starts stopped, so Update does nothing before Listen.
    bool _stop = true, _isFast = false;
};

class IslandEnemyView final : public engine::Component {
public:
    FIELDS(_icons)
    void Set(const std::vector<std::string>& icons);

private:
    // The number of slots limits how many enemies can be shown.
    std::vector<engine::Ref<engine::Image>> _icons;
};

// Tells about an island before the trip.
class SwimIslandView final : public ui::SlidingWindowPrefab {
public:
    // Must come before SetBlockedByLevel, which looks up its text here.
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::SlidingWindowPrefab, _energyText, _timeToGo, _timeToAcc, _trophies, _closeButton, _goButton,
                 _accelerationButton, _islandName, _islandDescription, _islandImage, _islandEnemyView, _openBottom,
                 _closeBottom, _soonBottom, _soonText, _needLevelText)
    void Listen(engine::Callback<> go, engine::Callback<> acceleration, engine::Callback<> close);
    void Unlisten() override;
    void SetTrophies(const std::vector<const items::Item*>& items);
    void SetNeededEnergy(int energy);
    void SetTimes(int accelerationSeconds, int goSeconds);
    void SetIslandData(const std::string& name, const std::string& description, const std::string& icon);
    void SetBlockedByLevel(int needLevel);
    void SetBlockedBySoon(const std::string& text);
    void SetEnemies(const std::vector<std::string>& icons) { _islandEnemyView->Set(icons); }

private:
    // Expects one of the three bottoms; anything else would hide them all.
    void ShowBottom(const engine::Ref<engine::SceneObject>& shown);
    framework::LocalizationManager* _localization = nullptr;
    engine::Ref<engine::Text> _energyText, _timeToGo, _timeToAcc, _islandName, _islandDescription, _soonText,
        _needLevelText;
    // Slots without an item are hidden, and items beyond the last slot aren't shown.
    std::vector<engine::Ref<items::UISimpleCell>> _trophies;
    engine::Ref<ui::UISimpleButton> _closeButton, _goButton, _accelerationButton;
    engine::Ref<engine::Image> _islandImage;
    engine::Ref<IslandEnemyView> _islandEnemyView;
    // Alternatives for the same place: the island can be visited, needs a higher level, or comes
    // later.
    engine::Ref<engine::SceneObject> _openBottom, _closeBottom, _soonBottom;
};

class AddEnergyView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _myMoney, _energyAmount, _dublonAmount, _closeButton, _videoButton,
                 _moneyButton)
    void Set(int dublons, int energy, int price);
    void Listen(engine::Callback<> close, engine::Callback<> video, engine::Callback<> money);
    void Unlisten() override;

private:
    // The player's balance, the energy gained with a plus sign, and the price.
    engine::Ref<engine::Text> _myMoney, _energyAmount, _dublonAmount;
    engine::Ref<ui::UISimpleButton> _closeButton, _videoButton, _moneyButton;
};

// Services that the manager inherits privately. All but the dublon signals are references and must
// outlive it.
struct AddEnergyManagerNeeds {
    using FromContainer = void;
    ads::AdvertiseShow& _advertise;
    app::PlayerManager& _player;
    player::EffectsData& _effects;
    money::DublonSignals _dublons;
    app::CharacteristicChanged& _characteristicChanged;
};

class AddEnergyManager final : public engine::Extends<ui::WindowManager<AddEnergyView>, ui::IPopUp>,
                               AddEnergyManagerNeeds {
public:
    // In dublons. Listen uses it for the label and for the charge, so the two can't differ.
    static constexpr int ENERGY_COST = 25;
    // Names of effects: the first is given for a video, the second for dublons. Boost adds ".on"
    // to make the signal.
    static constexpr const char *BOOST_SIGNAL = "EnergyBoost", *BOOST_MAX_SIGNAL = "EnergyBoostMax";

    AddEnergyManager(AddEnergyView* view, AddEnergyManagerNeeds needs)
        : Extends(view), AddEnergyManagerNeeds(std::move(needs)) {}
    void Listen() override;

private:
    void Boost(const char* effect);
};

// Island and Required are keys for the localized names, not texts to show; Icon goes to the view
// as it is.
struct IslandRequest {
    std::string Island, Required, Icon;
};

class IslandConditionsViewNew final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _header, _descr, _icon, _close)
    void Set(const std::string& header, const std::string& description, const std::string& icon);
    // The close button and the window's own closing share this callback.
    void Listen(engine::Callback<> close);
    void Unlisten() override;

private:
    engine::Ref<engine::Text> _header, _descr;
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::UISimpleButton> _close;
};

// Names what must be built before an island can be reached.
class RequestManagerNew final
    : public engine::Extends<ui::WindowManager<IslandConditionsViewNew>, ui::IOpen<IslandRequest>> {
public:
    RequestManagerNew(IslandConditionsViewNew* view, framework::LocalizationManager& localization)
        : Extends(view), _localization(localization) {}
    // Fills in the texts and the icon only; the close button is wired by Listen.
    void Open(IslandRequest request) override;
    void Listen() override;

private:
    framework::LocalizationManager& _localization;
};

// Tells that the player has too little water or food for a trip, and answers which station would help.
class NeedWaterFoodWindow final : public ui::UIPopupWindow1Button {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::UIPopupWindow1Button, _button)
    std::string SetNeedWater();
    // Like SetNeedWater, sets the description and the button's label together, so a later call
    // replaces both.
    std::string SetNeedFood();

private:
    framework::LocalizationManager* _localization = nullptr;
    // The label on the popup's button, which names the suggested station.
    engine::Ref<engine::Text> _button;
};

// Shows a given text in capitals; the rest of the popup comes from the base.
class NoBoatWindow final : public ui::UIPopupWindow1Button {
public:
    FIELDS_AFTER(ui::UIPopupWindow1Button)
    void SetTextDescription(const std::string& text);
};

}  // namespace worldmap
