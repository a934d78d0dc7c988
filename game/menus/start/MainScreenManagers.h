#pragma once
// What a player sees first after the splash: the menu, the stages of the gunfight he comes from, or the raft at once.

#include "engine/container/Container.h"

namespace app {
class AbTestManager;
class LevelManager;
}  // namespace app
namespace engine {
class Device;
}
namespace framework {
struct IDataService;
}
namespace money {
struct IOnBoardingSubscriptionChainService;
struct ISubscriptionState;
}  // namespace money
namespace ui {
class WindowsController;
class WindowsOpenSequencer;
}  // namespace ui

namespace menus {

class Geo;
struct IGameLaunchCounterState;
struct IStartGameService;

// Phones on which the quick first start and the offers fail.
struct BadBehaviourModels {
    static bool IsBadBehaviourModels(const engine::Device& device);
};

class AMainScreenManager : public engine::Implements<engine::IInitializable> {
public:
    AMainScreenManager(ui::WindowsController& windows, ui::WindowsOpenSequencer& sequencer,
                       framework::IDataService& dataService, IGameLaunchCounterState& launchCounter,
                       app::LevelManager& levelManager, IStartGameService& startGame, app::AbTestManager& abTests,
                       Geo& geo, engine::Device& device);
    virtual ~AMainScreenManager() = default;
    void Initialize() override;
    bool IsPrivacyShow() const;  // it was accepted

protected:
    virtual void ShowOffer(engine::Callback<> onEndOffer) = 0;
    engine::Device& _device;

private:
    bool IsFastFirstStart() const;
    void ContinueShow();
    void AskPrivacy(engine::Callback<> onAccept, engine::Callback<> notNeeded);

    ui::WindowsController& _windows;
    ui::WindowsOpenSequencer& _sequencer;
    framework::IDataService& _dataService;
    IGameLaunchCounterState& _launchCounter;
    app::LevelManager& _levelManager;
    IStartGameService& _startGame;
    app::AbTestManager& _abTests;
    Geo& _geo;
};

class AndroidMainScreenManager final : public engine::Extends<AMainScreenManager> {
public:
    AndroidMainScreenManager(ui::WindowsController& windows, ui::WindowsOpenSequencer& sequencer,
                             framework::IDataService& dataService, IGameLaunchCounterState& launchCounter,
                             app::LevelManager& levelManager, IStartGameService& startGame, app::AbTestManager& abTests,
                             Geo& geo, engine::Device& device, money::ISubscriptionState& subscription,
                             money::IOnBoardingSubscriptionChainService& onBoarding)
        : Extends(windows, sequencer, dataService, launchCounter, levelManager, startGame, abTests, geo, device),
          _subscription(subscription),
          _onBoarding(onBoarding) {}

private:
    void ShowOffer(engine::Callback<> onEndOffer) override;
    money::ISubscriptionState& _subscription;
    money::IOnBoardingSubscriptionChainService& _onBoarding;
};

class IOSMainScreenManager final : public engine::Extends<AMainScreenManager> {
public:
    using Extends::Extends;

private:
    void ShowOffer(engine::Callback<> onEndOffer) override { onEndOffer(); }
};

}  // namespace menus
