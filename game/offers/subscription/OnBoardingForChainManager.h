#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Global.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/offers/subscription/OnBoardingChainState.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace app {
class ResourceManager;
}
namespace engine {
class Later;
}
namespace framework {
class LocalizationManager;
}
namespace menus {
struct IGameLaunchCounterState;
}
namespace ui {
class WindowsController;
}

namespace offers {

// One of the first screens: a picture, a few words and a button that leads on. The very first also links to the rules.
class OnBoardingWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _title, _description, _image, _continue, _privacy)
    void Listen(engine::Callback<> onContinue);
    void Unlisten() override { _continue->Unlisten(); }
    void Set(const std::string& title, const std::string& description, std::shared_ptr<engine::Sprite> picture);

private:
    engine::Ref<engine::Text> _title, _description;
    engine::Ref<engine::Image> _image;
    engine::Ref<ui::UISimpleButton> _continue;
    engine::Ref<engine::SceneObject> _privacy;
    bool _wasFilled = false;
};

struct OnBoardingForChainManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    app::ResourceManager& _resources;
    ui::WindowsController& _windows;
    engine::Lazy<money::IOnBoardingSubscriptionChainService> _chain;
};

// Shows one of the first screens. However it closes, the next one opens.
class OnBoardingForChainManager final
    : public engine::Extends<ui::WindowManager<OnBoardingWindow>, ui::IPopUp, ui::IOpen<OnBoardingSettings>>,
      OnBoardingForChainManagerNeeds {
public:
    OnBoardingForChainManager(OnBoardingWindow* view, OnBoardingForChainManagerNeeds needs)
        : Extends(view), OnBoardingForChainManagerNeeds(std::move(needs)) {}
    void Open(OnBoardingSettings screen) override;
    void Listen() override;
};

struct OnBoardingSubscriptionChainServiceNeeds {
    using FromContainer = void;
    IOnBoardingChainState& _state;
    menus::IGameLaunchCounterState& _launches;
    ads::AnalyticsRaft& _analytics;
    ui::WindowsController& _windows;
    engine::Later& _later;
};

// Leads a new player through the first screens to the subscription, and an old one straight to it: once in a run of the
// program.
class OnBoardingSubscriptionChainService final : public engine::Implements<money::IOnBoardingSubscriptionChainService>,
                                                 OnBoardingSubscriptionChainServiceNeeds {
public:
    static inline engine::Global<bool> WasShown{false};

    explicit OnBoardingSubscriptionChainService(OnBoardingSubscriptionChainServiceNeeds needs)
        : OnBoardingSubscriptionChainServiceNeeds(needs) {}
    void SetEndSubscriptionShow(engine::Callback<> action) override { _onEnd = std::move(action); }
    void OpenNextWindow() override;

private:
    engine::Callback<> _onEnd;
    bool _isUnderWay = false;
};

}  // namespace offers
